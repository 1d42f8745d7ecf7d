import { inject, provide, type InjectionKey } from 'vue'
import type { Id, PostingListType } from '@contract'
import type { ChatOrders } from './useChatOrders'

/** What else the cards of a job chat need of it. */
interface JobChat {
  /** Makes a new order after one that came to nothing, unless another one runs. `isLate` that one's time had run out. */
  restart: (
    order_people_id: Id,
    subject: { list_id: Id; list_type: PostingListType },
    isLate: boolean,
  ) => Promise<unknown>
  /** The time of an order has run out before the user's eyes, or there is more of it after all. */
  timeUp: (order_people_id: Id, isOver: boolean) => void
  /** The answer to somebody who asks for a resume or offers one: 1 yes, 2 no. */
  answerResume: (
    question: { resume_id: Id; message_id: string; isOffer: boolean },
    status: 1 | 2,
  ) => Promise<unknown>
}

/** What else the cards of a circle need of its chat. */
interface CircleChat {
  /** Applies for a job of the circle's owner, by the card that offers it. */
  apply: (zp_id: Id, message_id: string) => Promise<unknown>
}

/** What the two sides can do with what a card is about. */
export interface Dealings {
  orders: ChatOrders
  /** Opens the payment of the introduction fee. */
  goPay: (order_people_id: Id) => void
  job?: JobChat
  circle?: CircleChat
}

const key: InjectionKey<Dealings> = Symbol('dealings')

export const provideDealings = (dealings: Dealings) => provide(key, dealings)

/** Private chats have none. */
export const useDealings = () => inject(key, undefined)

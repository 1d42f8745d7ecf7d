import { inject, provide, type InjectionKey } from 'vue'
import type { Id } from '@contract'
import type { OrderActions } from '@/features/orders/useOrderActions'

/** What the two sides can do with the order that a card is about. */
export interface Dealings {
  orders: OrderActions
  /** Opens the payment of the introduction fee. */
  goPay: (order_people_id: Id) => void
}

const key: InjectionKey<Dealings> = Symbol('dealings')

export const provideDealings = (dealings: Dealings) => provide(key, dealings)

/** Only a job chat has them. */
export const useDealings = () => inject(key, undefined)

/*
 * Chooses the Vue component that draws a chat message. `viewOf` takes the built-in message types
 * from one flat table. A custom message is first read by `tipOf`, then looked up by sort of chat,
 * by family (`type`) and by kind (`tipType`). The same card can therefore have a component in one
 * sort of chat and none in another. A lookup that misses gives no component instead of failing.
 */
import type { Component } from 'vue'
import {
  tipOf,
  type CardTip,
  type ChatMessage,
  type ConversationType,
  type GroupCards,
  type NoticeTip,
} from '@contract'
import { lazy } from '@/runtime/load'
import TextMessage from './elements/TextMessage.vue'
import NoticeLine from './elements/NoticeLine.vue'

/** A kind of message loads what draws it when it is first needed. */
const elements: Record<Exclude<ChatMessage['type'], 'TIMCustomElem'>, Component> = {
  TIMTextElem: TextMessage,
  TIMImageElem: lazy(() => import('./elements/ImageMessage.vue')),
  TIMSoundElem: lazy(() => import('./elements/AudioMessage.vue')),
  TIMVideoFileElem: lazy(() => import('./elements/VideoMessage.vue')),
  TIMFileElem: lazy(() => import('./elements/FileMessage.vue')),
  TIMFaceElem: lazy(() => import('./elements/FaceMessage.vue')),
  TIMRelayElem: lazy(() => import('./elements/MergerMessage.vue')),
}

/**
 * Each of these wrappers stands in more than one entry of the tables below, so it is made once and
 * shared. A lazy component with a single entry is wrapped in place.
 */
const SubjectCard = lazy(() => import('./elements/SubjectCard.vue'))
const OrderRequest = lazy(() => import('./elements/OrderRequest.vue'))
const ResumeRequest = lazy(() => import('./elements/ResumeRequest.vue'))
const JobCard = lazy(() => import('./elements/JobCard.vue'))
const MapMessage = lazy(() => import('./elements/MapMessage.vue'))
const PersonCard = lazy(() => import('./elements/PersonCard.vue'))

/**
 * `PRIVATE_C2C` uses this table as it is, and `C2C` spreads it and adds families of its own.
 * `satisfies` makes the type check fail when the contract gains a `tipType` that has no component
 * here.
 */
const IN_CHATS_OF_TWO = {
  TIP: {
    tipOrder: NoticeLine,
    tipOrderReceivingApplication: NoticeLine,
    tipInvitationToOrders: NoticeLine,
    topResumeRequestType: NoticeLine,
    hairResumeAgree: NoticeLine,
    bossHairResumeAgree: NoticeLine,
    tipTime: NoticeLine,
    ZpData: SubjectCard,
    QzData: SubjectCard,
  } satisfies Record<NoticeTip['tipType'], Component>,
  msgTip: {
    orderTaking: OrderRequest,
    orderInvitation: OrderRequest,
    orderFeedback: lazy(() => import('./elements/OrderAnswer.vue')),
    electronicResume: ResumeRequest,
    electronicHairResume: ResumeRequest,
    electronicInvitation: lazy(() => import('./elements/ResumeCard.vue')),
  } satisfies Record<CardTip['tipType'], Component>,
  map: { mapData: MapMessage },
}

/** The cards of each sort of chat: by their family, and there by their kind, or in one without kinds by ''. */
const cards: Record<ConversationType, Record<string, Record<string, Component>>> = {
  PRIVATE_C2C: IN_CHATS_OF_TWO,
  C2C: {
    ...IN_CHATS_OF_TWO,
    OrderPay: { '': lazy(() => import('./elements/OrderPay.vue')) },
    TCZP: { '': JobCard },
    SBSELL: { '': JobCard },
    SBHIRE: { '': JobCard },
    ST: { '': JobCard },
    TCQZ: { '': PersonCard },
    BS: { '': PersonCard },
  },
  GROUP: {
    GyqTip: { GyqTip: NoticeLine, tipOrderReceivingApplication: NoticeLine },
    GyqZp: { '': lazy(() => import('./elements/ZpMsg.vue')) },
    GyqBusOppor: { '': lazy(() => import('./elements/SjMsg.vue')) },
    GroupDeviceTip: { '': lazy(() => import('./elements/SbMsg.vue')) },
    GyqOS: { '': lazy(() => import('./elements/ApplyOrderSuccessMsg.vue')) },
    ApplyOrderData: { '': lazy(() => import('./elements/ApplyOrderMsg.vue')) },
    map: { mapData: MapMessage },
  } satisfies Record<keyof GroupCards | 'GyqTip' | 'map', Record<string, Component>>,
}

/** These take the whole width, without a face. */
const alone = new Set(['TIP', 'GyqTip', 'TCZP', 'SBSELL', 'SBHIRE', 'ST', 'TCQZ', 'BS'])

interface View {
  /**
   * Undefined when the tables have no entry for the message.
   */
  component?: Component
  alone: boolean
}

/** A card can name anything as its kind. */
const pick = <Value>(table: Record<string, Value> | undefined, name: unknown = '') =>
  table && Object.hasOwn(table, String(name)) ? table[String(name)] : undefined

/** What draws a message in a sort of chat. One of an unknown kind shows only its sender's face. */
export function viewOf(message: ChatMessage, chat: ConversationType): View {
  if (message.type !== 'TIMCustomElem') return { component: pick(elements, message.type), alone: false }
  const tip = tipOf(message)
  // A card without a `tipType` reaches the `''` entry through the default of `pick`: `TCZP` gives
  // `JobCard` in a `C2C` chat, but nothing in a `GROUP` chat.
  const component = pick(pick(cards[chat], tip?.type), tip?.tipType)
  // `tip!` holds because a component is found only through a family that `tip.type` named. With an
  // unknown kind even a `TIP` message gets false here.
  return { component, alone: !!component && alone.has(tip!.type) }
}

import type { Component } from 'vue'
import { tipOf, type ChatMessage, type ChatTip } from '@contract'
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

const SubjectCard = lazy(() => import('./elements/SubjectCard.vue'))
const OrderRequest = lazy(() => import('./elements/OrderRequest.vue'))
const ResumeRequest = lazy(() => import('./elements/ResumeRequest.vue'))
const JobCard = lazy(() => import('./elements/JobCard.vue'))
const PersonCard = lazy(() => import('./elements/PersonCard.vue'))

/** By the kind of a tip, and by its family where that has no kinds. */
const cards: Record<
  NonNullable<ChatTip['tipType']> | Extract<ChatTip, { tipType?: undefined }>['type'],
  Component
> = {
  tipOrder: NoticeLine,
  tipOrderReceivingApplication: NoticeLine,
  tipInvitationToOrders: NoticeLine,
  topResumeRequestType: NoticeLine,
  hairResumeAgree: NoticeLine,
  bossHairResumeAgree: NoticeLine,
  tipTime: NoticeLine,
  ZpData: SubjectCard,
  QzData: SubjectCard,
  orderTaking: OrderRequest,
  orderInvitation: OrderRequest,
  orderFeedback: lazy(() => import('./elements/OrderAnswer.vue')),
  electronicResume: ResumeRequest,
  electronicHairResume: ResumeRequest,
  electronicInvitation: lazy(() => import('./elements/ResumeCard.vue')),
  mapData: lazy(() => import('./elements/MapMessage.vue')),
  OrderPay: lazy(() => import('./elements/OrderPay.vue')),
  TCZP: JobCard,
  SBSELL: JobCard,
  SBHIRE: JobCard,
  ST: JobCard,
  TCQZ: PersonCard,
  BS: PersonCard,
  GyqTip: NoticeLine,
  GyqZp: lazy(() => import('./elements/ZpMsg.vue')),
  GyqBusOppor: lazy(() => import('./elements/SjMsg.vue')),
  GroupDeviceTip: lazy(() => import('./elements/SbMsg.vue')),
  GyqOS: lazy(() => import('./elements/ApplyOrderSuccessMsg.vue')),
  ApplyOrderData: lazy(() => import('./elements/ApplyOrderMsg.vue')),
}

/** These stand beside their sender's face. */
const withFace = new Set<ChatTip['type']>([
  'msgTip',
  'map',
  'OrderPay',
  'GyqZp',
  'GyqBusOppor',
  'GroupDeviceTip',
  'GyqOS',
  'ApplyOrderData',
])

interface View {
  component?: Component
  /** Takes the whole width, without a face. */
  alone: boolean
}

/** What draws a message. One of an unknown kind shows only its sender's face. */
export function viewOf(message: ChatMessage): View {
  if (message.type !== 'TIMCustomElem') return { component: elements[message.type], alone: false }
  const tip = tipOf(message)
  if (!tip?.type) return { alone: false }
  return { component: cards[tip.tipType ?? tip.type], alone: !withFace.has(tip.type) }
}

import { defineAsyncComponent, type Component } from 'vue'
import type { ChatMessage, ChatTip } from '@contract'
import TextMessage from './elements/TextMessage.vue'
import NoticeLine from './elements/NoticeLine.vue'
import { tipOf } from './timeline'

/** A kind of message loads what draws it when it is first needed. */
const load = (loader: () => Promise<{ default: Component }>) => defineAsyncComponent(loader)

const elements: Record<Exclude<ChatMessage['type'], 'TIMCustomElem'>, Component> = {
  TIMTextElem: TextMessage,
  TIMImageElem: load(() => import('./elements/ImageMessage.vue')),
  TIMSoundElem: load(() => import('./elements/AudioMessage.vue')),
  TIMVideoFileElem: load(() => import('./elements/VideoMessage.vue')),
  TIMFileElem: load(() => import('./elements/FileMessage.vue')),
  TIMFaceElem: load(() => import('./elements/FaceMessage.vue')),
  TIMRelayElem: load(() => import('./elements/MergerMessage.vue')),
}

const SubjectCard = load(() => import('./elements/SubjectCard.vue'))
const OrderRequest = load(() => import('./elements/OrderRequest.vue'))
const ResumeRequest = load(() => import('./elements/ResumeRequest.vue'))
const JobCard = load(() => import('./elements/JobCard.vue'))
const PersonCard = load(() => import('./elements/PersonCard.vue'))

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
  orderFeedback: load(() => import('./elements/OrderAnswer.vue')),
  electronicResume: ResumeRequest,
  electronicHairResume: ResumeRequest,
  electronicInvitation: load(() => import('./elements/ResumeCard.vue')),
  mapData: load(() => import('./elements/MapMessage.vue')),
  OrderPay: load(() => import('./elements/OrderPay.vue')),
  TCZP: JobCard,
  SBSELL: JobCard,
  SBHIRE: JobCard,
  ST: JobCard,
  TCQZ: PersonCard,
  BS: PersonCard,
}

/** These stand beside their sender's face. */
const withFace = new Set<ChatTip['type']>(['msgTip', 'map', 'OrderPay'])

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

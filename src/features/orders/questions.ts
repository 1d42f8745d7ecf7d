import { isOngoing, type CancelReason, type Id, type OrderStep } from '@contract'
import type { Terms } from './feeText'

/** What the boss settles about an order: amounts in yuan, the share in percent. */
export interface FeeConfirmPayload {
  date: string
  wages: string
  fee_ceil: string
  val: string
}

/** What a sheet asks about the order `id`. It stays open when `onConfirm` answers false. */
interface Asked<Answer> {
  id: Id
  onConfirm: (answer: Answer) => Promise<boolean>
}

/** When work begins and what it costs. An application that still `waits` is agreed to first. */
export interface TermsQuestion extends Asked<FeeConfirmPayload> {
  asks: 'terms'
  order: Terms
  title: string
  waits: boolean
}

/** What it costs alone: the date follows on the order's page. */
interface FeeQuestion extends Asked<string> {
  asks: 'fee'
}

/** Why it is cancelled. */
interface ReasonQuestion extends Asked<CancelReason> {
  asks: 'reason'
  reasons: CancelReason[]
}

export type Question = TermsQuestion | FeeQuestion | ReasonQuestion

/** How long a question stands. */
export const stands: Record<Question['asks'], (step: OrderStep) => boolean> = {
  terms: (step) => step === 'waiting' || step === 'agreed',
  fee: (step) => step === 'waiting',
  reason: isOngoing,
}

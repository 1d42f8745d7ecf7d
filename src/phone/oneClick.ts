import type { CarrierCheck } from '@contract/paths/account'
import { storage } from '@/runtime/storage'
import { onPhone } from './device'
import { askOutside } from './outside'
import { onStage } from './stage'

declare global {
  interface AppStorage {
    /** The number of the SIM card that this browser plays. */
    ownNumber: string
    /** True for a phone whose carrier can't check its number. */
    noOneClick: boolean
  }
}

/** The page on which the user confirms the phone's own number. */
export interface VerificationPage {
  icon: string
  slogan: string
  /** The buttons' texts. */
  confirmText: string
  otherText: string
  /** What the user agrees to: `item` opens `address`. */
  terms: { before: string; item: string; address: string; after: string }
  /** Takes the carrier's answer. False keeps the page open. */
  verified: (check: CarrierCheck) => Promise<boolean>
  /** The user would rather use another number. The page closes after this. */
  otherNumber: () => Promise<void>
}

export const ownNumber = () => storage.get('ownNumber') || '13800000002'

/** Whether this phone can use the one-click sign-in now. On a real one that takes the carriers' own kit. */
export const preLogin = async () => !onPhone && !storage.get('noOneClick')

export const verifyNumber = () => askOutside('/carrier/verify', { mobile: ownNumber() })

/** Resolves when the page has closed. */
export const openVerification = (page: VerificationPage) =>
  onStage<void>(() => import('./views/VerificationPage.vue'), page)

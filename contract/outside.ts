import type { Path } from './answer'
import type { CarrierCheck } from './paths/account'
import type { PayParams } from './payment'
import type { WorkAddress } from './places'
import type { UserLatLng } from './session'

/** Services of others that the phone talks to. Their answers come without an envelope. */
export interface OutsidePaths {
  /** The carrier confirms the number of the phone that asks. */
  '/carrier/verify': Path<{ mobile: string }, CarrierCheck>
  /** WeChat hands out a code for the account that allowed the sign-in. */
  '/wechat/authorize': Path<{ openid: string }, { code: string }>
  /** What is to be paid. Nothing once it is paid or too late. */
  '/wechat/bill': Path<PayParams, { title: string; yuan: number } | null>
  '/wechat/pay': Path<PayParams, { paid: boolean }>
  /** Money that the platform sends a user in WeChat. Nothing once he has accepted it or it is too late. */
  '/wechat/transfer': Path<{ package: string }, { yuan: number } | null>
  '/wechat/accept_transfer': Path<{ package: string }, { accepted: boolean }>
  /** Alipay hands out a code for the account that may be paid. */
  '/alipay/authorize': Path<{ account: string }, { code: string }>
  /** The phone's store sells a package for a user's balance. It knows the buyer by his `storeBuyer`. */
  '/appstore/buy': Path<{ product: string; buyer: string }, { receipt: string }>
  /** The map's places that hold a word, nearest first. Without a word they are the point itself and those around. */
  '/map/places': Path<{ keyword: string } & Partial<UserLatLng>, WorkAddress[]>
}

import type { Path } from '../answer'
import type { UserProfile } from '../account'
import type { SessionUser, SmsEvent } from '../session'
import type { SettingName, UserSettings } from '../settings'

/** What the carrier hands out once it has checked the phone's own number. */
export interface CarrierCheck {
  access_token: string
  openid: string
}

/** A new password, proved by an SMS code sent for "resetpwd". */
export interface PasswordChange {
  type: 'mobile'
  mobile: string
  captcha: string
  newpassword: string
}

interface OneTimeToken {
  token: string
}

interface DeviceSession {
  token: string
  'device-type': 'app'
}

/** Signing in and keeping the account. */
export interface AccountPaths {
  /** A code is good for the event that it was asked for; without one it proves a phone number. */
  '/sms/send': Path<{ mobile: string; event?: SmsEvent }, null>
  '/user/mobilelogin': Path<{ mobile: string; captcha: string; password: string }, SessionUser>
  '/user/login': Path<{ account: string; password: string }, SessionUser>

  '/user/login_auth': Path<CarrierCheck, OneTimeToken>
  /** Asks whether a token of `/user/login_auth` can still be used. */
  '/user/get_login_auth': Path<OneTimeToken, OneTimeToken>
  '/user/mobileloginOneTouch': Path<OneTimeToken, SessionUser>

  /** 210: the WeChat account has no phone number yet, `token` lets it bind one. */
  '/index/app_wx_login': Path<{ code: string }, SessionUser | OneTimeToken>
  '/index/pre_login_mobile': Path<{ mobile: string; captcha: string; token: string }, SessionUser>

  '/token/check': Path<object, null>
  '/user/logout': Path<object, null>
  /** Nothing, or how the session of `token` was ended by a sign-in elsewhere. */
  '/user/checkKickingInfo': Path<
    DeviceSession,
    { message?: { msg?: string; /** @beyond */ token?: string } } | null
  >
  '/user/kickingInfoRead': Path<DeviceSession, null>

  '/user/get_userinfo': Path<object, UserProfile>
  '/user/bind_mobile': Path<{ mobile: string; code: string }, null>
  /** Ends the session and answers the token of a new one. */
  '/user/resetpwd': Path<PasswordChange, { token: string }>
  '/user/forgot_password': Path<PasswordChange, null>

  /** Takes up the living session that another account has on this device. */
  '/user/switch_login': Path<{ token: string }, SessionUser>
  '/user/get_info': Path<object, { mobile: string }>
  /** Ends the account for good. */
  '/user/deactivate': Path<object, null>

  '/user/get_user_setting': Path<object, UserSettings>
  '/user/set_user_setting': Path<{ name: SettingName; value: '0' | '1' }, null>
}

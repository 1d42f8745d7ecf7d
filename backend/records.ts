import type { Flag, ReviewState, Role } from '@contract'
import { Table } from './table'

export interface User {
  id: number
  mobile: string
  /** Hashed with its salt; empty until a password is set. */
  password: string
  role: Role
  realName: string
  nickname: string
  avatar: string
  /** Cuts of the avatar for the maps, a large and a small one. */
  circleAvatar?: string
  miniAvatar?: string
  wechat: string
  /** The WeChat account that signs in as this user. */
  wechatOpenid?: string
  email: string
  sex: 0 | 1 | 2
  birthday: string
  ethnic: string
  isReal: Flag
  company: ReviewState
  /** Where the phone last said that it is. */
  latitude: number
  longitude: number
  /** It has said so: until then the user is taken to be in town, but isn't shown to anybody nearby. */
  isLocated: boolean
  joinedAt: number
  seenAt: number
  /** When the password or the phone number last changed. */
  securedAt?: number
  /** The account was ended. */
  left?: true
}

export interface Session {
  id: number
  token: string
  userId: number
  /** Set when the account signed in elsewhere. The old device is told once. */
  kicked?: string
  /** The token that the device held before. */
  renews?: string
}

export interface SmsCode {
  id: number
  mobile: string
  /** What the code was asked for; it proves nothing else. */
  event: string
  code: string
  until: number
  wrongTries: number
  /** The request that has used it. */
  usedBy?: string
}

/** A random token that stands for somebody for a short while and is used once. */
export interface Pass {
  id: number
  token: string
  /** Given by the carrier, by this backend after the carrier's check, by WeChat, by this backend after WeChat; or one that shows a hidden upload. */
  kind: 'carrier' | 'oneClick' | 'wechat' | 'binding' | 'alipay' | 'upload'
  /** A phone number, the id of a WeChat account, or the address of an upload. */
  holder: string
  until: number
}

export interface Upload {
  id: number
  /** Where it is served. */
  url: string
  userId: number
  type: string
  content: Buffer
  /** Served only to who holds a pass for it. */
  hidden?: true
}

export const peopleTables = () => ({
  users: new Table<User>(),
  sessions: new Table<Session>(),
  smsCodes: new Table<SmsCode>(),
  passes: new Table<Pass>(),
  uploads: new Table<Upload>(),
})

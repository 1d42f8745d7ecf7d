import type {
  CompanyIntroduction,
  DurationUnit,
  EquipmentTradeType,
  ExperienceRequirement,
  FeeArrivalTime,
  FeeType,
  Flag,
  JobStatus,
  ListType,
  ProjectInfo,
  RecruitType,
  ReleaseState,
  ReviewState,
  SettlementType,
  WageUnit,
  WorkAddress,
} from '@contract'

export type Role = 1 | 2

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
  /** 1 looks for work, 2 works. */
  workState: 1 | 2
  latitude: number
  longitude: number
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
}

export interface SmsCode {
  id: number
  mobile: string
  /** What the code was asked for; it proves nothing else. */
  event: string
  code: string
  until: number
  wrongTries: number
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

/** A node of one of the trees: 1 work types, 2 equipment, 3 maintenance. */
export interface WorkType {
  id: number
  kind: 1 | 2 | 3
  /** 0 at the top. */
  parent: number
  name: string
}

export interface Tag {
  id: number
  group: string
  name: string
}

/** Both ends count; [0, 0] when nothing was told. */
export type Span = [low: number, high: number]

interface Wages {
  /** "面议" */
  negotiable: boolean
  /** Yuan. */
  wages: Span
  wagesUnit: WageUnit
}

/** An offer of work. Ordinary postings and those of circles share one row of ids. */
export interface Posting extends Wages {
  id: number
  userId: number
  type: RecruitType
  workId: number
  content: string
  tagIds: number[]
  isFee: Flag
  feeType: FeeType
  fee: number
  feePercent: number
  feeArrival: FeeArrivalTime
  place: WorkAddress
  regionId: number
  people: Span
  period: Span
  periodUnit: DurationUnit
  settlement: SettlementType[]
  experience: ExperienceRequirement
  project?: ProjectInfo
  circleIds: number[]
  state: ReleaseState
  releasedAt: number
  /** Deleted postings stay for those who favoured them. */
  deleted: boolean
}

/** What a worker looks for. */
export interface SeekerPost extends Wages {
  id: number
  userId: number
  type: RecruitType
  workId: number
  /** 0 the whole country. */
  cityId: number
  tagIds: number[]
  isFee: Flag
  fee: number
  feeArrival: FeeArrivalTime
  releasedAt: number
}

/** What a user tells about his work. Its id is the user's. */
export interface Resume {
  id: number
  jobStatus: JobStatus
  /** "2012-03-01" */
  startedOn: string
  strengths: string
  workId: number
  /** The work types that a recruiter keeps as tabs. */
  keptWorkIds: number[]
}

export interface Project {
  id: number
  userId: number
  title: string
  workId: number
  start: string
  end: string
  desc: string
  pictures: string[]
}

/** Its id is the user's. */
export interface Company {
  id: number
  name: string
  address: string
  /** Missing until the user has written one. */
  introduction?: CompanyIntroduction
}

/** What a record of a user points to. */
interface Pointer {
  id: number
  userId: number
  listType: ListType
  listId: number
  at: number
}

export type Favourite = Pointer

interface Meeting extends Pointer {
  /** Whose item it is. */
  ownerId: number
}

export type View = Meeting

/** A paid way to somebody. It holds for everything that the owner has posted. */
export interface Unlock extends Meeting {
  way: 'call' | 'chat'
}

/** A resume that a worker sent for a posting. */
export interface SentResume {
  id: number
  userId: number
  bossId: number
  postingId: number
  at: number
}

export interface Report {
  id: number
  userId: number
  /** 1 posting, 2 job-seeker post, 4 circle, 0 a person by name. */
  kind: number
  listId: number
  people: string
  whys: string
  desc: string
  pictures: string[]
  /** The operator has dealt with it. */
  settled?: true
  at: number
}

export interface Circle {
  id: number
  ownerId: number
  /** 2 personal, 3 of a company. */
  type: 2 | 3
  title: string
  desc: string
  logo: string
  orders: number
  /** Yuan that joining costs. */
  fee: number
}

export interface Membership {
  id: number
  circleId: number
  userId: number
  at: number
}

/** A machine that somebody sells, lets or looks for. */
export interface Equipment {
  id: number
  userId: number
  type: EquipmentTradeType
  title: string
  content: string
  /** Yuan. */
  price: number
  isFee: Flag
  tags: string[]
  pictures: string[]
  /** How many have been bought. */
  sold: number
}

/** Somebody who repairs machines. */
export interface Provider {
  id: number
  userId: number
  /** The name of the business; may be empty. */
  name: string
  skill: string
  days: string
  hours: [opens: string, closes: string]
  cityId: number
  wholeCity: boolean
  orders: number
}

/** What a provider offers. */
export interface Service {
  id: number
  providerId: number
  name: string
  desc: string
  workIds: number[]
  /** Yuan; 0 "面议". */
  price: number
  invitations: number
}

/** A project that looks for somebody to take it on. */
export interface Opportunity {
  id: number
  userId: number
  title: string
  budget: string
  /** What is looked for, such as "分包合作". */
  kind: string
  /** What is built, such as "厂房". */
  project: string
  cityId: number
  until: number
  content: string
  workContent: string
  isFee: Flag
}

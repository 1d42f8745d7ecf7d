import type { Flag } from './answer'

/** What reaching somebody costs, in points. */
export interface PointsRule {
  /** Price of a phone number. */
  call: number
  call_tip: string
  /** Whether the app asks with `call_tip` first. */
  call_tip_show_popup: Flag
  /** Price of opening a chat. */
  chat: number
  chat_tip: string
  chat_tip_show_popup: Flag
}

export interface PointsRules {
  /** Reaching workers, as a boss does. */
  RECRUIT: PointsRule
  /** Reaching bosses, as a worker does. */
  JOB_SEEK: PointsRule
  /** Users of the same role among themselves. */
  PRIVATE_CHAT: PointsRule
  EQUIPMENT: PointsRule
  /** Maintenance services. */
  REPAIR: PointsRule
}

/** When a page of the circles shows its reminder. */
export interface ReminderRule {
  /** Without a condition the reminder comes back every `frequency_day` days. */
  trigger_condition: 'INACTIVE_DAYS' | 'FIRST_ENTRY' | 'REINSTALL' | ''
  inactive_days: number | ''
  frequency_day: number
}

export interface ReminderRules {
  GUIDE: ReminderRule
  CIRCLE: ReminderRule
  TOPIC: ReminderRule
}

export interface AppRules {
  points: PointsRules
  /** Points for one yuan. */
  exchange: number
  reminder: ReminderRules
}

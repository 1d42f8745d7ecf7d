import type { Flag } from './answer'

/** What a user can switch on and off. */
export const settingNames = [
  'sms_notification',
  'sound_and_vibration',
  'do_not_disturb',
  'chat_message_notification',
  'system_notification',
  'interaction_notification',
  'recruitment_services',
  'job_services',
  'payment_services',
  'equipment_services',
  'maintenance_services',
  'application_notification',
  'feedback_notification',
  'boss_message_notification',
  'expert_message_notification',
  'nearby_greeting',
  'circle_message_notification',
  'chatting_location',
  'visible_nearby',
] as const

export type SettingName = (typeof settingNames)[number]

/** 0 is off, also as a text. What is missing is on. */
export type UserSettings = Partial<Record<SettingName, Flag | `${Flag}`>>

export const isSwitchedOn = (settings: UserSettings | null, name: SettingName) =>
  Number(settings?.[name] ?? 1) !== 0

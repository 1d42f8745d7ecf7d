/*
 * Describes the switch pages as data: the path of a page leads to its groups, and these to the
 * rows to draw. A row's `name` ties its switch to a setting in the contract, while the other texts
 * are only shown. The table holds no current states, just how a page starts and what it says after
 * a change. The lookup is partial, so a path without an entry gives undefined and the caller has
 * to deal with that.
 */
import type { SettingName } from '@contract'

declare global {
  interface AppStorage {
    /** The phone's own copy of the switch for sound and vibration. */
    isOpenDeviceFeedback: boolean
  }
}

/**
 * The type of `name` comes from the contract, so a misspelt setting fails to compile instead of
 * becoming a switch that changes nothing.
 */
export interface SettingRow {
  name: SettingName
  title: string
  /**
   * Left out where the title says enough, as with the five kinds of service.
   */
  note?: string
  /** Keeps its state on the phone too, and so without an answer of the backend. */
  kept?: true
}

/**
 * `on` and `told` hold for a whole page, not for single rows: on the location page both switches
 * share them. Rows that need another start or another message need a page of their own.
 */
interface SettingPage {
  /**
   * A page with one plain block still has a group, just without a `caption`, so drawing needs no
   * second form.
   */
  groups: { caption?: string; rows: SettingRow[] }[]
  /** Everything is on until the backend says otherwise. */
  on?: true
  /** What a change is answered with. */
  told?: string
}

/** What can be switched, by the page that shows it. */
export const settingPages: Partial<Record<string, SettingPage>> = {
  '/pagesM/notifications': {
    groups: [
      {
        rows: [
          { name: 'sms_notification', title: '短信通知', note: '一些重要消息会通过短信的方式通知' },
          { name: 'sound_and_vibration', title: '提示声音与振动', kept: true },
        ],
      },
    ],
  },
  '/pagesM/newNotifications': {
    groups: [
      {
        caption: '免打扰',
        rows: [{ name: 'do_not_disturb', title: '消息免打扰', note: '开启后，收到新消息时不再打扰你' }],
      },
      {
        caption: '聊天',
        rows: [
          { name: 'chat_message_notification', title: '聊天消息通知', note: '有人给你发消息时，及时通知你' },
        ],
      },
    ],
  },
  '/pagesUtils/xitongtongzhi': {
    groups: [
      {
        rows: [{ name: 'system_notification', title: '允许接收', note: '开启后可以接收系统发送的通知信息' }],
      },
    ],
  },
  '/pagesUtils/hudongtongzhi': {
    groups: [
      {
        rows: [
          {
            name: 'interaction_notification',
            title: '允许接收',
            note: '开启后可以接收赞、评价和关注等互动信息',
          },
        ],
      },
    ],
  },
  '/pagesUtils/fuwutongzhi': {
    groups: [
      {
        caption: '服务类型',
        rows: [
          { name: 'recruitment_services', title: '招聘服务' },
          { name: 'job_services', title: '求职服务' },
          { name: 'payment_services', title: '支付服务' },
          { name: 'equipment_services', title: '设备服务' },
          { name: 'maintenance_services', title: '维修服务' },
        ],
      },
    ],
  },
  '/pagesUtils/quanzitongzhi': {
    groups: [
      {
        caption: '消息类型',
        rows: [
          { name: 'application_notification', title: '入圈申请' },
          { name: 'feedback_notification', title: '申请反馈' },
        ],
      },
    ],
  },
  '/pagesUtils/sixinxiaoxitongzhi': {
    groups: [
      {
        caption: '私信来源',
        rows: [
          { name: 'boss_message_notification', title: '老板的私信' },
          { name: 'expert_message_notification', title: '牛人的私信' },
          { name: 'nearby_greeting', title: '附近的人打招呼' },
          { name: 'circle_message_notification', title: '圈子消息' },
        ],
      },
    ],
  },
  '/pagesM/positionPermission': {
    on: true,
    told: '设置成功',
    groups: [
      {
        rows: [
          {
            name: 'chatting_location',
            title: '聊天',
            note: '允许后，可以在【聊天】中发送位置给你的朋友',
          },
          {
            name: 'visible_nearby',
            title: '附近的人',
            note: '允许后，可以发现再使用”附近“的人，并计算你们之间的距离',
          },
        ],
      },
    ],
  },
}

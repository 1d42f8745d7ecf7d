import type { AppRules, PointsRule } from '@contract'

const asked: PointsRule = {
  call: 20,
  call_tip: '将扣除20积分与TA联系',
  call_tip_show_popup: 1,
  chat: 20,
  chat_tip: '将扣除20积分与TA沟通',
  chat_tip_show_popup: 1,
}

/** What the operator has set: the app shows these rules, the paths that charge points follow them. */
export const appRules: AppRules = {
  points: { RECRUIT: asked, JOB_SEEK: asked, PRIVATE_CHAT: asked, EQUIPMENT: asked, REPAIR: asked },
  exchange: 10,
  reminder: {
    GUIDE: { trigger_condition: 'FIRST_ENTRY', inactive_days: '', frequency_day: 7 },
    CIRCLE: { trigger_condition: '', inactive_days: '', frequency_day: 7 },
    TOPIC: { trigger_condition: 'FIRST_ENTRY', inactive_days: '', frequency_day: 7 },
  },
}

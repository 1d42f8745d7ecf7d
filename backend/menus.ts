/*
 * Builds the two menus that the app shows, for a role and an app version. Both lists go through
 * the same filter, which keeps their order, and are then reduced to what the app needs, with the
 * icon path made into a full address. Nothing here depends on the store or on a user.
 */
import type { Role } from '@contract'

/**
 * Role and since only decide whether an entry is shown; neither is sent.
 */
interface Entry {
  title: string
  /** Below `/static/img/`. */
  icon: string
  /** The role that it is for; both without one. */
  role?: Role
  /** The first version of the app that knows it. */
  since?: string
}

/**
 * Unlike an entry of the other list, one of these carries a number to the app.
 */
interface HomeEntry extends Entry {
  /** What the app opens. */
  type: number
}

/**
 * The type is written out and not taken from the position, so leaving an entry out for a role or
 * version doesn't change what the others open.
 */
const home: HomeEntry[] = [
  { title: '找工作', type: 0, icon: 'index/icon_home_job.png' },
  { title: '招牛人', type: 1, icon: 'index/icon_home_recruitment.png' },
  { title: '设备', type: 2, icon: 'index/icon_home_device.png' },
  { title: '维修', type: 3, icon: 'index/icon_icon_home_repair.png' },
  { title: 'AI助手', type: 4, icon: 'menu/assistant.png', since: '1.0.300' },
  { title: 'AI简历', type: 5, icon: 'index/icon_AI_resume.png', role: 2, since: '1.0.300' },
  { title: '欠薪投诉', type: 6, icon: 'index/icon_home_apprentice.png' },
  { title: '法律援助', type: 7, icon: 'index/icon_legal_aid.png' },
  { title: '商机', type: 8, icon: 'menu/business.png' },
  { title: '招采信息', type: 9, icon: 'menu/news.png' },
  { title: '招标公告', type: 10, icon: 'menu/tender.png' },
  { title: '中标公告', type: 11, icon: 'menu/award.png' },
  { title: '企业名录', type: 12, icon: 'menu/companies.png' },
  { title: '项目信息', type: 13, icon: 'menu/projects.png' },
  { title: '找甲方', type: 14, icon: 'menu/clients.png', role: 1 },
  { title: '找承包商', type: 15, icon: 'menu/contractors.png', role: 1 },
]

/**
 * Some titles stand in both lists as separate entries, so a new role or since for "AI简历" has to be
 * set in both.
 */
const my: Entry[] = [
  { title: '创作中心', icon: 'menu/creation.png' },
  { title: '关注/粉丝', icon: 'menu/follows.png' },
  { title: '收藏', icon: 'menu/favourites.png' },
  { title: '实名认证', icon: 'menu/identity.png' },
  { title: '企业认证', icon: 'menu/certified.png', role: 1 },
  { title: '公司介绍', icon: 'menu/introduction.png', role: 1 },
  { title: '维修认证', icon: 'menu/repairs.png', role: 2 },
  { title: '欠薪投诉', icon: 'index/icon_home_apprentice.png' },
  { title: '法律援助', icon: 'index/icon_legal_aid.png' },
  { title: 'AI助手', icon: 'menu/assistant.png', since: '1.0.300' },
  { title: 'AI简历', icon: 'index/icon_AI_resume.png', role: 2, since: '1.0.300' },
  { title: '分销赚钱', icon: 'menu/earning.png' },
  { title: '资质', icon: 'menu/qualifications.png' },
  { title: '商机', icon: 'menu/business.png' },
  { title: '规则中心', icon: 'menu/rules.png' },
  { title: '意见反馈', icon: 'menu/feedback.png' },
]

/** An app that doesn't tell its version is taken for the latest. */
const knows = (version: string, since = '') =>
  !version || since.localeCompare(version, undefined, { numeric: true }) <= 0

/**
 * An entry without a role takes the role asked for and so passes. Versions compare by their
 * numbers: "1.0.300" is hidden from 1.0.299 but shown to 1.0.1000, which plain text order would
 * put before it.
 */
const chosen = <Each extends Entry>(entries: Each[], role: Role, version: string) =>
  entries.filter((entry) => (entry.role ?? role) === role && knows(version, entry.since))

/**
 * The origin must come without a slash at its end, as the path brings its own.
 */
const iconAddress = (origin: string, icon: string) => `${origin}/wxapp/static/img/${icon}`

/**
 * The fields are picked one by one, so a new field of an entry reaches the app only when it is
 * added here.
 */
export const homeMenu = (role: Role, version: string, origin: string) =>
  chosen(home, role, version).map(({ title, type, icon }) => ({
    title,
    type,
    icon: iconAddress(origin, icon),
  }))

export const myTools = (role: Role, version: string, origin: string) =>
  chosen(my, role, version).map(({ title, icon }) => ({ title, icon: iconAddress(origin, icon) }))

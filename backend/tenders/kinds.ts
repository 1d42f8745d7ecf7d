import type { FilterOption } from '@contract'
import type { Role, Section } from './records'

interface InfoType extends FilterOption {
  section: Section
  colour?: string
}

const orange = '#e75900'
const green = '#15803d'
const violet = '#7a4fd6'

/** What a filter offers first. It stands for no kind. */
export const all: FilterOption = { id: 99, name: '全部' }

export const infoTypes: InfoType[] = [
  { id: 1, section: 0, name: '采购意向' },
  { id: 2, section: 0, name: '招标计划', colour: violet },
  { id: 3, section: 0, name: '需求公示', colour: green },
  { id: 4, section: 1, name: '公开招标' },
  { id: 5, section: 1, name: '竞争性磋商', colour: violet },
  { id: 6, section: 1, name: '资格预审', colour: green },
  { id: 7, section: 2, name: '中标候选人', colour: violet },
  { id: 8, section: 2, name: '中标结果', colour: orange },
  { id: 9, section: 2, name: '成交公告', colour: green },
  { id: 10, section: 3, name: '拟建项目', colour: violet },
  { id: 11, section: 3, name: '在建项目' },
]

export const businessTypes: FilterOption[] = [
  { id: 1, name: '工程' },
  { id: 2, name: '货物' },
  { id: 3, name: '服务' },
]

/** The tabs of a record, in the order in which a project passes through them. */
export const stages = ['项目信息', '招标公告', '答疑变更', '中标公告']
/** The tab that a record of each section opens with. */
export const stageOf: Record<Section, number> = { 0: 0, 1: 1, 2: 3, 3: 0 }

/** What an enterprise is called in each role, and what it does. */
export const roles: Record<Role, { name: string; deed: string }> = {
  owner: { name: '业主单位', deed: '招采' },
  winner: { name: '中标单位', deed: '中标' },
  agency: { name: '代理机构', deed: '代理' },
}
/** By the numbers under which they travel, from 1. */
export const roleKeys: Role[] = ['owner', 'winner', 'agency']

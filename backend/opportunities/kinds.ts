import { inYuan, yuan } from '../money'
import type { Budget } from './records'

const numbered = (names: string) => names.split(' ').map((name, place) => ({ id: place + 1, name }))

/** What publishers look for. */
export const kinds = numbered('工程分包 劳务分包 材料供应 设备供货 设计咨询 安装调试 运维服务 项目合作')

export const projects = numbered(
  '政府项目 基础设施建设 房地产开发 交通工程 文化旅游类 工业厂房 水利水电 其他项目',
)

/** Each ends where the next begins. */
const ranges = [
  { id: 1, name: '10万元以下', from: yuan(0) },
  { id: 2, name: '10-50万元', from: yuan(100_000) },
  { id: 3, name: '50-100万元', from: yuan(500_000) },
  { id: 4, name: '100-500万元', from: yuan(1_000_000) },
  { id: 5, name: '500-1000万元', from: yuan(5_000_000) },
  { id: 6, name: '1000万元以上', from: yuan(10_000_000) },
]

/** The lists that the app asks for by their numbers. */
export const configs = { 1: kinds, 2: projects, 3: ranges.map(({ id, name }) => ({ id, name })) }

export const nameIn = (list: { id: number; name: string }[], wanted: number) =>
  list.find(({ id }) => id === wanted)?.name ?? ''

/** The range that a budget falls in. */
export const rangeOf = (budget: Budget) =>
  'rangeId' in budget ? budget.rangeId : ranges.findLast(({ from }) => from <= budget.amount)!.id

/** An amount as it was typed. */
export const typedAmount = (budget: Budget) =>
  'rangeId' in budget ? '' : inYuan(budget.amount) / (budget.unit === '元' ? 1 : 10_000)

export const budgetText = (budget: Budget) =>
  'rangeId' in budget ? nameIn(ranges, budget.rangeId) : typedAmount(budget) + budget.unit

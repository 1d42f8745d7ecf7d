import { POINTS_PER_YUAN, type AppRules, type PointsRules } from '@contract'
import { ask } from '@/request/ask'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    points: PointsRules
    /** Points for one yuan. */
    exchange: number
    reminder: AppRules['reminder']
  }
}

/** Fetches the rules that the operator sets. A part that is not in the answer stays as it was. */
export async function getRule() {
  const data = await ask('/my/get_rule')
  if (!data) return
  if (data.points) storage.set('points', data.points)
  if (data.exchange) storage.set('exchange', data.exchange)
  if (data.reminder) storage.set('reminder', data.reminder)
}

/** The rules may arrive after the page that names the rate. */
export const pointsPerYuan = () => Number(storage.get('exchange')) || POINTS_PER_YUAN

/** What reaching somebody costs. Asks the backend only while no rules are known. */
export async function getPointsRule(group: keyof PointsRules) {
  if (!storage.get('points')) await getRule()
  const points = storage.get('points')
  return points ? points[group] : undefined
}

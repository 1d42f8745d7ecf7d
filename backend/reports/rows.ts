/*
 * Turns stored reports into the rows that a user sees, and finds the person behind a reported
 * item. The item is looked up afresh each time, so a row can outlive what it reports.
 */
import type { ReportRecordItem } from '@contract'
import { shownName } from '../people'
import { timeText } from '../wording'
import type { Report } from './records'
import type { Store } from '../store'

/** Whom a report is about. One that gives only a name is about nobody that the backend knows. */
export function reportedUser(store: Store, { kind, listId }: Report) {
  if (kind === 1) return store.postings.get(listId)?.userId
  if (kind === 2) return store.seekerPosts.get(listId)?.userId
  if (kind === 4) return store.circles.get(listId)?.ownerId
}

function subject(store: Store, report: Report) {
  // A circle is listed by its title, the other kinds by the name of the user behind them.
  if (report.kind === 4) return store.circles.get(report.listId)?.title
  const user = store.users.get(reportedUser(store, report) ?? 0)
  return user && shownName(user)
}

/**
 * A name given in the report comes first, then the subject found; the fixed text remains when both
 * are empty.
 */
export const reportRow = (store: Store, report: Report): ReportRecordItem => ({
  id: report.id,
  create_time: timeText(report.at),
  status: report.settled ? 1 : 0,
  order_no: timeText(report.at).replace(/\D/g, '') + String(report.id).padStart(4, '0'),
  people: report.people || subject(store, report) || '信息已删除',
  mode_type: report.kind,
  whys: report.whys,
  desc: report.desc,
})

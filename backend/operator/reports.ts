/*
 * Lists the reports that are still open, marks one as dealt with, and shows the feedback that
 * users wrote.
 */
import { reportRow } from '../reports/rows'
import type { Command } from './command'

export const reports: Record<string, Command> = {
  report(store, id = '') {
    const report = store.reports.get(Number(id))
    if (report) {
      // From now on the report is missing from the list below. Marking it again changes nothing.
      report.settled = true
      return `${report.id}: dealt with`
    }
    const waiting = store.reports.filter(({ settled }) => !settled)
    return [
      'report NUMBER marks a report as dealt with',
      ...waiting.map((each) => `${each.id}  ${reportRow(store, each).people}  ${each.desc}`),
    ].join('\n')
  },
  feedback: (store) =>
    store.feedback.all.map(({ type, content, contact }) => `${type}  ${content}  ${contact}`).join('\n') ||
    'Nobody has written yet',
}

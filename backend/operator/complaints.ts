/*
 * Lists the complaints and moves one to another stage. An unknown number or step only brings the
 * usage and the list.
 */
import { isMove, move, stages } from '../complaints/stages'
import type { Complaint } from '../complaints/records'
import type { Command } from './command'

const line = ({ id, person, name, stage }: Complaint) => `${id}  ${person}  ${name}  ${stages[stage].title}`

export const complaints: Record<string, Command> = {
  complaint(store, id = '', step = '') {
    const complaint = store.complaints.get(Number(id))
    if (!complaint || !isMove(step))
      return [
        'complaint NUMBER review, then pass or refuse, then scheme, paid or fail',
        ...store.complaints.all.map(line),
      ].join('\n')
    // The move comes first, so the line is written after it.
    return (move(store, complaint, step) ? '' : 'Not possible: ') + line(complaint)
  },
}

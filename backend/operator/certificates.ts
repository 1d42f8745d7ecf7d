/*
 * Lists what waits for review, by kind, and settles one filing as passed or refused.
 */
import { filings, settle, type FilingKind } from '../certificates/review'
import type { Command } from './command'

const outcomes: Partial<Record<string, 1 | 3>> = { pass: 1, refuse: 3 }
/**
 * Looks at own keys only, so an inherited name such as "toString" is no kind.
 */
const isKind = (word: string): word is FilingKind => Object.hasOwn(filings, word)

export const certificates: Record<string, Command> = {
  review(store, kind = '', id = '', outcome = '') {
    const state = outcomes[outcome]
    // An unknown kind or outcome falls through to the list.
    if (isKind(kind) && state)
      return settle(store, kind, Number(id), state) ? `${kind} ${id}: ${outcome}` : 'Not under review'
    const waiting = (Object.keys(filings) as FilingKind[]).flatMap((kind) =>
      filings[kind].waiting(store).map(({ id, name }) => `${kind} ${id}  ${name}`),
    )
    return ['review KIND NUMBER pass or refuse', ...waiting].join('\n')
  },
}

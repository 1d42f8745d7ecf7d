import type { Store } from '../store'

/** What a command does with the words after its name. It answers what happened, or how it is used. */
export type Command = (store: Store, ...words: string[]) => string

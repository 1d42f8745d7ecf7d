import { dialog } from './dialog'

type Question = Pick<NonNullable<Parameters<typeof dialog.confirm>[0]>, 'title' | 'content' | 'confirmText'>

/** Asks a question. Who leaves it doesn't agree. */
export const agrees = (question: Question) =>
  new Promise<boolean>((answer) =>
    dialog.confirm({
      ...question,
      confirm: () => answer(true),
      cancel: () => answer(false),
      leave: () => answer(false),
    }),
  )

export type Value = string | number

/** What a picker offers. A value alone is its own text. */
export type Choice<V extends Value = Value> = V | { text: string; value: V }

export const toOption = <V extends Value>(choice: Choice<V>) =>
  typeof choice === 'object' ? choice : { text: String(choice), value: choice }

/** How a row of a form looks that is filled in with a sheet. */
export interface SheetRow {
  label: string
  /** Heads the sheet in place of the label. */
  title?: string
  placeholder?: string
  required?: boolean
  /** The value stands under the label, not beside it. */
  stacked?: boolean
}

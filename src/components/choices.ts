export type Value = string | number

/** What a picker offers. A value alone is its own text. */
export type Choice<V extends Value = Value> = V | { text: string; value: V }

export const toOption = <V extends Value>(choice: Choice<V>) =>
  typeof choice === 'object' ? choice : { text: String(choice), value: choice }

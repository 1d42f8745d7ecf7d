/** Reads what a page was handed as JSON. An address may have been cut off on its way. */
export function handed<Value>(text: string | undefined, otherwise: Value): Value {
  try {
    return (JSON.parse(text ?? '') as Value | null) ?? otherwise
  } catch {
    return otherwise
  }
}

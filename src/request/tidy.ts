/** Fields that hold a code or a flag. A backend sends them as numbers and as texts of digits. */
const isCode = /^is_|^fee_arrival_time$|(^|_)(status|state|type|popup)$/

/**
 * Gives what the backend sent one form, in place: a field that came as null is missing, a list has no such entries, and
 * codes are numbers.
 */
export function tidy<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(tidy) as Value
  if (typeof value !== 'object' || value === null) return value
  const record = value as Record<string, unknown>
  for (const [name, field] of Object.entries(record)) {
    if (field === null) delete record[name]
    else if (typeof field === 'object') record[name] = tidy(field)
    else if (typeof field === 'string' && /^\d+$/.test(field) && isCode.test(name))
      record[name] = Number(field)
  }
  return value
}

/** Fields that hold a code, a flag or a count. A backend sends them as numbers and as texts of digits. */
const isNumber =
  /^is_(?!send_job$|.*_name$)|(^|_)(status|state|type|popup)$|^(amount_unit|application_information_role|authentication_(day|success)|automatic_setup|current_step|expiration_flag|fee_arrival_time|fee_view|(child|collection|comment?|info|member|unlock|up|views)_num|insufficient_(balance|deposit)|join_web_years|like_count|oneself|paymentStatus|project_budget_unit|remainTime|role|show_(cancel_orders|legal_aid|reapply)|step|step_id|time_limit_unit|time_remaining|total|tradeStatus|type_[13]|underintegration|unlock_oppo|wages_unit|working_days)$/
/** Nobody has rated yet when such a score is nothing, however that is written. */
const isScore = /^(rate|rate_score|scoring)$/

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
    else if (typeof field === 'string' && /^\d+$/.test(field) && isNumber.test(name))
      record[name] = Number(field)
    else if (isScore.test(name) && Number(field) === 0) record[name] = 0
  }
  return value
}

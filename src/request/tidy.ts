/** Fields that hold a code, a flag or a count. A backend sends them as numbers and as texts of digits. */
const numbers = new Set(
  [
    'amount_unit application_information_role authentication_day authentication_success automatic_setup',
    'cancel_order_role child_num collection_num commen_num comment_num current_step expiration_flag',
    'fee_arrival_time fee_view grade info_num insufficient_balance insufficient_deposit isCloseZp',
    'join_web_years lastSelect like_count member_num oneself paymentStatus project_budget_unit remainTime',
    'role sex show_cancel_orders show_legal_aid show_reapply step step_id time_limit_unit time_remaining',
    'tradeStatus type_1 type_3 underintegration unlock_num unlock_oppo up_num vacation_method views_num',
    'wages_unit working_days',
  ].flatMap((line) => line.split(' ')),
)
/** `is_send_job` stays as it came: only the number 1 asks for a card in the chat, the text "1" doesn't. */
const isNumber = (name: string) =>
  numbers.has(name) || /^is_(?!send_job$|.*_name$)|(^|_)(status|state|type|popup|total)$/.test(name)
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
    else if (typeof field === 'string' && /^\d+$/.test(field) && isNumber(name)) record[name] = Number(field)
    else if (isScore.test(name) && Number(field) === 0) record[name] = 0
  }
  return value
}

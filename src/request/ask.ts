import { successCode, type Api } from '@contract'
import { toast } from '@/runtime/feedback'
import { asList, isEmptyValue } from '@/tool'
import { apiPost, type Body } from './api'

/**
 * The answer to a step that was taken; its `msg` can be the last word about it. A refusal is shown to the user and gives
 * nothing.
 */
export async function take<P extends keyof Api>(url: P, ...body: Body<P>) {
  const answer = await apiPost(url, ...body)
  if (answer.code === successCode(url)) return answer
  toast(answer.msg, 3000)
}

/** The others answer nothing but how it went. */
type DataPath = { [P in keyof Api]: Api[P]['data'] extends null ? never : P }[keyof Api]

/** The data that a path answers. A refusal is shown to the user and gives nothing. */
export const ask = async <P extends DataPath>(url: P, ...body: Body<P>) => (await take(url, ...body))?.data

type ListPath = { [P in keyof Api]: Api[P]['data'] extends unknown[] ? P : never }[keyof Api]

/** The same for a list, which is always one: without rows a backend may answer anything. */
export async function askList<P extends ListPath>(url: P, ...body: Body<P>) {
  const rows = await ask(url, ...body)
  return rows === undefined ? undefined : asList<Api[P]['data'][number]>(rows)
}

type WithListPath = { [P in DataPath]: Api[P]['data'] extends { list?: unknown } ? P : never }[DataPath]
type RowOf<Data> = Data extends { list?: (infer Row)[] } ? Row : never

/** The same for a list that comes with counts or the like. It is always one, and the others may be missing. */
export async function askWithList<P extends WithListPath>(url: P, ...body: Body<P>) {
  const answer = await take(url, ...body)
  if (!answer) return
  const data = answer.data as { list?: RowOf<Api[P]['data']>[] } | null
  return { ...data, list: asList(data?.list) } as Partial<Api[P]['data']> & { list: RowOf<Api[P]['data']>[] }
}

/** The same for a record: one without fields, which a backend may also send as an empty list, is none. */
export async function askRecord<P extends DataPath>(url: P, ...body: Body<P>) {
  const record = await ask(url, ...body)
  return isEmptyValue(record) ? undefined : record
}

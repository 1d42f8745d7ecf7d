import { successCode, type Api } from '@contract'
import { toast } from '@/runtime/feedback'
import { apiPost, type Body } from './api'

/** The data of a successful answer. A refusal is shown to the user and gives nothing. */
export async function ask<P extends keyof Api>(url: P, ...body: Body<P>) {
  const { code, msg, data } = await apiPost(url, ...body)
  if (code === successCode(url)) return data
  toast(msg, 3000)
}

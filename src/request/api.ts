import { isSuccess, successCode, type Api, type ApiAnswer } from '@contract'
import { toAddress, type Values } from '@/runtime/address'
import { emit } from '@/runtime/events'
import { storage } from '@/runtime/storage'
import { settings } from '@/settings'
import { getDeviceType, isEmptyValue } from '@/tool'
import { tidy } from './tidy'

declare global {
  interface AppEvents {
    /** The session ended: whoever shows a page offers to sign in. */
    LoginAuthPop: true
  }
}

interface RequestOptions<P extends keyof Api> {
  url: P
  method?: 'GET' | 'POST'
  data?: Api[P]['body']
  /** For the few paths that read the address. */
  query?: Values
  /** Gives up after this many milliseconds: longer than any answer should take, so that nobody waits for ever. */
  longestWait?: number
}

function headers(token: string) {
  const position = storage.get('userLatLng')
  return {
    'Content-Type': 'application/json',
    token,
    userLatLng: isEmptyValue(position) ? '' : JSON.stringify(position),
    'device-type': getDeviceType(),
  }
}

/** The backend refused a token. Whoever has signed in since stays. */
export function endSession(refused: string) {
  const token = storage.get('token')
  if (token && token !== refused) return
  if (!storage.get('is_auth')) {
    storage.remove('token')
    storage.remove('userInfo')
  }
  emit('LoginAuthPop', true)
}

/** Some paths don't promise their code. Few answers need the table of them. */
const givesAnyway = async (url: string, data: unknown) =>
  !isEmptyValue(data) && (await import('@contract/anyCode')).givesWithAnyCode.has(url)

/**
 * One form for every answer: whatever means success is the path's success code, and a refusal always has a sentence for
 * the user.
 */
async function toEnvelope<Data>(url: string, { code, msg, data }: Partial<ApiAnswer<Data>>) {
  const accepted = isSuccess(url, Number(code)) || (await givesAnyway(url, data))
  return {
    code: accepted ? successCode(url) : Number(code),
    msg: msg || (accepted ? '' : '服务器开小差了，请稍后再试'),
    data: tidy(data) ?? null,
  } as ApiAnswer<Data>
}

/** What the app reads by itself. A visitor who is refused that goes on looking around. */
const unasked =
  /^\/(my\/(get_my_work_id|get_rule|locationInformation|applicationInformation)|user\/get_(userinfo|type_of_job_screening)|Task\/getTaskList)$/

/** Resolves with the answer whatever its `code`; rejects when the backend could not answer or refused the session. */
export async function apiRequest<P extends keyof Api>({
  url,
  method = 'GET',
  data,
  query,
  longestWait = 30_000,
}: RequestOptions<P>) {
  const token = storage.get('token')
  const reply = await fetch(`${settings.host}/api${toAddress(url, query)}`, {
    method,
    headers: headers(token),
    signal: AbortSignal.timeout(longestWait),
    body: method === 'GET' ? undefined : JSON.stringify(data ?? {}),
  }).catch((failure: unknown) => {
    console.error('请求失败：', failure)
    throw failure
  })
  const answer = (await reply.json().catch(() => undefined)) as Partial<ApiAnswer<Api[P]['data']>> | undefined
  if (reply.ok && answer?.code != null) return toEnvelope(url, answer)
  if (reply.status === 401 || answer?.code === 401) {
    if (token || !unasked.test(url)) endSession(token)
    throw { ...answer, code: 401, msg: answer?.msg || '登录已失效，请重新登录' }
  }
  throw reply
}

/** A path that needs nothing can be posted without a body. */
export type Body<P extends keyof Api> = object extends Api[P]['body']
  ? [body?: Api[P]['body']]
  : [body: Api[P]['body']]

/** These answer once an assistant has done its work. */
const slow =
  /^\/(ai_mo\/(ai_resume|call_ai|one_click_fill|.*regenerate_message|resume_diagnosis)|tool\/speech_to_text|zp\/recommendationr)$/

/** The call behind nearly every path. The caller compares `code` with the path's success code. */
export const apiPost = <P extends keyof Api>(url: P, ...[data]: Body<P>) =>
  apiRequest({ url, method: 'POST', data, longestWait: slow.test(url) ? 180_000 : undefined })

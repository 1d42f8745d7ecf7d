import type { Api, Id, ListType } from '@contract'
import { dialog } from '@/app/dialog'
import { toast } from '@/runtime/feedback'
import { goBack, openPage, openPages, switchTab, topPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { apiPost } from './api'
import { attempt } from './attempt'

/** Whether somebody is signed in. Asked before every step that needs a user. */
export async function checkToken() {
  if (!storage.get('token')) return false
  try {
    return (await apiPost('/token/check')).code === 1
  } catch {
    // A refused session is gone by now. Without an answer the step itself finds out.
    return !!storage.get('token')
  }
}

/** Goes on when the backend lets the user. Otherwise its reason becomes a question that leads to the remedy. */
async function passOrAsk(
  path: '/tool/check_auth' | '/tool/check_company_auth',
  pass: () => unknown,
  remedies: Record<string, string> = {},
) {
  const answer = await attempt(() => apiPost(path))
  if (answer?.code === 200) pass()
  else if (answer)
    dialog.confirm({
      title: answer.msg,
      content: '',
      confirm: () => openPage(remedies[answer.msg] ?? '/pagesUtils/authentication'),
    })
}

/** Lets users pass who have proved who they are. */
export const checkUserAuth = (pass: () => unknown) =>
  passOrAsk('/tool/check_auth', pass, { '立即前往个人中心绑定手机！': '/pagesM/geRenXinXi' })

/** Lets users pass whose company is certified. */
export const checkCompanyAuth = (pass: () => unknown = () => {}) =>
  passOrAsk('/tool/check_company_auth', pass)

export const joinCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  apiPost('/tool/join_collection', { list_id, list_type })

export const deleteCollection = (list_id: Id = 0, list_type: ListType = 'zp') =>
  apiPost('/tool/delete_collection', { list_id, list_type })

/** `type`: 1 work types, 2 equipment, 3 maintenance. */
export async function getWorkList(work_id: Id = 0, type: Api['/tool/get_work_list']['body']['type'] = 1) {
  const { code, data } = await apiPost('/tool/get_work_list', { work_id, type })
  return code === 200 ? data : undefined
}

export async function getTag(group = 'zp') {
  try {
    const answer = await apiPost('/tool/get_tag', { group })
    if (answer.code === 200) return answer.data
    console.error('获取标签失败：', answer.msg)
    return []
  } catch (failure) {
    console.error('获取标签失败：', failure)
  }
}

export const releaseTakeOrder = (list_id: Id = 0, type: Id = 1, entry_time = '') =>
  apiPost('/release/take_order', { list_id, type, entry_time })

export const releaseCancelOrder = (list_id: Id = 0, type: Id = 1) =>
  apiPost('/release/cancel_order', { list_id, type })

/** Whether a name and an identity card number belong together. */
export const sfCheck = (name = '', id_card_num = '') => apiPost('/tool/sf_check', { name, id_card_num })

/** Goes back, or to Home from a page that was opened alone. */
export const backOrHome = (pages = 1) =>
  openPages().length > 1 ? goBack(pages) : switchTab('/pages/index/index')

/** Leaves the page once its last word could be read. A user who has left before stays where they are. */
export function toastThenBack(pages = 1, text = '', duration = 3000) {
  const page = topPage()
  toast(text, duration)
  setTimeout(() => topPage() === page && backOrHome(pages), duration)
}

import { dialog } from '@/app/dialog'
import { apiPost } from '@/request/api'
import { attempt } from '@/runtime/attempt'
import { openPage } from '@/runtime/stack'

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

/** Whether a name and an identity card number belong together. */
export const sfCheck = (name = '', id_card_num = '') => apiPost('/tool/sf_check', { name, id_card_num })

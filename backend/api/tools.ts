import type { ToolPaths } from '@contract/paths/tools'
import { Reply, type Answers } from '../answering'
import { refuse } from '../refusal'
import { appRules } from '../appRules'
import { text } from '../read'

const identityNumber = /^\d{6}(19|20)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i

const companyRefusals = {
  0: '请先完成企业认证',
  2: '企业认证正在审核中，请耐心等待',
  3: '企业认证未通过，请重新提交',
}

export const tools: Answers<ToolPaths> = {
  '/my/get_rule': () => appRules,

  '/my/locationInformation'(_body, { user, position }) {
    if (user && position) Object.assign(user, position)
    return null
  },

  '/tool/check_auth'(_body, { me }) {
    if (!me.mobile) refuse('立即前往个人中心绑定手机！')
    if (!me.isReal) refuse('请先完成实名认证')
    return null
  },

  '/tool/check_company_auth': (_body, { me }) =>
    me.company === 1 ? null : refuse(companyRefusals[me.company]),

  '/tool/sf_check'({ name, id_card_num }, { me }) {
    if (text(name).length < 2 || !identityNumber.test(text(id_card_num)))
      refuse('姓名与身份证号不一致，请核对后重试')
    me.isReal = 1
    return new Reply(200, null, '实名认证成功')
  },

  /** Addresses of this app name their page after the "#". */
  '/gyq/scan'({ urlLink }) {
    const [, path, query = ''] = /#(\/[\w/-]+)(?:\?(.*))?$/.exec(text(urlLink)) ?? []
    return path ? { path, query } : refuse('无法识别该二维码')
  },
}

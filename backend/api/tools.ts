import type { ToolPaths } from '@contract/paths/tools'
import type { Answers } from '../answering'
import { refuse } from '../refusal'
import { appRules } from '../appRules'
import { text } from '../read'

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

  /** The circle of a company takes both. */
  '/tool/check_company_auth'(_body, { me }) {
    if (!me.isReal) refuse('请先完成实名认证')
    return me.company === 1 ? null : refuse(companyRefusals[me.company])
  },

  /** Addresses of this app name their page after the "#". */
  '/gyq/scan'({ urlLink }) {
    const [, path, query = ''] = /#(\/[\w/-]+)(?:\?(.*))?$/.exec(text(urlLink)) ?? []
    return path ? { path, query } : refuse('无法识别该二维码')
  },
}

import type { ToolPaths } from '@contract/paths/tools'
import type { Answers } from '../answering'
import { checkCompany, checkPerson } from '../certificates/checks'
import { refuse } from '../refusal'
import { appRules } from '../appRules'
import { text } from '../read'

export const tools: Answers<ToolPaths> = {
  '/my/get_rule': () => appRules,

  /** Every request tells where the phone is. This one has nothing else to tell. */
  '/my/locationInformation': () => null,

  '/tool/check_auth'(_body, { me }) {
    checkPerson(me)
    return null
  },

  '/tool/check_company_auth'(_body, { me }) {
    checkCompany(me)
    return null
  },

  /** Addresses of this app name their page after the "#". */
  '/gyq/scan'({ urlLink }) {
    const [, path, query = ''] = /#(\/[\w/-]+)(?:\?(.*))?$/.exec(text(urlLink)) ?? []
    return path ? { path, query } : refuse('无法识别该二维码')
  },
}

import type { User } from '../records'
import { refuse } from '../refusal'

/** Refuses who hasn't told the platform who he is. */
export function checkPerson({ mobile, isReal }: User) {
  if (!mobile) refuse('立即前往个人中心绑定手机！')
  if (!isReal) refuse('请先完成实名认证')
}

const companyRefusals = {
  0: '请先完成企业认证',
  2: '企业认证正在审核中，请耐心等待',
  3: '企业认证未通过，请重新提交',
}

/** Refuses who can't act for a company: it takes both certificates. */
export function checkCompany({ isReal, company }: User) {
  if (!isReal) refuse('请先完成实名认证')
  if (company !== 1) refuse(companyRefusals[company])
}

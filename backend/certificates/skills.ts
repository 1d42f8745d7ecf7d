/*
 * Reads a skill certificate from a request body, refusing what doesn't fit, and finds a user's own
 * one by id. What is read gets state 2, which puts it among the filings that wait for review.
 */
import type { SkillCertificateBody } from '@contract'
import type { Call, Unchecked } from '../answering'
import { ownRecord } from '../ownRecord'
import { choice, day, filled, idList, text } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { uploadPath } from '../uploads'
import type { SkillCertificate } from './records'

const mostWorks = 10

export function readSkill(
  store: Store,
  body: Unchecked<SkillCertificateBody>,
): Omit<SkillCertificate, 'id' | 'userId'> {
  const number = text(body.credit_code)
  if (!/^\w{16,22}$/.test(number)) refuse('证书编号为16~22位字母或数字编码')
  // Unknown work types and those of another kind are dropped silently before counting. Ten that
  // remain pass, eleven are refused, and none at all is refused too.
  const workIds = idList(body.maintenance_categorys).filter((id) => store.workTypes.get(id)?.kind === 2)
  if (!workIds.length) refuse('请选择维修服务类型')
  if (workIds.length > mostWorks) refuse(`最多选${mostWorks}个`)
  return {
    picture: uploadPath(body.zh_img),
    name: filled(body.name, 100, '请填写正确的证书名称').trim(),
    grade: choice(body.grade, [1, 2, 3, 4, 5]),
    number,
    expiresOn: day(body.ex_date) || refuse('请选择证书有效期'),
    workIds,
    state: 2,
  }
}

export const ownSkill = ({ store, me }: Call, id: unknown) =>
  ownRecord(store.certificates, me, id, '证书不存在或已删除')

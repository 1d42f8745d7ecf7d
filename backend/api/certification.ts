/*
 * Turns the raw bodies of the certification calls into checked values and hands them, with the
 * order they concern, to the functions that keep certificates. Adding and editing share
 * readStatement and certify; they differ in how they reach the order, by the order's id when
 * adding and through the certificate when editing. The other calls find it with entryOf. A
 * statement is read in full before certify runs, so a refused field changes nothing.
 */
import { placeFields } from '@contract'
import type { CertificationPaths } from '@contract/paths/certification'
import { Reply, type Answers, type Call } from '../answering'
import { dateText, timeText } from '../wording'
import { certificateOf, certify, orderOfEntry, review, withdrawCertificate } from '../orders/certification'
import { number, text } from '../read'
import { orderOf } from '../orders/sides'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'

type Body = Partial<Record<keyof CertificationPaths['/my/add_entry_certification']['body'], unknown>>

/**
 * A day that its month lacks rolls over in Date and no longer matches: 2023-02-30 becomes March 2,
 * and 2 is not 30. Text that doesn't fit the pattern gives NaN, which equals nothing, so it is
 * refused too.
 */
function readDate(value: unknown) {
  const [, year, month, day] = /^(\d{4})-(\d{1,2})-(\d{1,2})$/.exec(text(value)) ?? []
  const date = new Date(Number(year), Number(month) - 1, Number(day))
  return date.getDate() === Number(day) ? dateText(date.getTime()) : refuse('请选择上岗时间')
}

function readStatement(body: Body) {
  const place = {
    name: text(body.position_name, 200),
    address: text(body.position, 500) || refuse('请选择工作地址'),
    latitude: number(body.lat),
    longitude: number(body.lng),
  }
  // Empty pieces are dropped before counting, so 'a,,b,' makes two pictures and an empty text
  // makes none.
  const pictures = text(body.img_url).split(',').filter(Boolean).map(uploadPath)
  if (!pictures.length || pictures.length > 3) refuse('请上传1至3张工作照片')
  const days = number(body.working_days)
  // Zero days pass, and the top is 99 * 365 = 36135. The integer test also stops NaN.
  if (!Number.isInteger(days) || days < 0 || days > 99 * 365) refuse('请选择工作天数')
  return { entryDate: readDate(body.entry_time), days, place, pictures }
}

const entryOf = ({ store, me }: Call, id: unknown) => orderOfEntry(store, me, number(id))

export const certification: Answers<CertificationPaths> = {
  '/my/add_entry_certification': ({ user_management_id, ...statement }, call) => {
    certify(call.store, call.me, entryOf(call, user_management_id), readStatement(statement))
    return new Reply(200, null, '提交成功')
  },
  '/my/edit_entry_certification': ({ id, ...statement }, call) => {
    // The certificate leads to its order, which is then looked up for the caller as in the other
    // calls.
    const certificate = call.store.entryCertificates.get(number(id)) ?? refuse('上岗认证不存在')
    const order = orderOf(call.store, call.me, certificate.orderId)
    certify(call.store, call.me, order, readStatement(statement))
    return new Reply(200, null, '提交成功')
  },
  '/my/get_entry_certification': ({ user_management_id }, call) => {
    const order = entryOf(call, user_management_id)
    const certificate = certificateOf(call.store, order) ?? refuse('尚未提交上岗认证')
    // Pictures are kept as paths and get the origin of this call here. The time of approval stays
    // an empty text until there was a review.
    return {
      id: certificate.id,
      ...placeFields(certificate.place),
      working_days: certificate.days,
      entry_time: certificate.entryDate,
      img_url: certificate.pictures.map((path) => call.origin + path),
      // That it was withdrawn stands with the order alone.
      entry_audit_status: certificate.state === 4 ? 0 : certificate.state,
      reasons: certificate.reason,
      create_time: timeText(certificate.at),
      approve_time: certificate.reviewedAt ? timeText(certificate.reviewedAt) : '',
    }
  },
  '/my/cancel_entry_certification': ({ user_management_id }, call) => {
    withdrawCertificate(call.store, call.me, entryOf(call, user_management_id))
    return null
  },
  '/my/examine_entry_certification': ({ id, status, reason }, call) => {
    // Only 1 approves; any other number goes to review as a rejection.
    const approved = number(status) === 1
    review(call.store, call.me, entryOf(call, id), approved, text(reason, 1500))
    return new Reply(200, null, approved ? '已确认上岗' : '已拒绝该上岗认证')
  },
}

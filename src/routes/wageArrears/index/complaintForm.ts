/*
 * Holds what is typed into a complaint, tells when it may be sent, and turns it into the request
 * body. A form starts from `emptyForm`, `isFull` tests it and `toBody` maps it, both reading only
 * the debtor of the chosen `type`. `toBody` checks nothing itself: call it once `isFull` has
 * accepted the form.
 */
import {
  placeFields,
  type ComplaintFile,
  type ComplaintForm,
  type ComplaintTarget,
  type WorkAddress,
} from '@contract'
import type { Upload } from '@/hooks/useUploads'
import { isPhoneNumber } from '@/tool'

export const longestName = 20

/** Whom a complaint can be against. */
export const targets = [
  { value: 1, text: '企业' },
  { value: 2, text: '包工头' },
] as const

/** What the form calls them. */
export const words = {
  1: { label: '企业名称', hint: '请输入企业名称', phoneHint: '请输入企业的联系方式' },
  2: { label: '姓名', hint: '请输入包工头姓名', phoneHint: '请输入包工头的联系方式' },
}

export const emptyForm = () => ({
  type: 1 as ComplaintTarget,
  /** What was typed about each stays there while the other is chosen, but isn't sent. */
  debtors: { 1: { name: '', phone: '' }, 2: { name: '', phone: '' } },
  project: '',
  place: undefined as WorkAddress | undefined,
  amount: '',
  start: '',
  end: '',
  wechat: '',
})
export type Form = ReturnType<typeof emptyForm>

/**
 * Needs at least one character and nothing outside the range: a Latin letter, a digit, a space or
 * a bracket is enough to refuse the name.
 */
export const isEnterpriseName = (name: string) => /^[\u4e00-\u9fa5]+$/.test(name)
/** It may be left out. */
export const isWechatId = (id: string) => !id || /^[a-z][\w-]{5,19}$/i.test(id)

/**
 * `rest` holds project, place, start and end, so a field added to the form is required too unless
 * it is taken out by name here. An amount of '' counts as 0 and 'abc' as NaN: neither passes `>
 * 0`.
 */
export function isFull({ type, debtors, wechat, amount, ...rest }: Form) {
  const { name, phone } = debtors[type]
  const isNamed = type === 1 ? isEnterpriseName(name) : !!name.trim()
  const isTold = Object.values(rest).every(Boolean) && Number(amount) > 0
  return isNamed && isPhoneNumber(phone) && isTold && isWechatId(wechat)
}

const toFile = ({ name, type, address = '' }: Upload): ComplaintFile => ({
  fileName: name,
  fileType: type,
  fileUrl: address,
})

export function toBody(
  form: Form,
  contact_number: string,
  pictures: string[],
  files: Upload[],
): ComplaintForm {
  // `place` is still undefined in a new form; the `!` below relies on `isFull` having seen it set.
  const { name, phone } = form.debtors[form.type]
  return {
    type: form.type,
    name,
    be_contact_number: phone,
    project_name: form.project,
    ...placeFields(form.place!),
    amount: form.amount,
    start_time: form.start,
    end_time: form.end,
    wx: form.wechat,
    contact_number,
    imgs: pictures.join(),
    pdf_json: files.map(toFile),
  }
}

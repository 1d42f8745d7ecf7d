import { placeFields, type CircleEditInfo, type CircleForm } from '@contract'
import type { Unchecked } from '../answering'
import { readPlace } from '../jobs/form'
import { inYuan, nothing, readYuan } from '../money'
import { filled, number } from '../read'
import { refuse } from '../refusal'
import { placeNames } from '../regions'
import { uploadPath } from '../uploads'
import { flag } from '../wording'
import type { Circle } from './records'

type Form = Unchecked<CircleForm>

/** The form sends the path that an upload is stored under, never its address. */
function readPicture(sent: unknown) {
  const path = uploadPath(sent)
  return path === sent ? path : refuse('图片不存在，请重新上传')
}

/** A circle as its form tells of it. Only a personal one can cost something. */
export function readCircle(form: Form, type: Circle['type']) {
  const picture = readPicture(form.imgs)
  const isPaid = type === 2 && number(form.is_fee) === 1
  return {
    type,
    title: filled(form.title, 30, '请填写圈子名称'),
    desc: filled(form.desc, 200, '请填写圈子简介'),
    picture,
    logo: form.circle_avatar ? uploadPath(form.circle_avatar) : picture,
    fee: isPaid ? readYuan(form.fee) : nothing,
    ...readPlace(form, '请选择圈子归属区域'),
  }
}

export const circleForm = ({ title, desc, type, picture, fee, place, regionId }: Circle): CircleEditInfo => ({
  title,
  desc,
  type,
  imgs: picture,
  is_fee: flag(fee > nothing),
  fee: fee > nothing ? String(inYuan(fee)) : '',
  ...placeFields(place),
  city: placeNames(regionId).city,
})

/** What an edit leaves out stays as it is, and the kind of a circle always does. */
export const readChanges = (form: Partial<Form>, circle: Circle) =>
  readCircle({ ...circleForm(circle), circle_avatar: circle.logo, ...form }, circle.type)

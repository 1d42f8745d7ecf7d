/*
 * Reads the unchecked body of a wage complaint into a record ready to store, or refuses with a
 * message for the worker. The single fields are read first, then come the checks on the finished
 * record, and the first failure ends the reading. The worker's identity is taken from the account,
 * not from the body.
 */
import { isMobile, type ComplaintFile, type ComplaintForm } from '@contract'
import type { Call, Unchecked } from '../answering'
import { readPlace } from '../jobs/form'
import { readYuan } from '../money'
import { choice, day, filled, list, record, text } from '../read'
import { refuse } from '../refusal'
import { hideUpload } from '../uploads'
import type { WrittenComplaint } from './records'

const mostPictures = 8

export function readComplaint({ store, me }: Call, body: Unchecked<ComplaintForm>): WrittenComplaint {
  const hide = (address: unknown) => hideUpload(store, me, text(address, 500))
  const readFile = (value: unknown): ComplaintFile => {
    const { fileName, fileType, fileUrl } = record(value)
    return { fileName: text(fileName, 200), fileType: text(fileType, 20), fileUrl: hide(fileUrl) }
  }
  // Pictures arrive as one text joined by commas; empty pieces are dropped, so "a,,b" gives two.
  const complaint = {
    userId: me.id,
    // The form shows the number masked, and sends it so.
    person: me.realName || refuse('请先在个人信息里填写姓名'),
    mobile: me.mobile,
    wechat: text(body.wx, 20),
    target: choice(body.type, [1, 2]),
    name: filled(body.name, 50, '请填写投诉对象').trim(),
    targetMobile: text(body.be_contact_number),
    project: filled(body.project_name, 20, '请输入项目名称').trim(),
    place: readPlace(body, '请选择工程地址').place,
    amount: readYuan(body.amount),
    from: day(body.start_time) || refuse('请选择欠薪时间'),
    until: day(body.end_time) || refuse('请选择欠薪时间'),
    pictures: list(text(body.imgs).split(',').filter(Boolean), hide, mostPictures),
    files: list(body.pdf_json, readFile),
  }
  if (!isMobile(complaint.targetMobile)) refuse('请输入正确的电话号')
  // Dates written like "2025-06-09" sort as text in the order of time. The same day twice is
  // accepted.
  if (complaint.until < complaint.from) refuse('结束时间不能早于开始时间')
  // One picture or one file is enough.
  if (!complaint.pictures.length && !complaint.files.length) refuse('请上传证据材料')
  return complaint
}

/*
 * Reads an edit of the profile, in which any selection of fields may come, into changes for the
 * user and changes for his resume. Two tables map each field name to a reader that checks the
 * value and names the stored field. Nothing is stored here: the caller gets both sets of changes
 * once every field has been read.
 */
import { isEmail } from '@contract'
import type { ProfileEdit } from '@contract/paths/profile'
import type { Unchecked } from '../answering'
import { choice, day, number, text } from '../read'
import type { Resume } from './records'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { uploadPath } from '../uploads'

/**
 * An empty value clears the picture and never reaches uploadPath.
 */
const face = (value: unknown) => (value ? uploadPath(value) : '')

function email(value: unknown) {
  const given = text(value)
  return !given || isEmail(given) ? given : refuse('请输入正确的邮箱号')
}

function wechat(value: unknown) {
  // Empty is allowed and clears the entry; otherwise 6 to 20 letters, digits, underscores or
  // hyphens.
  const given = text(value)
  return !given || /^[\w-]{6,20}$/.test(given) ? given : refuse('请输入正确的微信号')
}

/** What each field changes. */
const ofUser: { [Field in keyof ProfileEdit]?: (value: unknown) => Partial<User> } = {
  avatar: (value) => ({ avatar: face(value) }),
  circle_avatar: (value) => ({ circleAvatar: face(value) }),
  mini_avatar: (value) => ({ miniAvatar: face(value) }),
  real_name: (value) => ({ realName: text(value).trim() || refuse('请输入您的姓名') }),
  sex: (value) => ({ sex: choice(value, [0, 1, 2]) }),
  wx: (value) => ({ wechat: wechat(value) }),
  email: (value) => ({ email: email(value) }),
  ethnic: (value) => ({ ethnic: text(value, 20) }),
  birthday: (value) => ({ birthday: day(value) }),
}
const ofResume: { [Field in keyof ProfileEdit]?: (value: unknown, store: Store) => Partial<Resume> } = {
  join_web_time: (value) => ({ startedOn: day(value) }),
  // An unknown work type, or one whose kind isn't 1, becomes 0 and isn't refused.
  work_id: (value, store) => ({ workId: store.workTypes.get(number(value))?.kind === 1 ? number(value) : 0 }),
  strengths: (value) => ({ strengths: text(value, 1500) }),
  job_status: (value) => ({ jobStatus: choice(value, [1, 2, 3, 4]) }),
}

/** Reads the fields that came, all of them before any is changed. */
export function readProfile(store: Store, body: Unchecked<ProfileEdit>) {
  const user: Partial<User> = {}
  const resume: Partial<Resume> = {}
  for (const field of Object.keys(body) as (keyof ProfileEdit)[]) {
    // Fields in neither table are passed over. Checking own keys keeps a name such as toString
    // from finding an inherited function.
    if (Object.hasOwn(ofUser, field)) Object.assign(user, ofUser[field]!(body[field]))
    if (Object.hasOwn(ofResume, field)) Object.assign(resume, ofResume[field]!(body[field], store))
  }
  return { user, resume }
}

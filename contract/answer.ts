/** The one envelope of every answer. `msg` is the text for the user when `code` is not the path's success code. */
export interface ApiAnswer<Data = unknown> {
  code: number
  msg: string
  data: Data
}

/** What a path takes and what it answers on success. */
export interface Path<Body, Data> {
  body: Body
  data: Data
}

/** An id as it travels: a page's query holds texts, a record holds numbers. */
export type Id = number | string

/** A flag of a record. */
export type Flag = 0 | 1

const successIsOne = new Set([
  '/user/login',
  '/token/check',
  '/home/search',
  '/home/update_sub_user',
  '/user/userinfo_edit',
  '/user/add_job',
  '/user/resetpwd',
  '/user/changingTheRoleState',
  '/user/changingUnemployedState',
  '/zp/get_list',
  '/zp/get_oneself_list',
  '/my/my_release_list',
  '/gyq/my_release_list',
  '/gyq/get_gyq_zp_red_dot',
  '/gyq/comment_workers',
  '/tool/join_collection',
  '/tool/delete_collection',
])

/** Most paths succeed with 200, a fixed few with 1. */
export const successCode = (path: string) => (successIsOne.has(path) ? 1 : 200)

const successIsEither = new Set([
  '/zp/get_list_v2',
  '/gyq/release_workers',
  '/gyq/to_user_dev_list',
  '/gyq/up_workers',
  '/gyq/delete_comment',
  '/gyq/join_personal_gyq',
])

export const isSuccess = (path: string, code: number) =>
  code === successCode(path) ||
  (code === 1 && successIsEither.has(path)) ||
  (code !== 0 && path === '/gyq/personal_gyq_detail')

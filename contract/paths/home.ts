import type { Id, Path } from '../answer'
import type { HomeMenuItem, MyToolEntry, SignInDay } from '../home'
import type { WorkState } from '../seekers'

/** The tabs Home and My. */
export interface HomePaths {
  '/tool/get_wxapp_menu': Path<{ version: string }, HomeMenuItem[]>
  '/tool/get_my_wxapp_menu': Path<{ role_status: Id; version: string }, MyToolEntry[]>
  /** The one path that is read with GET. */
  '/tool/hot_search': Path<object, string[]>

  '/user/popover_qian_dao_list': Path<object, { list: SignInDay[] }>
  /** Refused a second time on one day. */
  '/user/qian_dao': Path<object, null>
  /** The welcome points of a new account, once. */
  '/my/newUsersGetPoints': Path<object, null>

  /** 1 looks for work, 2 works. */
  '/user/changingUnemployedState': Path<{ unemployed_status: WorkState }, null>
  '/user/changingTheRoleState': Path<{ role_status: 1 | 2 }, null>
}

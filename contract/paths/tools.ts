import type { Path } from '../answer'
import type { AppRules } from '../points'

/** What the app asks for beside its pages, and the checks that several of them share. */
export interface ToolPaths {
  /** A part that is missing leaves the app's stored one as it is. */
  '/my/get_rule': Path<object, Partial<AppRules>>
  /** Takes the position from the request's headers. */
  '/my/locationInformation': Path<object, null>

  /** Whether the user has proved who they are. */
  '/tool/check_auth': Path<object, null>
  '/tool/check_company_auth': Path<object, null>

  /** The page that a scanned web address stands for. */
  '/gyq/scan': Path<{ urlLink: string }, { path: string; query: string }>
}

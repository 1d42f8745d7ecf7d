import type { Flag, Id, Path } from '../answer'
import type { EquityCheck, ListType, MarketType } from '../contact'
import type { FavouriteKind, FavouriteRows } from '../favourites'
import type { GeocodeResult } from '../places'
import type { PublicProfile } from '../profile'
import type { ReportRecordItem } from '../reports'
import type { PublicResume } from '../resume'
import type { JobTag, WorkTypeNode } from '../work'

interface Item {
  list_id: Id
  list_type: ListType
}

/** Reaching people, and what the pages around it share. */
export interface ContactPaths {
  /** Charges a bought right or points once per owner. `list_user_id` is 0 for machines and services. */
  '/tool/get_mobile': Path<
    Item & {
      list_user_id: Id
      /** The repair that the call is about, whichever side calls. Ours: a backend may leave it unread. */
      order_people_id?: Id
    },
    { mobile: string }
  >
  /** 210 the price must be confirmed, then again with `is_pay`; 220 too few points. */
  '/tool/get_chat': Path<{ list_id: Id; list_type: number; is_pay?: 1 }, null>
  '/tool/get_same_role_chat': Path<
    { to_user_id: Id; list_id: Id; business_type: string; is_pay?: 1 },
    { room_id: number }
  >
  '/market_con/check_permission_usage': Path<{ market_type: MarketType }, EquityCheck>
  /** 1 once, after a bought right took effect. */
  '/market_con/check_tip': Path<object, { is_remind: Flag }>

  '/user/get_userinfo_byid': Path<{ id: Id }, PublicProfile>
  '/user/jianli_info': Path<{ userId: Id }, PublicResume>

  '/tool/join_collection': Path<Item, null>
  '/tool/delete_collection': Path<Item, null>
  /** Rows of the kind that was asked for. */
  '/my/my_collection': Path<{ type: FavouriteKind; page: number }, FavouriteRows[FavouriteKind][]>

  /** `type`: 1 work types, 2 equipment, 3 maintenance. `work_id` 0 gives the whole tree. */
  '/tool/get_work_list': Path<{ work_id?: Id; type: 1 | 2 | 3 }, WorkTypeNode[]>
  '/tool/get_tag': Path<{ group: string }, JobTag[]>

  /** `type` (or `mode_type`): 1 posting, 2 job-seeker post, 4 circle. */
  '/tool/report': Path<
    { list_id: Id; desc: string; type?: Id; mode_type?: Id; people?: string; whys?: string; imgs?: string[] },
    null
  >
  '/tool/report_people': Path<{ people: string; whys: string; desc: string; imgs: string[] }, null>
  '/my/report_list': Path<{ page: number }, ReportRecordItem[]>

  '/address/geocoder': Path<{ lat?: Id; lng?: Id }, GeocodeResult>
  /** An address that opens the app on a page. `params`: the page's query, or its JSON text. */
  '/user/generate_wx_url': Path<
    { path: string; params: object | string; url_type?: 'url_Link' | 'url_scheme' },
    { url: string }
  >
}

import type { Id, Path } from '../answer'
import type { LinkedCircle } from '../circles'
import type {
  BusinessConfigEntry,
  BusinessOpportunityDetail,
  BusinessOpportunityEcho,
  BusinessOpportunityItem,
  BusinessOpportunitySave,
  BusinessTypeMenuEntry,
  MyReleasedOpportunity,
  MyUnlockedOpportunity,
  OpportunityVisitorPage,
  QualificationNode,
} from '../opportunities'
import type { BuiltOrder, BuiltOrderFee, PayAnswer } from '../payment'

/** Whatever is empty, or 0, asks for all. */
export interface BusinessListQuery {
  page: number
  city_id: Id
  keyword: string
  /** 1 the best first, 2 the nearest. */
  order: Id
  /** A range of budgets. */
  pre_selection_id: Id
  bo_id: Id
  project_type_id: Id
}

export interface OpportunityPaths {
  '/bus_oppor/list': Path<BusinessListQuery, BusinessOpportunityItem[]>
  /** `type`: 1 what is looked for, 2 what is built, 3 ranges of budgets. */
  '/bus_oppor/config': Path<{ type: 1 | 2 | 3 }, BusinessConfigEntry[]>
  '/bus_oppor/get_index_bo': Path<object, BusinessTypeMenuEntry[]>
  /** `gyq_id`: the circle that it is read in; empty outside of one. */
  '/bus_oppor/detail': Path<{ id: Id; gyq_id: Id }, BusinessOpportunityDetail>
  /** What is like the one with this `id`. */
  '/bus_oppor/recom_list': Path<
    { page: number; project_type_id: Id; bo_id: Id; id: Id },
    BusinessOpportunityItem[]
  >

  /** Opens the contact to the user, who pays nothing for it. */
  '/tool/get_bus_oppor_mobile': Path<{ list_id: Id }, null>
  /** Whoever has paid gets the paid order. `type` goes along with its payment. */
  '/order/business_opportunity_build_order': Path<{ list_id: Id }, BuiltOrder & { type: number }>

  /** 220 while the publisher has no deposit. */
  '/bus_oppor/add': Path<BusinessOpportunitySave, { deposit_amount: number } | null>
  '/bus_oppor/edit': Path<BusinessOpportunitySave, { deposit_amount: number } | null>
  '/bus_oppor/edit_echo': Path<{ id: Id }, BusinessOpportunityEcho>
  /** `type`: 1 of companies, 2 of people. */
  '/bus_oppor/qualification_config': Path<{ type: 1 | 2 }, QualificationNode[]>
  '/order/bus_oppor_deposit_build_order': Path<object, BuiltOrder>
  '/bus_oppor/get_pay_info': Path<{ order_id: Id }, BuiltOrderFee>
  /** `pay_type`: 1 through WeChat, which answers what the phone's payment needs, 3 from the balance. */
  '/order/bus_oppor_deposit_recharge': Path<{ order_id: Id; pay_type: Id }, PayAnswer>

  /** `type`: 0 all, 1 with a fee, 2 expired, 3 free. */
  '/bus_oppor/my_release': Path<{ page: number; type: Id }, MyReleasedOpportunity[]>
  /** `type`: 0 all, 1 asked for the contact, 2 paid. */
  '/bus_oppor/my_unlock': Path<{ page: number; type: Id }, MyUnlockedOpportunity[]>
  /** 1 opens it, 2 closes it. */
  '/bus_oppor/edit_release_type': Path<{ id: Id; is_release: 1 | 2 }, null>
  /** `id`: several joined by ",". */
  '/bus_oppor/delete': Path<{ id: Id }, null>
  /** Takes records off the user's list. He keeps what he has paid for. */
  '/bus_oppor/delete_my_unlock': Path<{ id: Id }, null>
  /** `type`: 1 who has read it, 2 who has paid. */
  '/bus_oppor/bus_oppor_user_list': Path<{ id: Id; type: Id; page: number }, OpportunityVisitorPage>

  /** The circles that the user is in: those of companies and personal ones. */
  '/gyq/all_gyq_list': Path<object, { qy: LinkedCircle[]; gr: LinkedCircle[] }>
  /** `gyq_ids`: joined by ",". */
  '/tool/share_to_gyq': Path<{ share_type: 'busOppor'; list_id: Id; gyq_ids: string }, null>
}

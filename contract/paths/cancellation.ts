import type { Id, Path } from '../answer'
import type { CancelConfig, CancellationDetail, CancellationSteps } from '../cancellation'

type Cancellation = { cancel_id: Id }

/** What an applicant says. `imgs`: the stored paths of pictures. */
export interface CancelApplication {
  order_people_id: Id
  cancel_reason_id: Id
  content: string
  imgs: string[]
}

/** Cancelling a taken job: the other side reviews it, then the platform. */
export interface CancellationPaths {
  '/order/get_cancel_config_info': Path<{ order_people_id: Id }, CancelConfig>
  /** Refused to a boss who owes the service fee: his application starts with its payment. */
  '/order/add_cancel_info': Path<CancelApplication, null>
  '/order/cancellation_details': Path<Cancellation, CancellationDetail>
  '/order/cancellation_step_details': Path<Cancellation, CancellationSteps>
  /** `status`: 1 agrees, 2 refuses with a reason and pictures. */
  '/order/examine_and_approve': Path<
    Cancellation & { status: 1 | 2; opinion?: string; imgs?: string[] },
    null
  >
  /** Withdraws the application: the order goes on. */
  '/order/cancel_cancel_order': Path<Cancellation, null>
}

import type { Id, Path } from '../answer'
import type { BusinessOpportunityDetail } from '../opportunities'

export interface OpportunityPaths {
  /** `gyq_id`: the circle that it is read in; empty outside of one. */
  '/bus_oppor/detail': Path<{ id: Id; gyq_id: Id }, BusinessOpportunityDetail>
}

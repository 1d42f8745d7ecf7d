import type { BusinessOpportunityItem } from '@contract'
import { ownerOf, poster } from '../people'
import type { Opportunity } from './records'
import { region } from '../regions'
import type { Store } from '../store'

export function opportunityRow(store: Store, opportunity: Opportunity): BusinessOpportunityItem {
  const { avatar, real_name, is_online } = poster(store, ownerOf(store, opportunity))
  return {
    z_id: opportunity.id,
    title: opportunity.title,
    pre_selection_name: opportunity.budget,
    bo_name: opportunity.kind,
    project_type_name: opportunity.project,
    city_name: region(opportunity.cityId)?.cityName ?? '全国',
    content: opportunity.content,
    users: { avatar, real_name },
    is_online,
    company_name: store.companies.get(opportunity.userId)?.name ?? '',
  }
}

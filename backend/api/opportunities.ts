import type { OpportunityPaths } from '@contract/paths/opportunities'
import { type Answers } from '../answering'
import { refuse } from '../refusal'
import { number } from '../read'
import { region } from '../regions'
import { stillThere } from '../users'

export const opportunities: Answers<OpportunityPaths> = {
  '/bus_oppor/detail': ({ id }, { store }) => {
    const opportunity = stillThere(store, store.opportunities.get(number(id))) ?? refuse('该商机已被删除')
    return {
      id: opportunity.id,
      user_id: opportunity.userId,
      title: opportunity.title,
      pre_selection_name: opportunity.budget,
      city: region(opportunity.cityId)?.cityName ?? '全国',
      validity_period: `${new Date(opportunity.until).toLocaleDateString('sv')}截止`,
      content: opportunity.content,
      work_content: opportunity.workContent,
      is_fee: opportunity.isFee,
    }
  },
}

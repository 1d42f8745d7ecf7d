import type { BusinessOpportunityDetail } from '@contract'

/** How lately the publisher was seen. */
export const seenText = ({ users, release_time }: BusinessOpportunityDetail) =>
  users.is_online_view || `${release_time}在线`

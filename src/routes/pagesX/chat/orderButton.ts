import type { ButtonState, OrderPeopleState, TotalOrderStatus } from '@contract'

/** How the order stands that the two are busy with. Once it was agreed to, only its page tells whether it goes on. */
export interface CurrentOrder {
  status: OrderPeopleState['status']
  page?: TotalOrderStatus
}

export const cameToNothing = ({ status, page }: CurrentOrder) => page === 2 || [2, 4, 5].includes(status)

/** How far the order button is. A backend may only keep what the apps have said of it: the order itself knows better. */
export function orderButton(
  kept: ButtonState,
  order: CurrentOrder | undefined,
  isLate: boolean,
): ButtonState {
  const { status, page } = order ?? {}
  if (page === 3) return 3
  if (status === 5 || isLate) return kept && 1
  if (status === 0 || page === 1) return 2
  if (page === 2) return 1
  return kept === 2 && order && cameToNothing(order) ? 1 : kept
}

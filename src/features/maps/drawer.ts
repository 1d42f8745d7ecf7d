/** Heights in px that the drawer over a map rests at, besides the highest one. */
export const lowest = 120
export const half = 450

interface Pull {
  /** The drawer's height when the finger came down, and when it left. */
  from: number
  to: number
  /** How long that took, in ms. */
  time: number
}

/** Where the drawer comes to rest: a quick pull takes it one step on, a slow one to the nearest. */
export function restAfter({ from, to, time }: Pull, highest: number) {
  const rests = [lowest, half, highest]
  const isFlick = time < 300 && Math.abs(to - from) > 100
  if (isFlick && to > from) return rests.find((rest) => rest > from) ?? highest
  if (isFlick) return rests.findLast((rest) => rest < from) ?? lowest
  return rests.reduce((best, rest) => (Math.abs(rest - to) < Math.abs(best - to) ? rest : best))
}

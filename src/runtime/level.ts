let level = 0

/** The z-index of what comes now: it lies over everything that came before. */
export const nextLevel = () => ++level

/** Not every browser can tell when it is idle. */
export const whenIdle = window.requestIdleCallback ?? ((step: () => void) => setTimeout(step, 200))

const ANSWER_TIME = 1000

/** Runs a step that can wait: after the page is drawn and had time to get what it asked for. */
export const whenSettled = (step: () => void) => whenIdle(() => setTimeout(step, ANSWER_TIME))

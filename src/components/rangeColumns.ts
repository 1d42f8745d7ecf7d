import { computed, reactive, shallowRef } from 'vue'

/** One unit of a range that is picked on two wheels. */
export interface RangeUnit<Code extends number = number> {
  value: Code
  /** Names the unit on its chip. */
  text: string
  /** Stands behind the picked range. */
  suffix: string
  /** From one row of the wheels to the next. */
  step: number
  /** Stands behind each value on the wheels. */
  label?: string
  /** What one on the wheels counts for in what is sent. */
  worth?: number
}

/** The ends of "5000-8000" as the wheels show them; nothing for a range that was never filled in. */
export function readRange(range = '', { worth = 1 }: Pick<RangeUnit, 'worth'> = {}) {
  const [low = 0, high = 0] = String(range)
    .split('-')
    .map((end) => Number(end) / worth)
  if (high) return [low, high] satisfies Range
}

const rows = 99

export type Range = [low: number, high: number]

/**
 * The two wheels of a range: `step` to 99 steps each, standing as near to `start` as they can. With a `lead` of 1 the high one stays a step ahead. Once the low
 * one is turned to a row below that of the high one, the high one begins with the low value; it keeps its row, not its
 * value. The first low value undoes that.
 */
export function rangeColumns(step = 1, unit = '', lead: 0 | 1 = 0, start?: Range) {
  const first = step * (1 + lead)
  const onWheel = (value: number, least: number) =>
    Math.min(Math.max(Math.round(value / step) * step, least), rows * step)
  const [low, high] = start ?? [first, 2 * step]
  const range = shallowRef({ low: onWheel(low, step), high: onWheel(high, first), from: first })
  const lastFrom = (from: number) => (rows + (from === first ? lead : 2 * lead)) * step

  const column = (from: number, last: number) =>
    Array.from({ length: (last - from) / step + 1 }, (_, row) => {
      const value = from + row * step
      return { text: value + unit, value }
    })

  return reactive({
    columns: computed(() => {
      const { from } = range.value
      return [column(step, rows * step), column(from, lastFrom(from))]
    }),
    picked: computed({
      get: (): Range => [range.value.low, range.value.high],
      set([low, high]: Range) {
        const highOffset = high - range.value.from
        const from = low - step > highOffset ? low + lead * step : low === step ? first : range.value.from
        range.value = { low, high: Math.min(from + highOffset, lastFrom(from)), from }
      },
    }),
  })
}

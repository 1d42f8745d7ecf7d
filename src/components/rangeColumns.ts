import { computed, reactive, shallowRef } from 'vue'

const rows = 99

type Range = [low: number, high: number]

/**
 * The two wheels of a range: `step` to 99 steps each. Once the low one is turned to a row below that of the high
 * one, the high one begins with the low value; it keeps its row, not its value. The first low value undoes that.
 */
export function rangeColumns(step = 1, unit = '') {
  const range = shallowRef({ low: step, high: 2 * step, from: step })

  const column = (from: number) =>
    Array.from({ length: rows + 1 - from / step }, (_, row) => {
      const value = from + row * step
      return { text: value + unit, value }
    })

  return reactive({
    columns: computed(() => [column(step), column(range.value.from)]),
    picked: computed({
      get: (): Range => [range.value.low, range.value.high],
      set([low, high]: Range) {
        const highOffset = high - range.value.from
        const from = low - step > highOffset ? low : low === step ? step : range.value.from
        range.value = { low, high: Math.min(from + highOffset, rows * step), from }
      },
    }),
  })
}

import type { Id } from '@contract'

export type Range = [low: number, high: number]

/** Two handles on a line. From end to end they filter nothing. */
export interface Slider {
  /** Under which its range is kept. */
  pair: 'priceValue' | 'priceValueMonth' | 'priceValueDay'
  min: number
  max: number
  step?: number
  /** Follows the range: "岁". */
  unit: string
  /** Says what both handles at the upper end stand for: "15K以上". */
  above?: string
  /** What 1 on the line counts in the values of the options. */
  scale?: number
  /** Keeps the handles apart, but for the upper end. */
  apart?: boolean
  /** Stands between the ends in the answer, which then always names both. */
  joint?: string
  /** Only what its options stand for is part of the answer. */
  optionsOnly?: boolean
}

/** Filtered by one of some options, by a slider, or by a slider with options that set it. */
export interface ScreeningField {
  /** The answer's key. */
  filed: string
  childs: ScreeningOption[]
  slider?: Slider
  /** A second tap on the chosen option leaves none. */
  optional?: boolean
}

/** Some options are a field of their own once they are chosen: the units of a wage. */
export type ScreeningOption = {
  name: string
  /** 0 filters nothing. With a slider "3000-5000", or "15000" for that much and more. */
  value: Id
  /** Chosen. */
  is_show: boolean
} & (ScreeningField | { childs?: undefined })

export type ScreeningGroup = ScreeningField & { name: string }

/** What a screening page shows. A range that is missing goes from end to end. */
export interface Screening extends Partial<Record<Slider['pair'], Range>> {
  list: ScreeningGroup[]
}

export interface ScreeningAnswer extends Screening {
  /** What was chosen, as the lists of the backend take it. */
  selectionList: Record<string, Id>
  /** Something is filtered. */
  is_show: boolean
}

/** Options by their names. `chosen` is the name of the one that is chosen at first. */
export const options = (values: Record<string, Id>, chosen?: string) =>
  Object.entries(values).map(([name, value]) => ({ name, value, is_show: name === chosen }))

const isSame = (one: Range, other: Range) => one[0] === other[0] && one[1] === other[1]

const isWhole = ({ min, max }: Slider, range: Range) => isSame(range, [min, max])

export const rangeIn = (screening: Screening, { pair, min, max }: Slider) => screening[pair] ?? [min, max]

/** The range that an option sets. */
function rangeOf(value: Id, { min, max, scale = 1 }: Slider): Range {
  if (!value) return [min, max]
  const [low = min, high = low] = String(value)
    .split('-')
    .map((end) => Number(end) / scale)
  return [low, high]
}

export const chosenOf = ({ childs }: ScreeningField) => childs.find(({ is_show }) => is_show)

function mark({ childs }: ScreeningField, chosen?: ScreeningOption) {
  for (const option of childs) option.is_show = option === chosen
}

export function choose(screening: Screening, field: ScreeningField, option: ScreeningOption) {
  const isTakenBack = field.optional && option.is_show
  mark(field, isTakenBack ? undefined : option)
  if (field.slider) screening[field.slider.pair] = rangeOf(isTakenBack ? 0 : option.value, field.slider)
}

/** A slider was moved. The option that stands for its range, if there is one, becomes the chosen one. */
export function slide(screening: Screening, field: ScreeningField, slider: Slider, [low, high]: Range) {
  const range: Range = [low, slider.apart && low === high ? Math.min(low + 1, slider.max) : high]
  screening[slider.pair] = range
  mark(
    field,
    field.childs.find(({ value }) => value && isSame(rangeOf(value, slider), range)),
  )
}

export function reset(screening: Screening) {
  const clear = (field: ScreeningField) => {
    mark(field)
    if (field.slider) delete screening[field.slider.pair]
    for (const option of field.childs) if (option.childs) clear(option)
  }
  screening.list.forEach(clear)
}

export function caption(slider: Slider, range: Range) {
  if (isWhole(slider, range)) return '不限'
  if (slider.above && range[0] === slider.max) return slider.above
  return range.join(' - ') + slider.unit
}

function rangeAnswer(slider: Slider, range: Range) {
  if (slider.joint) return range.join(slider.joint)
  if (isWhole(slider, range)) return ''
  return slider.above && range[0] === slider.max ? String(slider.max) : range.join('-')
}

export function answerOf(screening: Screening): ScreeningAnswer {
  const selectionList: ScreeningAnswer['selectionList'] = {}
  let is_show = false
  function read(field: ScreeningField) {
    const { filed, slider } = field
    const chosen = chosenOf(field)
    if (slider && !slider.optionsOnly) {
      const range = rangeIn(screening, slider)
      selectionList[filed] = rangeAnswer(slider, range)
      is_show ||= !isWhole(slider, range)
    } else {
      selectionList[filed] = chosen?.value ?? ''
      if (chosen?.childs) read(chosen)
      else is_show ||= !!chosen?.value
    }
  }
  screening.list.forEach(read)
  return { ...screening, selectionList, is_show }
}

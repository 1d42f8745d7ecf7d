import type { Sex } from './seekers'

export const sexTexts: Record<Sex, string> = { 0: '', 1: '男', 2: '女' }

/** Who somebody is, with his sex in words. */
export interface PersonInWords {
  avatar: string
  real_name: string
  sex: string
  age: number
  join_web_years: number
}

interface Named {
  real_name?: string
  nickname?: string
}

/** What others read for somebody's name. */
export const personName = ({ real_name, nickname }: Named) => real_name || nickname || ''

interface Described {
  sex?: Sex
  /** 0 while it isn't known. */
  age?: number | string
  ethnic?: string
}

/** "男", "38岁", "汉族", as far as they are known. */
export const personFacts = ({ sex = 0, age, ethnic }: Described) =>
  [sexTexts[sex], Number(age) > 0 && `${age}岁`, ethnic].filter((fact) => !!fact) as string[]

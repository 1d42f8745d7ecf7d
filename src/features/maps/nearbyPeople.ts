/*
 * Holds the query that a search for people nearby begins with, and the menus that change its
 * fields.
 */
import type { NearbyQuery } from '@contract'
import type { FilterMenu } from '@/components/FilterMenus.vue'

/**
 * Each value here that isn't '' has to be an option's id: '2' is 距离最近.
 */
export const everybody: NearbyQuery = {
  sorting: '2',
  sex: '',
  role: '',
  levelScoring: '',
  keyword: '',
  range: '',
}

/**
 * `options` maps the text shown to the id sent, in the order written.
 */
const menu = (
  key: keyof NearbyQuery,
  name: string,
  options: Record<string, string>,
): FilterMenu<NearbyQuery> => ({
  key,
  name,
  options: Object.entries(options).map(([text, id]) => ({ id, text })),
})

export const peopleFilters = [
  menu('sorting', '距离最近', { 距离最近: '2', 默认排序: '1' }),
  menu('sex', '性别', { 全部: '', 男: '1', 女: '2' }),
  menu('role', '角色', { 全部: '', BOSS: '1', 牛人: '2' }),
  menu('levelScoring', '综合评分', { 从低到高: '1', 从高到低: '2' }),
]

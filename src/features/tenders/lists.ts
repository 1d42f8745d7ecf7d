import type { EnterpriseItem, FilterOption, Id, TenderItem } from '@contract'
import type { EnterpriseQuery, InformationQuery } from '@contract/paths/tenders'
import { askList } from '@/request/ask'

/** What a list can be filtered by, besides the city. */
interface Chosen {
  business_type: Id
  info_type: Id
  enterprise_role: Id
  sort: Id
  /** As `toSpan` writes it. */
  time: string
}

export type Query = { city_id: Id } & Partial<Chosen>

export interface Filter {
  key: keyof Chosen
  /** Shows while nothing is filtered. */
  name: string
  options?: FilterOption[]
  /** Asks the backend for the options. Those of the time it gives to all lists alike. */
  load?: () => Promise<FilterOption[] | undefined>
}

export interface ListTab<Row> {
  text: string
  filters: Filter[]
  load: (query: InformationQuery & Partial<Omit<Chosen, 'time'>>) => Promise<Row[] | undefined>
}

/** In what the lists of tenders, projects and enterprises differ. */
export interface ListSettings<Row> {
  placeholder: string
  /** One tab alone needs no strip. */
  tabs: ListTab<Row>[]
  /** Both ends of a time are needed for dates of one's own, or only for the buttons to look active. */
  bothEnds?: 'needed' | 'shown'
  /** A filter stands out once something was chosen, be it all, which the bar then calls by the filter's own name. */
  marksAll?: boolean
}

const options = (...names: string[]) => names.map((name, id) => ({ id, name }))

/** 0 general information, 1 calls for tenders, 2 awards. */
export const tenders = (type: number): ListSettings<TenderItem> => ({
  placeholder: '搜索关键词/企业',
  bothEnds: 'needed',
  tabs: [
    {
      text: '',
      filters: [
        { key: 'business_type', name: '业务类型', load: () => askList('/bidding_snail/get_business_type') },
        {
          key: 'info_type',
          name: '信息类型',
          load: () => askList('/bidding_snail/get_info_type', { type }),
        },
        { key: 'time', name: '最新发布' },
      ],
      load: (query) => askList('/bidding_snail/list', { business_type: '', info_type: '', ...query, type }),
    },
  ],
})

export const projects: ListSettings<TenderItem> = {
  placeholder: '搜索关键词/项目名称',
  bothEnds: 'needed',
  tabs: [
    {
      text: '',
      filters: [{ key: 'time', name: '最新发布' }],
      load: (query) => askList('/bidding_snail/projectList', query),
    },
  ],
}

/** Those who are something in projects, by what they do as such. */
const ofRole = (
  enterprise_role: number,
  text: string,
  deed: string,
  more: Pick<EnterpriseQuery, 'company_type'> = {},
): ListTab<EnterpriseItem> => ({
  text,
  filters: [
    { key: 'time', name: `${deed}时间` },
    {
      key: 'sort',
      name: '智能排序',
      options: options('智能排序', `${deed}次数从高到低`, `${deed}次数从低到高`),
    },
  ],
  load: (query) => askList('/bidding_snail/company_list', { sort: 0, ...more, ...query, enterprise_role }),
})
/** The directory asks for those of every kind. */
const everyKind = { company_type: '' } as const

export const clients: ListSettings<EnterpriseItem> = {
  placeholder: '搜索甲方名称',
  marksAll: true,
  tabs: [ofRole(1, '业主单位', '招采')],
}
export const contractors: ListSettings<EnterpriseItem> = {
  placeholder: '搜索施工方名称',
  marksAll: true,
  bothEnds: 'shown',
  tabs: [ofRole(2, '中标单位', '中标')],
}
export const enterprises: ListSettings<EnterpriseItem> = {
  placeholder: '搜索企业名称',
  marksAll: true,
  tabs: [
    {
      text: '全部企业',
      filters: [
        {
          key: 'enterprise_role',
          name: '企业角色',
          options: options('全部角色', '业主单位', '中标单位', '代理机构'),
        },
      ],
      load: (query) =>
        askList('/bidding_snail/company_list', { sort: 0, enterprise_role: 0, ...everyKind, ...query }),
    },
    ofRole(1, '业主单位', '招采', everyKind),
    ofRole(2, '中标单位', '中标', everyKind),
    ofRole(3, '代理机构', '代理', everyKind),
  ],
}

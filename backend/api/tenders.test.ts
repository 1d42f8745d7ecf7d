// @vitest-environment node
import type { EnterpriseQuery, TenderQuery } from '@contract/paths/tenders'
import { beforeEach, expect, test } from 'vitest'
import { nothing, yuan } from '../money'
import { regions } from '../regions'
import { boss, startBackend, worker } from '../testing'

/**
 * Started anew for each test, since one of them pays and opens a record.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeEach(async () => {
  backend = await startBackend()
})

/**
 * Leaves every shared filter open, so that each search names only what it is about.
 */
const all = { page: 1, keyword: '', city_id: 0, start_time: '', end_time: '' }
const regionId = (name: string) => regions.find((each) => each.name === name)!.id

const findTenders = (query: Partial<TenderQuery>) =>
  backend.get('/bidding_snail/list', { ...all, business_type: '', info_type: '', type: 1, ...query })

test('tenders are found by place, party, kind and time, whose ends may be missing', async () => {
  const inProvince = await findTenders({ city_id: regionId('福建省') })
  expect(new Set(inProvince.map(({ city_name }) => city_name))).toEqual(new Set(['福建省']))
  // The place is sought by its number. Its rows show the name without the last character that the
  // region carries.
  const capital = await findTenders({ city_id: regionId('北京市') })
  expect(capital[0]!.city_name).toBe('北京')

  const [latest] = inProvince
  // The second line of a row's info names the party that the keyword is checked against.
  const owner = latest!.info_list![1]!.value
  const ofOwner = await findTenders({ keyword: String(owner) })
  expect(ofOwner.map(({ info_list }) => info_list![1]!.value)).toEqual(ofOwner.map(() => owner))

  const [none, second] = await backend.get('/bidding_snail/get_info_type', { type: 1 })
  expect(none!.name).toBe('全部')
  // The first kind must change nothing: its list equals the one without a kind.
  expect(await findTenders({ info_type: none!.id })).toEqual(await findTenders({}))
  const ofKind = await findTenders({ info_type: second!.id })
  expect(new Set(ofKind.map(({ info_type }) => info_type))).toEqual(new Set([second!.name]))

  // A day from the third page has newer tenders before it and older ones after it, so both
  // open-ended searches have something to leave out.
  const day = (await findTenders({ page: 3 }))[0]!.release_date
  const later = await findTenders({ start_time: day })
  const before = await findTenders({ end_time: day })
  // The list runs from new to old, so the first row shows that the last day itself is included.
  expect(before[0]!.release_date).toBe(day)
  expect(later.every(({ release_date }) => release_date >= day)).toBe(true)
  const ranges = await backend.get('/bidding_snail/get_time_rang', {})
  // Keeps the places 0, 5, 10 and so on. Two names left mean that the headings stand first and
  // sixth and that there are at most ten entries.
  expect(ranges.map(({ name }) => name).filter((_, place) => place % 5 === 0)).toEqual(['全部', '时间区间'])
})

test('one payment opens all notices of a record to who has paid, and leads there from his log', async () => {
  const { get, ask, store } = backend
  // A record with a price in a section other than the first, so that the log of opened records is
  // also asked for by section.
  const record = store.tenders.find(({ section, fee }) => section === 2 && fee === yuan(5))!
  const read = (user?: number) => get('/bidding_snail/detail_v2', { id: record.id }, user)
  // The notices are listed for everybody, even without a user. Only their texts are held back.
  const notices = (await read()).tab_list.flatMap(({ children }) => children)
  // Without a number the texts are asked for by nobody in particular.
  const texts = (user?: number) =>
    Promise.all(notices.map(({ id }) => get('/bidding_snail/detail', { id }, user)))
  expect(notices.length).toBeGreaterThan(2)
  // A closed notice answers with an empty text, not with a refusal.
  expect((await texts(boss)).join('')).toBe('')

  const order = () => ask('/order/general_build_order', { list_id: record.id, type: 12 }, boss)
  const { order_id } = (await order()).data
  const money = async () => Number((await get('/my/get_my_money', {}, boss)).money)
  const before = await money()
  // Pays the same built order on every call, so the second call shows that it can't be paid twice.
  const pay = async () =>
    (await ask('/order/general_recharge', { order_id, pay_type: 3, type: 12 }, boss)).code
  expect([await pay(), await pay()]).toEqual([200, 0])
  // Five yuan less, not ten, although payment was tried twice.
  expect(await money()).toBe(before - 5)
  // What is already open can't be ordered again.
  expect((await order()).code).toBe(0)

  expect((await read(boss)).is_unlock).toBe(1)
  expect((await texts(boss)).every((text) => text.includes('<table'))).toBe(true)
  // The payment opens the record for the payer alone: another user and a visitor still read
  // nothing.
  expect((await texts(worker)).join('') + (await texts()).join('')).toBe('')
  const unlocked = await get('/bidding_snail/unlock_list', { page: 1, type: '2' }, boss)
  expect(unlocked[0]!.id).toBe(record.id)

  // The payment was the last thing booked, so its entry is the newest one.
  const entry = store.entries.all.at(-1)!
  expect(await get('/my/money_log_details', { id: entry.id }, boss)).toMatchObject({
    page_home: '/pagesInformation/zhaoCaiDetails',
    list_id: record.id,
  })

  // A record without a fee is open to everybody from the start, so there is nothing to order.
  const free = store.tenders.find(({ fee }) => fee === nothing)!
  expect((await get('/bidding_snail/detail_v2', { id: free.id })).is_unlock).toBe(1)
  expect((await ask('/order/general_build_order', { list_id: free.id, type: 12 }, boss)).code).toBe(0)
})

const findEnterprises = (query: Partial<EnterpriseQuery>) =>
  backend.get('/bidding_snail/company_list', { ...all, enterprise_role: 0, sort: 0, ...query })

test.each([
  [1, '业主单位'],
  [2, '中标单位'],
  [3, '代理机构'],
])('the list of role %i goes by what its enterprises did as %s', async (enterprise_role, tag) => {
  // Checks the tag of every row on the way to the counts. Roles start at 1 and the counts at 0, so
  // role 3 reads the third count.
  const counts = async (sort: number) =>
    (await findEnterprises({ enterprise_role, sort })).map((row) => {
      expect(row.tags).toContain(tag)
      return Number(row.array_list[enterprise_role - 1]!.value)
    })
  const most = await counts(1)
  // toSorted leaves the received list as it is. Sorting in place would compare the list with
  // itself.
  expect(most).toEqual(most.toSorted((one, other) => other - one))
  expect((await counts(2))[0]).toBeLessThan(most[0]!)
  // Nobody has done anything yet that lies in the future.
  expect(await findEnterprises({ enterprise_role, start_time: '2999-01-01' })).toEqual([])
})

test('every count of an enterprise equals the list behind it', async () => {
  const { get } = backend
  // An enterprise with more than one tag has had several roles, so its counts come from more than
  // one kind of deed.
  const developer = (await findEnterprises({ enterprise_role: 1 })).find(({ tags }) => tags.length > 1)!
  const company = { company_id: developer.id, page: 1, keyword: '' }
  const detail = await get('/bidding_snail/company_details_info', company)
  const projects = (type: 1 | 2) => get('/bidding_snail/company_project_list', { ...company, type })
  const people = await get('/bidding_snail/company_project_people_list', { ...company, type: '' })
  // The project lists report a total beside the page, but the people come as a bare page. Their
  // length equals the count as long as they fit on it.
  expect([(await projects(1)).total, (await projects(2)).total, people.length]).toEqual([
    detail.participate_project_count,
    detail.winning_project_count,
    detail.contact_person_count,
  ])
  for (const { id, company_id, project_count } of people) {
    // The person's number narrows the company's projects to his own, and the total must match the
    // count in his row.
    const own = { page: 1, company_id, user_participate_id: id }
    expect((await get('/bidding_snail/company_project_list', own)).total).toBe(project_count)
  }
})

/*
 * Gives the workers a resume, some of them a past project, and the posts with which they look for
 * work. expected decides which trades and cities a worker wants, and seedSeekers turns those pairs
 * into posts whose wages and settlement come from the trade. Users, tags and the work types have
 * to be in the store first. Trades are handled as places in the list, which pick wraps round its
 * end.
 */
import type { JobStatus } from '@contract'
import { yuan } from '../money'
import { regionByCode } from '../regions'
import type { Store } from '../store'
import { groupOf, workName } from '../jobs/workTypes'
import { MINUTE } from '../time'
import { trades } from './trades'

const pick = <Item>(items: readonly Item[], number: number) => items[number % items.length]!

const cityId = (code: number) => regionByCode(code)?.id ?? 0
/**
 * Names and codes are matched by order alone, so both lists have to change together. The cast
 * restores the fixed length that map loses.
 */
const [xiamen, zhangzhou, quanzhou, fuzhou] = [350200, 350600, 350500, 350100].map(cityId) as [
  number,
  number,
  number,
  number,
]
const wholeCountry = 0

const statuses: JobStatus[] = [4, 3, 2, 4]
const wishes = '包吃住 长期稳定 不拖欠 买保险 夫妻房 空调宿舍 有加班费'.split(' ')

/**
 * A place in trades, not an id: moving entries there changes which trade this means.
 */
const labourer = 18

/**
 * The trades, by place, and the cities that a worker looks for: his own trade, and a related one or a labourer's. The
 * known worker wants one trade in two cities.
 */
function expected(store: Store, worker: number): [trade: number, city: number][] {
  // Has to come first: for worker 0 the code below would look up place -1, find no trade and fail
  // on its workId.
  if (worker === 0)
    return [
      [0, xiamen],
      [0, zhangzhou],
      [1, wholeCountry],
    ]
  const own = worker * 7
  // Neighbours in the list count as related only if their work types share a group. Worker 1 has
  // place 7 and compares it with 6; if they match, he also looks for 6 in the whole country,
  // otherwise for the labourer's trade in xiamen.
  const isRelated = groupOf(store, pick(trades, own).workId) === groupOf(store, pick(trades, own - 1).workId)
  return [
    [own, xiamen],
    worker % 3 === 0 || !isRelated
      ? [labourer, xiamen]
      : [own - 1, pick([quanzhou, wholeCountry, fuzhou, zhangzhou], worker)],
  ]
}

export function seedSeekers(store: Store) {
  const workers = store.users.filter((user) => user.role === 2)
  const tagId = (name: string) => store.tags.find((tag) => tag.name === name)?.id ?? []

  workers.forEach((user, worker) => {
    const trade = pick(trades, worker * 7)
    const wanted = expected(store, worker)
    // expected returns at least two pairs, so the second one exists. For the first worker it
    // repeats his own trade, and the extra sentence stays empty.
    const other = pick(trades, wanted[1]![0])
    // What he says of himself stands on the cards of both.
    const also = other === trade ? '' : `闲的时候，${workName(store, other.workId)}的活也接。`
    // The resume shares the user's id, so there is one for each worker. Work starts 22 years after
    // birth: 1988 gives 2010-03-01.
    store.resumes.add({
      id: user.id,
      jobStatus: pick(statuses, worker),
      startedOn: `${Number(user.birthday.slice(0, 4)) + 22}-03-01`,
      strengths: trade.strengths + also,
      workId: trade.workId,
      keptWorkIds: [],
    })
    if (worker % 2 === 0)
      store.projects.add({
        userId: user.id,
        title: pick(['高层住宅小区', '中学教学楼', '电子厂房', '商业综合体'], worker / 2),
        workId: trade.workId,
        start: '2023-03-01',
        end: '2024-01-20',
        desc: `在项目上做${workName(store, trade.workId)}，从进场一直干到完工。`,
        pictures: [1, 2, 3].slice(worker % 3).map((step) => `/uploads/sites/${worker + step}.png`),
      })

    for (const [place, city] of wanted) {
      const { workId, wages, wagesUnit, settlement } = pick(trades, place)
      // Counts the posts of all workers so far, starting at 0 in an empty store. As 59 is prime,
      // the ages below stay distinct for 59 posts in a row: 0, 24, 48, 13 and so on.
      const number = store.seekerPosts.all.length
      // Far from his other posts, so that no list of the latest shows one man twice in a row.
      const age = (number * 24) % 59
      store.seekerPosts.add({
        userId: user.id,
        type: settlement.includes(1) ? 2 : 1,
        workId,
        cityId: city,
        negotiable: number % 11 === 5,
        wages: [yuan(wages[0]), yuan(wages[1])],
        wagesUnit,
        tagIds: [pick(wishes, number), pick(wishes, number + 3)]
          .slice(number % 3 === 2 ? 2 : 0)
          .flatMap(tagId),
        isFee: number % 5 === 3 ? 1 : 0,
        fee: yuan(number % 5 === 3 ? 200 : 0),
        feeArrival: number % 2 === 0 ? 2 : 1,
        releasedAt: store.now() - (age * age * 2 + age * 13 + 9) * MINUTE,
      })
    }
  })
}

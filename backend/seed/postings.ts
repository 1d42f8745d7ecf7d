/*
 * Fills the store with sample job postings derived from a running number rather than from chance,
 * so that the same users and tags give the same jobs, with times counted back from the store's
 * clock. Remainders of the number pick the trade, site, boss, fee, tags and state, while the
 * completed rounds through the trades vary the wording. seedPostings reads users and tags from the
 * store, so both have to be there before it runs. Its last step rewrites one stored posting by id.
 */
import type { DurationUnit, ProjectInfo } from '@contract'
import { landmarks } from '../regions/landmarks'
import type { Posting, Span } from '../jobs/records'
import { yuan } from '../money'
import { nearestRegion } from '../regions'
import type { Store } from '../store'
import { MINUTE } from '../time'
import { trades } from './trades'

const COUNT = 90

const openings = [
  () => '',
  (place: string) => `项目在${place}，`,
  (place: string) => `${place}这边工地，`,
  (place: string) => `${place}缺人，`,
]

const endings = [
  '工地有空调宿舍，走路五分钟到现场。',
  '包吃住，热水二十四小时都有。',
  '工资说好哪天发就哪天发，从不拖欠。',
  '路费凭票报销。',
  '想来的打电话，说清楚几个人、哪天到。',
  '后面还有两期，做得好一直有活。',
  '自带小工具，大工具工地有。',
  '干满十天可以预支生活费。',
  '老板天天在工地，有事当面说，不扯皮。',
  '统一买工伤保险，进场先做安全教育。',
  '五十五岁以下，身份证带好。',
]

const perks =
  '包吃住 不拖欠 长期稳定 可带班组 夫妻房 买保险 有加班费 环境好 车费报销 预支生活费 空调宿舍 离市区近'.split(
    ' ',
  )

const periods: [...Span, DurationUnit][] = [
  [2, 3, 2],
  [10, 15, 1],
  [6, 12, 2],
  [1, 2, 2],
  [0, 0, 2],
  [3, 6, 2],
]

const builders = ['厦门鹭安建设有限公司', '福建宏昇建工集团', '闽南恒力机电安装公司', '海峡市政工程有限公司']

const surroundings = [
  '现场道路已硬化，生活区和施工区分开，宿舍四人一间，有独立卫生间和晾衣区。',
  '项目部配食堂、小卖部和医务室，旁边就是公交站，去市区半小时。',
  '封闭管理，实名制刷脸进场，安全帽、反光衣统一发放，夏天每天供应凉茶。',
]

/**
 * Wraps round the end of the list: pick(builders, 6) takes place 6 % 4 = 2. The number has to be
 * whole and not negative, and the list not empty; otherwise the result can be undefined in spite
 * of its type.
 */
const pick = <Item>(items: readonly Item[], number: number) => items[number % items.length]!

/** The building sites. Their regions are looked up once for every town that is seeded. */
const sites = landmarks.map((place) => ({
  place,
  regionId: nearestRegion(place.latitude, place.longitude).id,
}))

const project = (place: string, number: number): ProjectInfo => ({
  name: `${place}${pick(['一期', '二标段', '配套工程'], number)}`,
  unit_name: pick(builders, number),
  work_env_desc: pick(surroundings, number),
  work_env_imgs: [0, 1, 2]
    .slice(0, 1 + (number % 3))
    .map((step) => `/uploads/sites/${number + step + 1}.png`),
})

export function seedPostings(store: Store) {
  const bosses = store.users.filter((user) => user.role === 1)
  // An unknown name gives an empty list, which flatMap drops, so a posting can end up with fewer
  // tags but never with a missing id.
  const tagId = (name: string) => store.tags.find((tag) => tag.name === name)?.id ?? []

  // Fees alternate between two kinds: number 1 asks for a fixed 200 yuan, number 5 for 15 percent.
  // With the 18 bosses of seedPeople, number * 5 gives the first boss the numbers 0, 18, 36, 54
  // and 72. Of these, 36 % 17 = 2 gets state 2 and 54 % 20 = 14 gets state 0, so changing either
  // remainder can take those states away from him.
  const posting = (number: number): Omit<Posting, 'id'> => {
    const trade = pick(trades, number)
    // Moves on only when the trades have all had a turn, so a trade that comes back gets another
    // opening and another wanted text.
    const round = Math.floor(number / trades.length)
    // Every fifth posting goes to the places from 19 to 33, the others stay among the first 19.
    // Number 9 takes 19 + 1 = 20, number 5 takes 35 % 19 = 16. The landmarks must therefore number
    // at least 34.
    const { place, regionId } =
      sites[number % 5 === 4 ? 19 + (Math.floor(number / 5) % 15) : (number * 7) % 19]!
    const [from, to, periodUnit] = pick(periods, number)
    // On the steps of the form's wheels.
    const raise = (number % 3) * { 1: 1000, 2: 50, 3: 10 }[trade.wagesUnit]
    const paid = trade.settlement.includes(1) ? '工资日结' : trade.settlement.includes(3) ? '工资月结' : ''
    return {
      userId: pick(bosses, number * 5).id,
      type: trade.settlement.includes(1) ? 2 : 1,
      workId: trade.workId,
      content:
        pick(openings, round)(place.name) +
        pick(trade.wanted, round) +
        pick(endings, number) +
        pick(endings, number + 2 + round * 2),
      tagIds: [paid, pick(perks, number), pick(perks, number + 5), pick(perks, number + 8)]
        .slice(0, 2 + (number % 3))
        .flatMap(tagId),
      isFee: number % 4 === 1 ? 1 : 0,
      feeType: number % 8 === 1 ? 1 : 2,
      fee: yuan(number % 8 === 1 ? 100 + (number % 3) * 100 : 0),
      feePercent: number % 8 === 5 ? 5 + (number % 3) * 5 : 0,
      feeArrival: number % 2 === 0 ? 2 : 1,
      place,
      regionId,
      negotiable: number % 13 === 7,
      wages: [yuan(trade.wages[0] + raise), yuan(trade.wages[1] + raise)],
      wagesUnit: trade.wagesUnit,
      people: trade.people,
      period: [from, to],
      periodUnit,
      settlement: trade.settlement,
      experience: number % 2 === 0 ? 1 : 0,
      project: number % 3 === 0 ? project(place.name, number) : undefined,
      circleId: 0,
      // Some are closed, some still wait to be opened; the known boss has both.
      state: number % 17 === 2 ? 2 : number % 20 === 14 ? 0 : 1,
      releasedAt: store.now() - (number * number + number * 9 + 4) * MINUTE,
      deleted: false,
    }
  }
  // The adding order matters, because a posting is fetched by its id below. Higher numbers are
  // older: number 0 was released 4 minutes ago, number 89 about six days ago.
  for (let number = 0; number < COUNT; number++) store.postings.add(posting(number))
  // The known boss asks for a fee that the known worker can pay.
  Object.assign(store.postings.get(19)!, { isFee: 1, feeType: 1, fee: yuan(60), feePercent: 0 })
}

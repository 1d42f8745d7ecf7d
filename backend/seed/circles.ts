import { BOSS, WORKER } from '@contract'
import { isOpen } from '../jobs/postings'
import { yuan } from '../money'
import { nearestRegion } from '../regions'
import { landmarks } from '../regions/landmarks'
import type { Store } from '../store'
import { DAY } from '../time'
import type { Circle } from '../circles/records'

/** Owner, kind, landmark, members, orders done, fee, name, what it says of itself. */
const circles = `
1 2 0 23 36 0 厦门钢筋木工兄弟圈 岛内外工地招工、找活、借工具，都在这里说一声。
1 3 8 16 21 0 鹭岛劳务班组联盟 劳务班组长期合作，进场快、结算清。
3 2 4 13 58 9.9 闽南泥瓦匠交流圈 砌墙抹灰贴砖，晒活、接活、聊价格。
5 2 10 14 24 0 集美水电老师傅 水电预埋、改造、抢修，有活大家分，有难题群里问。
7 2 19 11 17 0 福州架子工之家 外架、内架、爬架都有人，持证上岗，安全第一。
9 2 20 6 9 0 榕城装修互助圈 贴砖、美缝、保洁，工友互相照应，工资当天结。
11 3 2 18 33 0 振华装饰项目部 振华装饰自有项目，长期招油漆工、木工，按月发薪。
13 2 22 9 12 19.9 泉州石材安装圈 干挂、湿贴、拼花，精活细活找我们。
15 3 12 20 41 0 建成机电安装队 机电安装、消防管道，项目遍布闽南三市。
17 2 23 5 6 0 晋江厂房钢构圈 钢结构吊装、焊接、涂装，工期说到做到。
19 2 24 8 11 0 漳州防水保温圈 屋面、外墙、地下室，质保五年起。
21 2 25 12 28 29.9 深圳精装工长圈 精装房工长互助，材料、班组、图纸都能问到。
23 2 26 7 14 0 前海塔吊信号工 塔吊、信号、司索搭班，换班顶岗一句话。
25 2 27 15 31 0 广州土建班组圈 珠三角土建班组，人手调剂、设备拼租。
27 2 30 10 19 0 杭州模板木工圈 铝模、木模都做，跟着项目走，食宿不用愁。
29 2 31 13 22 0 成都老乡工友圈 在成都干活的老乡，找活、拼车、过年一起回。
31 2 32 6 8 9.9 武汉桥梁隧道人 桥梁、隧道、地铁，持证师傅优先进场。
33 2 28 4 5 0 上海幕墙安装圈 幕墙、玻璃、铝板，高空作业证件齐全。
35 2 33 3 4 0 北京市政管网圈 雨污分流、热力管网，夜班多、工价高。
3 3 25 17 26 0 德胜劳务深圳分部 深圳三个项目同时开工，钢筋、木工、混凝土长期要人。
5 3 31 11 15 0 栋梁建筑成都项目部 住宅楼主体施工，班组包吃住，月底准时结算。
11 3 30 9 10 0 振华装饰杭州分公司 酒店、写字楼精装，图纸清楚，验收一次过。
15 3 27 8 7 0 建成机电广州项目部 医院机电安装，要电工、风管工、管道工。
4 2 16 5 3 0 翔安挖机司机圈 挖机、装载机司机换班接活，设备故障互相帮忙。
10 2 14 3 2 0 同安焊工小圈子 氩弧焊、二保焊，交流手艺，也接零活。
16 2 6 2 1 0 湖里夜班搬运队 夜里卸货搬料，随叫随到，现结。
5 3 10 15 18 0 栋梁建筑集美项目部 集美新城在建，二期马上进场，欢迎班组长期合作。
3 2 21 1 0 0 长乐滨海新城工友圈 刚建的圈子，滨海新城干活的工友都来。
7 2 15 4 2 0 同安美峰零工圈 零工、小工、帮工，早上说一声，上午就到。
9 2 7 6 0 0 东渡老码头工友圈 码头改造项目已完工，感谢各位工友。
`

const dissolved = '东渡老码头工友圈'
const hidesMembers = '同安焊工小圈子'

/** Who is in a circle in any case. The known boss and worker are in few, so that there are others to join. */
const known: Record<string, number[]> = {
  厦门钢筋木工兄弟圈: [2],
  闽南泥瓦匠交流圈: [1],
  栋梁建筑集美项目部: [1, 2],
  // All of the work that is shown where no kinds of work are told.
  [hidesMembers]: [21, 26],
}

/** Who has asked to come in, or was turned away, and no member. */
const outside = [
  [1, 14, 'waiting'],
  [2, 20, 'waiting'],
  [2, 2, 'refused'],
] as const

/** Their regions are looked up once for every town that is seeded. */
const lines = circles
  .trim()
  .split('\n')
  .map((line) => {
    const [ownerId, type, landmark, members, orders, fee, title = '', desc = ''] = line.split(' ')
    const place = landmarks[Number(landmark)]!
    const circle = {
      ownerId: Number(ownerId),
      type: type === '3' ? 3 : 2,
      title,
      desc,
      place,
      regionId: nearestRegion(place.latitude, place.longitude).id,
      fee: yuan(Number(fee)),
      dissolved: title === dissolved,
      hidesMembers: title === hidesMembers,
    } as const
    return { circle, members: Number(members), orders: Number(orders) }
  })

/** The same people at every start, some of them in several circles. */
function memberIds(store: Store, { id, ownerId, title }: Circle, count: number) {
  const ids = new Set([ownerId, ...(known[title] ?? [])])
  const absent: number[] = outside.filter(([circleId]) => circleId === id).map(([, userId]) => userId)
  const others = store.users.all.map(({ id }) => id).filter((id) => id > 2 && !absent.includes(id))
  for (let step = id * 5; ids.size < count; step += 11) ids.add(others[step % others.length]!)
  return [...ids]
}

export function seedCircles(store: Store) {
  lines.forEach((line, place) => {
    const picture = `/uploads/sites/${place + 4}.png`
    const circle = store.circles.add({ ...line.circle, picture, logo: picture, messages: [] })
    memberIds(store, circle, line.members).forEach((userId, place) =>
      store.memberships.add({
        circleId: circle.id,
        userId,
        at: store.now() - (90 - place * 3) * DAY,
        readTo: 0,
      }),
    )
  })
  for (const [circleId, userId, state] of outside) store.outsiders.add({ circleId, userId, state })
}

/** What the first circles offer their members. */
function seedOpenJobs(store: Store) {
  const offering = store.circles.filter(({ id, title }) => id <= 3 || title === '栋梁建筑集美项目部')
  for (const { id: circleId, ownerId } of offering) {
    const jobs = store.postings.filter((posting) => posting.userId === ownerId && isOpen(posting))
    const job = jobs[circleId % 4]!
    store.postings.add({ ...job, id: undefined, circleId, content: `圈内兄弟优先。${job.content}` })
  }
}

/** What the circles have done so far: jobs that are long over, and off everybody's lists. None is the known boss's. */
function seedPastJobs(store: Store) {
  const job = store.postings.get(1)!
  const order = store.orders.find(({ step, isFee }) => step === 'taken' && !isFee)!
  store.circles.all.forEach(({ id: circleId }, place) => {
    const members = store.memberships
      .filter((member) => member.circleId === circleId && member.userId > 2)
      .map(({ userId }) => store.users.get(userId)!)
    const boss = members.find(({ role }) => role === BOSS)
    const workers = members.filter(({ role }) => role === WORKER)
    if (!boss || !workers.length) return
    const ended = { id: undefined, state: 2, deleted: true } as const
    const { id: postingId } = store.postings.add({ ...job, ...ended, userId: boss.id, circleId })
    for (let step = 0; step < lines[place]!.orders; step++) {
      const worker = workers[step % workers.length]!
      const at = store.now() - (1 + ((step * 37 + place * 13) % 75)) * DAY
      const sides = { workerId: worker.id, bossId: boss.id, deletedBy: [worker.id, boss.id] }
      store.orders.add({ ...order, ...sides, id: undefined, postingId, at, agreedAt: at })
    }
  })
}

export function seedCircleJobs(store: Store) {
  seedOpenJobs(store)
  seedPastJobs(store)
}

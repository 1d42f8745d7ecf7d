/*
 * Fills the chats of the circles: an arrival in each, weeks of talk in the first, and one message
 * of every kind in a circle that has a job, an order, a machine and an opportunity. Nothing here
 * sorts the messages, so the calls run from the oldest time to the newest. What the cards show is
 * looked up in the store, which means that circles, circle jobs, equipment and opportunities have
 * to be seeded before. The read marks come last, when no more messages are added.
 */
import { tipOf, type ChatContent } from '@contract'
import { custom, write } from '../chat/messages'
import { jobCard, machineCard, opportunityCard } from '../circles/cards'
import { arrival } from '../circles/joining'
import { membersOf } from '../circles/members'
import type { Circle } from '../circles/records'
import { isOpen } from '../jobs/postings'
import { workName } from '../jobs/workTypes'
import { startOrder } from '../orders/moves'
import type { Order } from '../orders/records'
import { poster, shownName } from '../people'
import type { Store } from '../store'
import { DAY, HOUR, MINUTE } from '../time'
import { text } from './chats'
import { talkOver } from './orderTalk'

/**
 * An arrival or ordinary content, the two things that tell hands to write.
 */
type Said = ReturnType<typeof arrival> | ChatContent

/** Puts messages into a circle, each so many minutes after the last one. */
function tell(store: Store, circle: Circle, start: number, pace: number, said: [fromId: number, Said][]) {
  said.forEach(([fromId, content], place) => {
    // Replaces the time of writing. At a pace of 4 the third message comes 8 minutes after the
    // start; at a pace of 0 all share the start.
    write(store, circle, fromId, content).at = start + place * pace * MINUTE
  })
}

/** Morning after morning somebody calls for people, and is answered. */
const calls = [
  [
    '杏林湾那边明天要两个木工，包午饭，有空的说一声。',
    '我去，几点到？',
    '六点半北门集合，带上安全帽。',
    '收到[握手]',
  ],
  ['谁有多余的扣件？急用两百个。', '我仓库有，下午自己来拉。', '太好了，三点到。'],
  ['今天岛内大风，塔吊停了，大家别白跑。', '谢谢提醒！', '明天看风再通知。'],
  ['钢筋到货晚了，绑扎改到后天。', '行，那我先回趟家。', '后天早上七点，别迟到。', '放心。'],
  ['有会看水电图纸的师傅吗？帮忙看一张。', '发我，我晚上看。', '辛苦师傅[赞]'],
  ['昨天浇板到凌晨两点，兄弟们辛苦了。', '不辛苦，工资准时就行[呲牙]', '今晚结账，一分不少。'],
  ['集美学村地铁口有拼车去漳州的吗？', '我明早六点走，还有两个位。', '算我一个。'],
  ['谁家的切割机借一天？明早还。', '我有，到北门保安室拿。', '好，谢谢。'],
  ['明天上午停电，别排抹灰。', '收到，我们先清理楼层。', '行。'],
  ['有人会修振捣棒吗？突然不转了。', '先看插头和碳刷，不行拿来我看看。', '是碳刷，换好了[赞]'],
  ['考架子工证要带什么？', '身份证、体检表和照片。', '明白了。'],
  ['刚到一车砂，谁来签收？', '我在楼下，马上过去。', '好。'],
  ['食堂明天加菜，晚到的报个数。', '我们八个人，六点半到。', '给你们留着。'],
]

/** The circle of the known boss has talked for months. */
function seedLongTalk(store: Store, circle: Circle) {
  const people = membersOf(store, circle).slice(0, 14)
  // Five weeks, one talk a day, which end more than a day before now and so leave room for newer
  // messages.
  const days = 35
  for (let day = 0; day < days; day++) {
    // Steps of 3 through 13 talks meet each one before any comes again, on day 13.
    const lines = calls[(day * 3) % calls.length]!
    // Three places apart, so the caller doesn't answer himself, as long as there are more than
    // three people. With 14 of them everybody calls once in two weeks.
    const [caller, other] = [people[(day * 5) % people.length]!, people[(day * 5 + 3) % people.length]!]
    // Starts vary by up to 4 hours but still follow each other: day 0 begins 35 days ago, day 34 a
    // day and 4 hours ago.
    const start = store.now() - (days - day) * DAY - (day % 5) * HOUR
    const talk = lines.map((line, place): [number, Said] => [(place % 2 ? other : caller).id, text(line)])
    tell(store, circle, start, 2 + (day % 4) * 3, talk)
  }
}

/** The circle's owner has agreed to somebody, and no fee is due. */
function takenCard(store: Store, order: Order) {
  const posting = store.postings.get(order.postingId)!
  const { avatar, real_name } = poster(store, store.users.get(order.workerId)!)
  // Takes over the data of the job's own card, and only avatar and name are replaced by those of
  // the worker.
  const [{ data }] = jobCard(store, posting)
  return custom({ type: 'GyqOS', data: { ...data, avatar, real_name } }, '抢单成功')
}

/** One of every kind that a circle's chat can hold. */
function seedEveryKind(store: Store, circle: Circle) {
  const { ownerId } = circle
  // The known worker is left out. At least three others of role 2 have to be members, since all
  // three are used without a check.
  const [one, other, third] = membersOf(store, circle).filter(({ id, role }) => id > 2 && role === 2)
  const opportunity = store.opportunities.find(({ circleIds }) => circleIds.includes(circle.id))!
  const machine = store.equipment.find(({ circleIds }) => circleIds.includes(circle.id))!
  const job = store.postings.find((posting) => posting.circleId === circle.id && isOpen(posting))!
  // Such an order comes from the past jobs of the circles, whose orders copy one that was taken
  // without a fee.
  const order = store.orders.find(
    ({ postingId, step }) => step === 'taken' && store.postings.get(postingId)!.circleId === circle.id,
  )!
  const site = {
    name: '集美新城二期工地',
    address: '厦门市集美区杏林湾路北侧',
    latitude: 24.6,
    longitude: 118.06,
  }
  // Twelve messages, 4 minutes apart, so the last one falls 44 minutes after the first and still
  // lies in the past.
  tell(store, circle, store.now() - 5 * HOUR, 4, [
    [ownerId, text('二期下周进场，今天把现场情况发给大家看看。')],
    [ownerId, { type: 'TIMImageElem', payload: { url: '/uploads/sites/6.png' } }],
    [
      one!.id,
      {
        type: 'TIMVideoFileElem',
        payload: { videoUrl: '/uploads/site.webm', remoteVideoUrl: '', thumbUrl: '/uploads/sites/3.png' },
      },
    ],
    [other!.id, { type: 'TIMSoundElem', payload: { url: '/uploads/voice.wav', second: 4 } }],
    [ownerId, { type: 'TIMFileElem', payload: { fileName: '二期进场安全交底.docx' } }],
    [third!.id, { type: 'TIMFaceElem', payload: { data: '[赞]' } }],
    [ownerId, custom({ type: 'map', tipType: 'mapData', data: site }, '位置信息')],
    [1, text('位置收到，我那边的班组也可以过来帮忙。')],
    [opportunity.userId, custom(...opportunityCard(store, opportunity))],
    [machine.userId, custom(...machineCard(machine))],
    [ownerId, takenCard(store, order)],
    [ownerId, custom(...jobCard(store, job))],
  ])
  // A real order for the job on the last card, so that the hint below has an application behind
  // it.
  const application = startOrder(store, job, third!.id, 'worker')
  talkOver(store, application)
  const title = workName(store, job.workId)
  // Two wordings of one event, one with the name of the applicant and one that speaks to him. The
  // id is that of the latest job card, which therefore has to be written before this.
  const data = {
    to: `${shownName(third!)}已申请“${title}”岗位`,
    from: `您已申请“${title}”岗位`,
    apply_msg_id: circle.messages.findLast((message) => tipOf(message)?.type === 'GyqZp')!.ID,
  }
  const line = { type: 'GyqTip', tipType: 'tipOrderReceivingApplication', chatID: third!.id, data } as const
  // Written directly, not through tell, so it keeps the time that write gives it and follows the
  // cards.
  write(store, circle, third!.id, custom(line, '接单申请提示'))
}

/** What the members of the circles have told each other. Everybody has read it. */
export function seedGroupChats(store: Store) {
  for (const circle of store.circles.all) {
    // The first membership of a circle is its owner's, as seedCircles adds the owner before the
    // others: 90 days ago, well before the long talk begins.
    const since = store.memberships.find(({ circleId }) => circleId === circle.id)!.at
    tell(store, circle, since, 0, [[0, arrival(store, circle, circle.ownerId)]])
  }
  seedLongTalk(store, store.circles.get(1)!)
  seedEveryKind(
    store,
    store.circles.find(({ title }) => title === '栋梁建筑集美项目部')!,
  )
  for (const member of store.memberships.all)
    member.readTo = store.circles.get(member.circleId)!.messages.length
}

/*
 * Writes the private chats of the town and the files that they play. Rooms are first filled from
 * the tables, then with what talkOver says for each order, oldest first. Only when all messages
 * are in are they sorted, the read marks set and the buttons derived from who has written, since
 * each of these steps looks at the whole room. A message gets its time after it is posted, so the
 * order of posting is not yet the order of time.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ChatContent } from '@contract'
import { custom, postMessage } from '../chat/messages'
import type { Room } from '../chat/records'
import { jobRoom, privateRoom } from '../chat/rooms'
import type { Store } from '../store'
import { MINUTE } from '../time'
import { talkOver } from './orderTalk'

/** A voice message of a few seconds: a soft hum, as a recording without words. */
function hum(seconds: number) {
  // Samples a second. With one channel and one byte a sample it is also the number of bytes a
  // second, so it is written twice in the header.
  const rate = 8000
  // 44 bytes of WAV header, then the samples: 32,044 bytes for 4 seconds.
  const wave = Buffer.alloc(44 + rate * seconds)
  wave.write('RIFF', 0)
  // RIFF counts what follows its first 8 bytes, hence 36 bytes of header and the samples.
  wave.writeUInt32LE(36 + rate * seconds, 4)
  wave.write('WAVEfmt ', 8)
  // The format block: 16 bytes long, plain PCM, one channel, the two rates, one byte a frame and 8
  // bits a sample.
  wave.writeUInt32LE(16, 16)
  wave.writeUInt16LE(1, 20)
  wave.writeUInt16LE(1, 22)
  wave.writeUInt32LE(rate, 24)
  wave.writeUInt32LE(rate, 28)
  wave.writeUInt16LE(1, 32)
  wave.writeUInt16LE(8, 34)
  wave.write('data', 36)
  wave.writeUInt32LE(rate * seconds, 40)
  for (let i = 0; i < rate * seconds; i++) {
    // Swells slowly between 4.4 and 22, about once in 0.7 seconds.
    const loudness = 22 * (0.6 + 0.4 * Math.sin(i / 900))
    // Samples of 8 bits are unsigned with silence at 128, so this tone of 180 Hz stays between 106
    // and 150.
    wave[44 + i] = 128 + Math.round(loudness * Math.sin((i * 2 * Math.PI * 180) / rate))
  }
  return wave
}
/**
 * Made once when the module loads. Its 4 seconds have to agree with the length that the voice
 * messages state.
 */
const voice = hum(4)

export const text = (words: string): ChatContent => ({ type: 'TIMTextElem', payload: { text: words } })

const boss = { avatar: '/uploads/faces/m1.png', real_name: '陈建国' }
const worker = { avatar: '/uploads/faces/m2.png', real_name: '林志强' }
const person = { ...worker, sex: '男', age: 38, ethnic: '汉族', join_web_years: 3 }

/** One of every kind that a chat can hold. */
const everyKind: [from: 'boss' | 'worker', content: ChatContent][] = [
  ['worker', text('老板您好，看到您在招木工，我在杏林，随时可以到岗[握手]')],
  ['boss', text('你好，现场还缺两个人。先看看工地。')],
  ['boss', { type: 'TIMImageElem', payload: { url: '/uploads/sites/2.png' } }],
  [
    'boss',
    {
      type: 'TIMVideoFileElem',
      payload: { videoUrl: '/uploads/site.webm', remoteVideoUrl: '', thumbUrl: '/uploads/sites/3.png' },
    },
  ],
  ['worker', { type: 'TIMSoundElem', payload: { url: '/uploads/voice.wav', second: 4 } }],
  ['boss', { type: 'TIMFileElem', payload: { fileName: '进场须知与安全交底.docx' } }],
  ['worker', { type: 'TIMFaceElem', payload: { data: '[赞]' } }],
  ['worker', { type: 'TIMRelayElem', payload: {} }],
  [
    'boss',
    custom(
      {
        type: 'TCZP',
        data: {
          ...boss,
          title: '塔吊司机',
          wages: 420,
          wages_desc: '元/天',
          diff_day: 3,
          people_num: 1,
          settlement: ['日结', '包吃'],
          start_time: '06-12',
          end_time: '06-14',
          content: '师傅请假三天，需要有证的塔吊司机顶班，两班倒。',
        },
      },
      '顶班招聘',
    ),
  ],
  [
    'worker',
    custom(
      {
        type: 'TCQZ',
        data: {
          ...person,
          title: '木工',
          wages: 380,
          wages_desc: '元/天',
          city: '厦门',
          start_time: '06-12',
          end_time: '06-20',
          content: '十年模板经验，自带工具，可以顶班，夜班也行。',
        },
      },
      '顶班求职',
    ),
  ],
  [
    'boss',
    custom(
      {
        type: 'SBSELL',
        data: {
          ...boss,
          title: '卡特320挖掘机 一手车',
          wages: '42.8',
          wages_desc: '万元',
          is_fee: 1,
          tags: '九成新,手续齐全,可试机',
          content: '2021年出厂，工时4200小时，回来就能干活。',
        },
      },
      '设备出售',
    ),
  ],
  [
    'boss',
    custom(
      {
        type: 'ST',
        data: {
          ...boss,
          title: '外墙保温班组',
          wages: 45,
          wages_desc: '元/平米',
          city: '厦门',
          settlement: ['月结'],
          content: '三栋高层外墙保温，吊篮已经到位，要班组长带队。',
        },
      },
      '班组招聘',
    ),
  ],
  [
    'worker',
    custom(
      { type: 'BS', data: { ...person, title: '木工班组长', city: '厦门', content: '手下八个人，能吃苦。' } },
      '个人名片',
    ),
  ],
  ['boss', text('明天上午九点到工地门口找我，带上身份证。')],
]

/**
 * The worker speaks first and the two take turns, except in the room of boss 9, who opens the
 * talk.
 */
const short: [bossId: number, workerId: number, lines: string[]][] = [
  [1, 4, ['您好，请问钢筋工还招吗？', '招的，你做过几年？', '三年多了，会看图纸。']],
  [1, 12, ['老板，工资是日结吗？']],
  [3, 2, ['您好，我想了解一下这个岗位。', '可以，工地在集美，包吃住。', '好的，我考虑一下。']],
  [9, 2, ['师傅，最近有空吗？']],
]

const asWorkers: [number, number, string[]][] = [
  [4, 2, ['老林，杏林那边的活还做吗？', '还做，缺人手，你来吗？', '来，明天到。', '好，早上七点班车。']],
]
const asBosses: [number, number, string[]][] = [[3, 1, ['陈总，您那台曲臂车借我用两天行吗？']]]

/** Puts the messages in the order of their times. Words that came last are unread. */
function settle({ messages, members }: Room) {
  messages.sort((one, other) => one.at - other.at)
  // Undefined in an empty room, where everybody then counts as having read all 0 messages.
  const last = messages.at(-1)
  for (const member of members) {
    // A last message that isn't text counts as read by both. After three messages with a text of
    // the worker at the end, the worker has read 3 and the boss 2.
    const knowsLast = last?.type !== 'TIMTextElem' || last.fromId === member.userId
    member.readTo = messages.length - (knowsLast ? 0 : 1)
  }
}

/** Whoever has written has opened the other one's buttons. */
function openedBy({ members: [boss, worker], messages }: Room): Room['buttons'] {
  // Only text counts, so a room with nothing but cards or pictures opens no buttons. The boss has
  // to be the first member, or the two sides are swapped.
  const hasWritten = (userId: number) =>
    messages.some(({ fromId, type }) => fromId === userId && type === 'TIMTextElem') ? 1 : 0
  // Crosswise: the boss's words open the worker's buttons, and the worker's words the boss's.
  const [forWorker, forBoss] = [hasWritten(boss.userId), hasWritten(worker.userId)] as const
  return { is_invite: forBoss, is_agree: forBoss, is_apply: forWorker, is_vitae: forWorker }
}

/** What the people of the town have written to each other. */
export function seedChats(store: Store) {
  const upload = (url: string, type: string, content: Buffer) =>
    store.uploads.add({ url, type, content, userId: 1 })
  upload('/uploads/voice.wav', 'audio/wav', voice)
  upload('/uploads/site.webm', 'video/webm', readFileSync(join(import.meta.dirname, 'site.webm')))

  /** Spread over the hours before now. */
  function fill(room: Room, hours: number, messages: [fromId: number, content: ChatContent][]) {
    const first = store.now() - hours * 60 * MINUTE
    // Three messages 9 seconds apart, then a pause: the fifth (i = 4) comes 17 minutes and 36
    // seconds after the first.
    messages.forEach(([fromId, content], i) => {
      postMessage(store, room, fromId, content).at = first + Math.floor(i / 3) * 17 * MINUTE + i * 9000
    })
  }
  const talk = (lines: string[], one: number, other: number) =>
    lines.map((line, i): [number, ChatContent] => [i % 2 === 0 ? one : other, text(line)])

  fill(
    jobRoom(store, 1, 2),
    26,
    everyKind.map(([from, content]) => [from === 'boss' ? 1 : 2, content]),
  )
  // The rooms begin 5, 14, 23 and 32 hours ago, so that they don't all have the same age.
  short.forEach(([bossId, workerId, lines], i) =>
    fill(jobRoom(store, bossId, workerId), 5 + i * 9, talk(lines, bossId === 9 ? bossId : workerId, bossId)),
  )
  for (const [one, other, lines] of [...asWorkers, ...asBosses])
    fill(privateRoom(store, store.users.get(one)!, store.users.get(other)!), 3, talk(lines, one, other))
  for (const order of store.orders.all.sort((one, other) => one.at - other.at)) talkOver(store, order)
  store.rooms.all.forEach(settle)
  for (const room of store.rooms.all) room.buttons = openedBy(room)

  for (const [userId, role, words] of [
    [1, 1, '工地在湖里区仙岳路，导航搜“仙岳府”北门就到。'],
    [2, 2, '我自带工具，住杏林，骑车二十分钟能到。'],
  ] as const)
    store.phrases.add({ userId, role, text: words })
}

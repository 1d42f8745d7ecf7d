/*
 * Turns a block of indented text into providers with home pages, services, a certificate and a
 * paid deposit, then adds repairs on top. Services get consecutive ids in the order of the text,
 * and the stories name them by these ids, so a service inserted in the middle would shift the
 * stories to other services. Repairs come last because they copy the service they are about. All
 * times count back from the store's clock.
 */
import type { SkillGrade } from '@contract'
import type { Provider, Repair, Service, Terms } from '../maintenance/records'
import { nextRepairId } from '../maintenance/repairs'
import { yuan } from '../money'
import { book } from '../purse'
import { regionByCode } from '../regions'
import { inStreetsAround, landmarks } from '../regions/landmarks'
import type { Store } from '../store'
import { DAY, HOUR } from '../time'

/**
 * User, grade, hours, days, districts by the end of their codes, and the name of the business. Then what he says of himself
 * ("-" without a home page), and his services: price, pictures, machines and name, with a description.
 */
const town = `
8 5 08:00-20:00 1-7 全市 水生机械维修
  十八年工程机械维修经验，配件车随行，岛内半小时到现场，修不好不收钱。
  260 1,13,25 挖掘机,装载机,推土机 挖掘机上门检修
    发动机无力、行走跑偏、液压漏油都能修，配件带到现场，当天修好当天开工。
  0 12,3 塔吊,施工电梯 塔吊、升降机年检保养
    按安全规范逐项检查，出检查记录，发现隐患当场处理。
36 3 09:00-18:00 1-6 203,206
  -
  120 4,8 泵车,拖泵,搅拌车 泵车、拖泵电控维修
    遥控失灵、换向不到位、泵送无力，带仪器上门查，修完试泵再走。
2 3 08:00-18:00 1-7 203,206,211
  从事工程机械维修工作8年，熟悉叉车、高空车的日常维护与故障检修，擅长液压系统、电气控制系统的排查与修复。
  180 6,18,30 叉车 叉车维修保养
    内燃、电动叉车都修，门架、转向、电池一次查清，先报价再动手。
  220 11,23 剪叉车,曲臂车 高空车故障检修
    不升不降、倾斜报警、行走没劲，到场先读故障码，常用配件随车带。
  0 6 叉车 叉车月度包养护
    每月上门两次，换油、打黄油、查刹车，一年一签。
14 4 07:30-19:00 1-7 全市 王姐液压
  家里开了二十年液压店，油缸、泵、阀组都有现货，可以现场做油管。
  300 13,1,37 挖掘机,旋挖钻机 液压泵、油缸维修
    爬坡无力、动作慢、憋车，用表测压力，坏哪修哪，不乱换件。
  150 26,14 装载机,推土机 现场压油管
    带扣压机上门，各种接头齐全，半小时接好。
20 2 08:00-18:00 1-5 211,212,213
  跑岛外三个区，压路机、平地机修得多，周末也可以提前约。
  200 5,17,29 压路机,平地机 压路机维修
    不振动、漏油、方向重，到场检查免费，修才收钱。
24 3 00:00-23:59 1-7 全市 春燕道路救援
  渣土车、自卸车、平板车二十四小时抢修，带吊车，能拖能修。
  280 7,19,31 渣土车,自卸车,平板车 货车抢修
    爆胎、气刹漏气、打不着火，全市一小时内到，夜里也出车。
26 4 08:00-17:30 1-6 205,211
  -
  350 3,15,27 汽车吊,随车吊,履带吊 吊车力限器、液压检修
    力限器标定、支腿收放、卷扬异响，有特种设备维修证。
30 1 08:00-18:00 1-7 203
  刚出师两年，手脚勤快，小毛病价格便宜。
  80 6,30 叉车 叉车小修小补
    换灯、换刹车片、补胎，思明区内免上门费。
34 3 07:00-20:00 1-7 205,206 月娥桩机维修
  家里两代人开旋挖、静压桩机，懂操作更懂修，桩基队都找我们。
  400 10,22 旋挖钻机,静压桩机,打桩机 旋挖钻机维修
    动力头、钻杆、主卷扬，常见毛病两小时内修好，不耽误打桩。
38 2 08:30-17:30 1-5 206,213
  吊篮、施工电梯专业检修，十年没出过事故。
  160 24,12 吊篮,施工电梯 吊篮、电梯检修
    安全锁标定、制动器调整，出具检修记录。
41 5 08:00-19:00 1-7 全市 丽珍搅拌站服务
  家里做搅拌站设备售后，电控、计量、主机都能修，可签年保。
  0 20,8 搅拌站,搅拌车 搅拌站检修、年保
    计量不准、主机漏浆、皮带跑偏，停机前先来看，配件按出厂价。
44 3 08:00-18:00 1-6 211,212
  -
  240 9,21,2 推土机,装载机 履带、底盘维修
    四轮一带、变速箱、驱动桥，大修提供代用车。
`

/** What customers have asked the known worker for, and he and the known boss others: in every state. */
const stories: [serviceId: number, customerId: number, step: Repair['step'], hoursAgo: number][] = [
  [1004, 1, 'invited', 2],
  [1005, 11, 'invited', 20],
  [1004, 13, 'agreed', 26],
  [1004, 1, 'finished', 200],
  [1005, 5, 'finished', 420],
  [1005, 17, 'refused', 90],
  [1004, 19, 'cancelled', 130],
  [1007, 2, 'invited', 4],
  [1010, 2, 'agreed', 30],
  [1001, 2, 'finished', 250],
  [1012, 2, 'refused', 160],
  [1003, 2, 'cancelled', 340],
  [1009, 1, 'agreed', 7],
  [1001, 1, 'finished', 60],
  [1011, 1, 'refused', 110],
  [1002, 1, 'cancelled', 300],
]

/**
 * The service is copied, so a later change of its price or state doesn't reach the repair. An
 * agreement comes one hour after the request and an end two hours after it: finished 60 hours ago
 * gives agreed 59 and ended 58 hours ago. Refused and cancelled repairs have an end but no
 * agreement.
 */
function seedRepair(store: Store, [serviceId, customerId, step, hoursAgo]: (typeof stories)[number]) {
  const at = store.now() - hoursAgo * HOUR
  const isAgreed = step === 'agreed' || step === 'finished'
  store.repairs.add({
    id: nextRepairId(store),
    customerId,
    service: { ...store.services.get(serviceId)! },
    step,
    at,
    agreedAt: isAgreed ? at + HOUR : undefined,
    endedAt: step === 'invited' || step === 'agreed' ? undefined : at + 2 * HOUR,
    cancelledBy: step === 'cancelled' ? customerId : undefined,
    deletedBy: [],
  })
}

/**
 * "1-6" becomes the days 1 to 6, and "203,206" the districts with the codes 350203 and 350206.
 * Text without a digit, such as 全市, gives an empty list instead of districts.
 */
function readTerms(hours: string, days: string, districts: string): Terms {
  const [opens = '', closes = ''] = hours.split('-')
  const [first = 0, last = 0] = days.split('-').map(Number)
  return {
    cityId: regionByCode(350200)!.id,
    districtIds: /\d/.test(districts)
      ? districts.split(',').map((code) => regionByCode(Number(`350${code}`))!.id)
      : [],
    days: Array.from({ length: last - first + 1 }, (_, place) => first + place),
    opens,
    closes,
  }
}

/** One after the other, each later than the one before. */
function seedServices(store: Store, provider: Provider, terms: Terms, lines: string[]) {
  // Top entries (parent 0) are passed over. A machine name that isn't among the work types stops
  // the seeding here.
  const machine = (name: string) =>
    store.workTypes.find((type) => type.kind === 2 && type.parent !== 0 && type.name === name)!.id
  // Two lines make a service: the facts, then the description. The facts are split at spaces, so a
  // name can't contain one.
  for (let line = 0; line < lines.length; line += 2) {
    const [price, pictures = '', works = '', name = ''] = lines[line]!.split(' ')
    // Read before adding, so the first service gets id 1001 and is released 90 days ago, the
    // second gets 1002 and is released an hour later.
    const count = store.services.all.length
    store.services.add({
      ...terms,
      id: 1001 + count,
      providerId: provider.id,
      name,
      desc: lines[line + 1]!,
      pictures: pictures.split(',').map((number) => `/uploads/machines/${number}.png`),
      place: placeOf(provider.userId),
      workIds: works.split(',').map(machine),
      price: yuan(Number(price)),
      state: 'offered',
      releasedAt: store.now() - 90 * DAY + count * HOUR,
    })
  }
}

/**
 * Spreads people over the first 19 landmarks by their id: user 8 gets 56 % 19 = 18, user 2 gets
 * 14.
 */
const placeOf = (userId: number) => inStreetsAround(landmarks[(userId * 7) % 19]!, userId)

/** What was finished before the stories, so that the list has its favourites. */
function seedFinished(store: Store, { id, providerId }: Service) {
  const { userId } = store.providers.get(providerId)!
  // Between 2 and 12 repairs, or 14 to 24 for user 8. Service 1001 gives 7007 % 11 = 0, hence 14.
  const count = ((id * 7) % 11) + (userId === 8 ? 14 : 2)
  for (let step = 0; step < count; step++) {
    // Customers are 3 to 44, so users 1 and 2 stay out. Steps of 5 in a circle of 42 don't repeat
    // a customer within 24 rounds. For service 1001 they begin with 38 and 43.
    const customerId = 3 + ((id + step * 5) % 42)
    // Nobody orders from himself, so one repair may drop out. At 500 hours and more these are
    // older than any story, yet younger than the release of the service.
    if (customerId !== userId) seedRepair(store, [id, customerId, 'finished', 500 + step * 31 + (id % 16)])
  }
}

/** Who repairs machines, for how much, and for whom. */
export function seedMaintenance(store: Store) {
  // A new block starts where a line begins with a digit in the first column; prices don't count,
  // since they are indented.
  for (const block of town.trim().split(/\n(?=\d)/)) {
    const [facts = '', desc = '', ...services] = block.split(/\n\s+/)
    const [id, grade, hours = '', days = '', districts = '', name = ''] = facts.split(' ')
    const userId = Number(id)
    const terms = readTerms(hours, days, districts)
    const homePage = desc === '-' ? undefined : { ...terms, desc, place: placeOf(userId), fillsIn: true }
    const provider = store.providers.add({ userId, name, homePage })
    seedServices(store, provider, terms, services)
    // Must follow seedServices, as the certificate covers the machines of these services, without
    // duplicates.
    const own = store.services.filter(({ providerId }) => providerId === provider.id)
    store.certificates.add({
      userId,
      picture: '/uploads/certificates/1.png',
      name: '工程机械维修工职业技能证书',
      grade: Number(grade) as SkillGrade,
      number: `3502${String(userId).padStart(4, '0')}20210618`,
      expiresOn: '2031-06-18',
      workIds: [...new Set(own.flatMap(({ workIds }) => workIds))],
      state: 1,
    })
    // Five days before the first service was released.
    const at = store.now() - 95 * DAY
    book(store, store.users.get(userId)!, 'deposit', yuan(200), { cause: 'deposit', title: '缴纳押金', at })
  }
  // Done before the repairs are added, so their copies of this service say closed too.
  store.services.get(1006)!.state = 'closed'
  for (const service of store.services.all) seedFinished(store, service)
  for (const story of stories) seedRepair(store, story)
}

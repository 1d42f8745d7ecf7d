/*
 * Reads a text table of machines into listings, then plays a table of trades on them. A listing
 * takes three lines, and its place in the table is what the trades mean by machineId, so a new one
 * belongs at the end unless the trades are changed too. Users, kinds of work and circles must be
 * there before. The times of a trade are all counted from its beginning, and its step decides
 * which of them are set.
 */
import type { EquipmentPriceUnit, EquipmentTradeType } from '@contract'
import { ages } from '../equipment/facts'
import type { Equipment, Trade } from '../equipment/records'
import { askForFee, nextTradeId } from '../equipment/trades'
import { nothing, yuan } from '../money'
import { inStreetsAround, landmarks } from '../regions/landmarks'
import type { Store } from '../store'
import { HOUR } from '../time'

/**
 * Owner, kind, machine, pictures, price and fee. Of a machine that is there follow brand, model, condition, date of
 * manufacture and hours of work, of a wanted one its age, number and days. Then title and description.
 */
const listings = `
3 出售 挖掘机 1,13 428000 200 卡特彼勒 320GC 九成新 2021-04-12 4200
  卡特320挖掘机 一手车
  2021年出厂，工时4200小时，发动机和液压泵都没动过，回来就能干活，支持到场试机。
5 出租 汽车吊 3,15,27 1800/天 0 徐工 XCT25 八成新 2019-08-01 6800
  25吨汽车吊出租 带司机
  车况好，司机十年经验，岛内外两小时到场，按天按月都可以谈。
11 求购 叉车 6 45000 0 5年 1 0
  求购二手叉车 3吨
  仓库用，电动的优先，五年以内，手续要齐。
1 出售 装载机 2,14 186000 100 柳工 856H 八成新 2020-06-18 5100
  柳工50装载机 换新机急出
  自己工地用的，按时保养，轮胎去年全换，有发票和合格证，可以过户。
1 出租 曲臂车 11,23 650/天 0 捷尔杰 450AJ 九成新 2022-03-05 1900
  曲臂高空车 16米 日租月租
  幕墙、钢构安装都能用，送到工地，教会操作再走，坏了当天换机。
1 求租 压路机 5 12000/月 0 3年 1 60
  求租22吨压路机 两个月
  翔安市政路基碾压，要带司机，证件齐全，月底结算。
2 出售 挖掘机 25,13 98000 50 久保田 KX163 八成新 2018-11-20 5600
  久保田小挖 带破碎锤
  旧房拆除、管沟开挖都干过，带破碎锤和三个斗，板车可送到工地。
2 出租 叉车 18,30 260/天 0 杭叉 CPD30 九成新 2023-01-09 800
  3吨电动叉车出租
  电池刚换，充一次干一天，仓库、工地都能用，包月更便宜。
2 求购 自卸车 7 130000 30 4年 1 0
  求购后八轮自卸车
  跑渣土用，国五以上，手续齐全能过户，可以现场看车。
7 出售 泵车 4,16 960000 300 三一 SY5350 八成新 2019-05-22 7200
  三一49米泵车 手续齐全
  一直在本地商混站干活，臂架无裂纹，可以验车验机，分期也能谈。
9 出租 挖掘机 37 1300/天 50 小松 PC200 八成新 2018-07-14 8800
  小松200挖机 带司机出租
  司机修坡刷坡都熟，油费由承租方出，可以长期包月。
13 出租 旋挖钻机 10,22 145000/月 500 三一 SR285 九成新 2021-09-30 3600
  三一285旋挖 入岩没问题
  配两名机手，钻头齐全，本地地层熟，桩基队长期合作优惠。
15 出售 推土机 9,21 235000 100 山推 SD16 七成新 2016-10-11 9800
  山推160推土机
  土方队散伙处理，机器一直在用，随时可以上车试。
17 出租 施工电梯 12,24 13500/月 0 中联 SC200 八成新 2020-02-26 6100
  双笼施工电梯 包安装拆卸
  含检测备案，配操作工另算，三十层以内标准节现货。
19 出售 搅拌车 8,20 158000 0 福田 12方 七成新 2017-12-08 11000
  福田12方搅拌车 两台一起出
  商混站淘汰更新，罐体没焊过，单台也可以谈。
21 求租 装载机 14 9000/月 0 不限 2 90
  砂石料场求租50铲车两台
  海沧码头料场，白班，自带司机优先，工资另算。
23 出租 渣土车 19,31 900/天 0 陕汽 德龙 八成新 2019-03-17 8300
  渣土车出租 有市区通行证
  车队八台车，可以按趟也可以按天，消纳场费用另算。
25 出售 汽车吊 27 560000 200 中联 ZTC250 八成新 2018-04-03 9100
  中联25吨吊车转让
  转行出售，年检保险都在，可以帮忙过户，诚心要的来看车。
27 出租 压路机 17,29 8800/月 0 徐工 XS223 八成新 2019-06-21 4700
  22吨单钢轮压路机
  振动有力，不漏油，进场费双方各一半，月租三个月起优惠。
29 求租 剪叉车 23 300/天 0 2年 4 30
  厂房安装求租剪叉车四台
  集美厂房消防管道安装，10米平台高度，要有合格证。
8 出租 装载机 26,38 700/天 0 临工 L955 八成新 2020-10-15 5300
  临工铲车 岛外随叫随到
  自己开，装车快，料场、工地平整都干，半天也接。
6 出售 叉车 42 52000 0 合力 H30 八成新 2019-09-09 3900
  合力3吨柴油叉车
  厂里换电动的，这台闲置，门架没变形，来了就能开走。
31 求购 塔吊 3 320000 200 5年 1 0
  求购6013塔吊一台
  要有产权备案，标准节40米以上，价格合适马上付款。
33 出售 平板车 43 118000 0 东风 天龙 七成新 2017-05-19 12000
  东风平板拖车 拉挖机用
  带爬梯，拉20吨挖机没问题，手续齐全。
1 出售 施工电梯 36 76000 0 中联 SC120 六成新及以下 2014-08-28 14000
  单笼施工电梯 整机处理
  项目完工拆下来的，配件齐全，放在集美仓库，自提。
`

/**
 * The first two are machines that are there, the last two are wanted; readListing tells them apart
 * by the number.
 */
const kinds: Record<string, EquipmentTradeType> = { 出售: 1, 出租: 2, 求购: 3, 求租: 4 }
const units: Record<string, EquipmentPriceUnit> = { 天: 1, 月: 2, 年: 3 }

function readListing(store: Store, facts: string, title: string, content: string) {
  // Fields are split at single spaces, so none may contain one. What follows the first six depends
  // on the kind of listing.
  const [owner, kind, work, pictures, offer, fee, ...rest] = facts.split(' ') as [
    ...[string, string, string, string, string, string],
    ...string[],
  ]
  const userId = Number(owner)
  const type = kinds[kind]!
  // "1800/天" gives the price 1800 and the unit 1. "428000" has no unit, which becomes 0.
  const [price, unit = ''] = offer.split('/')
  const isThere = type <= 2
  // The same columns are read in two ways, and the other reading stays empty. "不限 2 90" of a
  // wanted loader is its age, a number of 2 and 90 days, while brand, model and hours are blank.
  const [brand = '', model = '', condition = '', madeOn = '', hours] = isThere ? rest : []
  const [age = '', count, days] = isThere ? [] : rest
  // Zero or missing numbers become an empty text through the || below: a machine to buy has 0 days
  // and so no duration. The landmark follows from owner and kind: the first listing, of user 3 and
  // type 1, gets number 16.
  return {
    userId,
    type,
    title,
    content,
    pictures: pictures.split(',').map((number) => `/uploads/machines/${number}.png`),
    place: inStreetsAround(landmarks[(userId * 5 + type) % 24]!, userId),
    workId: store.workTypes.find((each) => each.kind === 2 && each.name === work)!.id,
    price: yuan(Number(price)),
    priceUnit: units[unit] ?? 0,
    fee: yuan(Number(fee)),
    facts: {
      mechanical_brand: brand,
      mechanical_model: model,
      date_of_manufacture: madeOn,
      working_hours: Number(hours) || '',
      age_of_manufacture: isThere ? '' : ages.indexOf(age),
      quantity_of_hire: Number(count) || '',
      duration_of_tenancy: Number(days) || '',
    },
    condition,
    works: type === 1 ? '功能正常' : '',
    mobile: store.users.get(userId)!.mobile,
    releaseType: 1,
    circleIds: [],
    onShelf: true,
    deleted: false,
  } satisfies Omit<Equipment, 'id' | 'releasedAt'>
}

/** Who trades a listing with its owner, how far they have come and how many hours ago it began. */
const stories: [machineId: number, partnerId: number, step: Trade['step'], hoursAgo: number][] = [
  [1, 7, 'received', 900],
  [1, 11, 'received', 700],
  // The boss sells, and buys.
  [4, 8, 'asked', 2],
  [4, 10, 'feeDue', 5],
  [4, 40, 'agreed', 30],
  [5, 14, 'received', 260],
  [5, 16, 'cancelled', 50],
  [5, 18, 'asked', 100],
  [6, 22, 'asked', 3],
  [18, 1, 'agreed', 28],
  [14, 1, 'received', 800],
  [2, 1, 'received', 120],
  [15, 1, 'asked', 4],
  [10, 1, 'feeDue', 60],
  [17, 1, 'cancelled', 300],
  // The worker does too.
  [7, 9, 'asked', 3],
  [7, 13, 'feeDue', 6],
  [7, 17, 'agreed', 26],
  [7, 21, 'received', 55],
  [8, 25, 'cancelled', 40],
  [8, 27, 'asked', 110],
  [3, 2, 'asked', 7],
  [9, 15, 'asked', 8],
  [2, 2, 'agreed', 20],
  [19, 2, 'received', 600],
  [21, 2, 'received', 210],
  [24, 2, 'cancelled', 320],
]

/** Machines that are offered and wanted, and trades in every state for the known boss (1) and worker (2). */
export function seedEquipment(store: Store) {
  // The pattern also swallows the indentation, so that titles and descriptions start clean.
  const lines = listings.trim().split(/\n\s*/)
  for (let line = 0; line < lines.length; line += 3) {
    const [facts = '', title = '', content = ''] = lines.slice(line)
    // The line grows by three, so each listing is 15 hours older than the one before. Even the
    // youngest, of 1000 hours ago, came before the oldest trade, of 900 hours ago.
    const releasedAt = store.now() - (1000 + line * 5) * HOUR
    store.equipment.add({ ...readListing(store, facts, title, content), releasedAt })
  }
  const circle = store.circles.find(({ title }) => title === '栋梁建筑集美项目部')!
  // Shown in these circles only by this assignment, as readListing leaves circleIds empty. The
  // group chat of the last one looks for such a machine.
  Object.assign(store.equipment.get(5)!, { releaseType: 2, circleIds: [1, 2, circle.id] })
  store.equipment.all.at(-1)!.onShelf = false

  for (const [machineId, partnerId, step, hoursAgo] of stories) {
    const machine = store.equipment.get(machineId)!
    const at = store.now() - hoursAgo * HOUR
    const after = (hours: number) => at + hours * HOUR
    // Every step but the first implies that the owner has agreed, an hour after the beginning.
    const isAgreed = step !== 'asked'
    // Holds a copy of the machine, so that later changes to the listing's own fields don't reach
    // the trade. The term of 72 hours may be over: the trade asked 100 hours ago ran out 28 hours
    // ago.
    const trade = store.trades.add({
      id: nextTradeId(store),
      machine: { ...machine },
      partnerId,
      step,
      until: after(72),
      at,
      agreedAt: isAgreed ? after(1) : undefined,
      deletedBy: [],
    })
    // Without a fee there is no payment, and such a trade is never paid or settled here.
    if (isAgreed && machine.fee > nothing) {
      // What is left of 24 hours, times 60: 1140 for the fee due since 5 hours ago, and below
      // zero, -2160, for the one of 60 hours ago.
      const payment = askForFee(store, trade, (24 - hoursAgo) * 60)
      // Makes sure that the trade ends with the step of its story, whatever asking for the fee
      // does to it.
      trade.step = step
      // Trade and payment share one time, two hours after the beginning. A fee that is still due
      // stays unpaid.
      if (step !== 'feeDue') Object.assign(payment, { paidAt: (trade.paidAt = after(2)), way: 'money' })
    }
    if (step === 'received' || step === 'cancelled') trade.endedAt = after(20)
    // 72 hours after the end, and only for a paid trade that has got that far. One received after
    // 55 hours is paid but not settled; one of 700 hours ago was settled 608 hours ago.
    if (trade.paidAt && trade.endedAt && after(92) < store.now()) trade.settledAt = after(92)
    if (step === 'cancelled') trade.cancelledBy = partnerId
  }
}

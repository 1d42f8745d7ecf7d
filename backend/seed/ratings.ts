/*
 * Seeds ratings of workers, bosses, circles, repair providers and machines. The inner function
 * tell writes them all: it picks a remark by place and dates the rating by how many of its kind
 * came before. Users, circles, memberships, repairs and trades are read from the store and so must
 * be seeded first. The order of the calls decides which ratings look recent.
 */
import { ratingItems, type RatingKind } from '@contract'
import type { Trade } from '../equipment/records'
import { buyerId } from '../equipment/sides'
import type { Store } from '../store'
import { HOUR } from '../time'

/** What people say, with the score that they mean and the pictures that they add. */
const remarks: Record<RatingKind, [score: number, comment: string, pictures?: number][]> = {
  zp: [
    [5, '干活利索，按时到场，图纸一看就明白，下次还找这位师傅。', 3],
    [4.5, '手艺好，话不多，收工前都把现场清理干净。'],
    [5, '带班有经验，三天的活两天半干完，质量一次通过。', 1],
    [4, '技术没问题，下雨天晚到过一次，提前打了招呼。'],
    [4.5, '安全帽、安全带都自觉戴，放心。'],
    [5, '活做得细，没让我们返过工。', 3],
    [4.5, '人手紧的那几天主动加班，没耽误进度。'],
    [5, '心里有数，不用人盯着。', 1],
    [4, '活做得好，就是性子急了点。'],
    [4.5, '新手跟着学得快，班组里都服气。'],
    [5, '第二次合作了，还是一样靠谱。', 3],
    [4.5, '说好七点到，六点五十就在门口等着了。'],
    [5, '说话算数，答应的活都干完才走。', 1],
    [4, '头两天对现场还不熟，后面就顺手了。'],
    [4.5, '有问题当天就说，不拖到第二天。'],
  ],
  qz: [
    [5, '工钱月底准时到账，一分不少，伙食也不错。'],
    [4.5, '岗位和发布的一样，住宿离工地近。', 2],
    [4, '活有点赶，不过加班费当天就算清楚了。'],
    [5, '老板实在，现场安排得明白，愿意长期合作。', 4],
  ],
  circle: [
    [5, '圈主热心，有活第一时间发出来。'],
    [4.5, '都是干实事的师傅，借工具很方便。', 2],
    [5, '跟着圈子干了两个项目，配合默契。'],
    [4, '人多活也多，希望多组织点技术交流。'],
    [5, '拖工资的老板，圈主直接请出去，放心。'],
    [4.5, '活的单价写得清楚，不用来回问。', 2],
    [5, '群里问图纸，很快就有师傅回。'],
    [4, '大活不多，零活天天有。'],
  ],
  wx: [
    [5, '半小时就到现场，换了液压管立刻能开工。', 2],
    [5, '价格说清楚再动手，修完还教我们怎么保养。'],
    [4.5, '师傅专业，配件齐全，一次修好。', 1],
    [4, '手艺不错，就是路上堵车晚到了一会儿。'],
    [5, '老毛病找了三家都没修好，这次一趟就解决了。', 4],
    [3, '修是修好了，收费比电话里说的高一点。'],
    [4.5, '讲解清楚，旧件都给我看过。'],
    [2.5, '约好上午来，下午才到，耽误了半天工。', 1],
  ],
  sb: [
    [5, '车况和描述一致，试机没问题，手续当天办完。', 3],
    [4.5, '卖家爽快，帮忙联系了拖车。'],
  ],
}

/** What people have said of each other, of circles, repairs and machines. */
export function seedRatings(store: Store) {
  // Counts the ratings per kind, so that the times of one kind don't depend on how many another
  // has.
  const told: Partial<Record<RatingKind, number>> = {}
  // The subject's id belongs to a user, a circle or a machine, depending on the kind. An orderId
  // of 0 is passed where no repair or trade stands behind the rating.
  const tell = (kind: RatingKind, raterId: number, subjectId: number, place: number, orderId: number) => {
    const [score, comment, pictures = 0] = remarks[kind][place % remarks[kind].length]!
    // Later calls get older ratings: the first of a kind is 20 + 7 = 27 hours old, the second 34.
    // Its items lie half a point around the score and are capped at 5, so 4.5 at place 0 gives 4,
    // 4.5, 5 in turn.
    const later = (told[kind] = (told[kind] ?? 0) + 1)
    store.ratings.add({
      kind,
      raterId,
      subjectId,
      orderId,
      score,
      items: Object.keys(ratingItems[kind]).map((_, item) =>
        Math.min(5, score + ((item + place) % 3) / 2 - 0.5),
      ),
      comment,
      pictures: Array.from(
        { length: pictures },
        (_, step) => `/uploads/${kind === 'sb' ? 'machines' : 'sites'}/${place + step + 1}.png`,
      ),
      at: store.now() - (20 + later * 7) * HOUR,
    })
  }

  const bosses = store.users.filter(({ role }) => role === 1)
  const workers = store.users.filter(({ role }) => role === 2)
  workers.forEach(({ id }, place) => {
    // User 2 gets 12 ratings; of the others every third gets none, which leaves workers without a
    // rating to show. Raters are consecutive bosses, so nobody rates the same worker twice while
    // there are at least 12 bosses.
    const count = id === 2 ? 12 : place % 3 === 1 ? 0 : 2 + (place % 4)
    for (let step = 0; step < count; step++)
      tell('zp', bosses[(place + step) % bosses.length]!.id, id, place + step, 0)
  })
  bosses.forEach(({ id }, place) => {
    // The same for bosses, with 12 for user 1 and none for every fourth. With four remarks for
    // this kind, his 12 ratings repeat each of them three times.
    const count = id === 1 ? 12 : place % 4 === 3 ? 0 : 1 + (place % 4)
    for (let step = 0; step < count; step++)
      tell('qz', workers[(place * 3 + step) % workers.length]!.id, id, place + step, 0)
  })
  // In turns, so that each has been rated lately and long ago.
  for (let place = 0; place < 6; place++)
    for (const { id, ownerId } of store.circles.all) {
      // Owners don't rate their own circles, and users 1 and 2 are left out. A circle with fewer
      // than six raters just drops out of the later rounds.
      const raters = store.memberships.filter(
        ({ circleId, userId }) => circleId === id && userId !== ownerId && userId > 2,
      )
      const rater = raters[place]
      if (rater) tell('circle', rater.userId, id, place + id, 0)
    }

  // Only finished repairs can be rated, and those with odd ids stay unrated.
  const repaired = store.repairs.filter(({ step }) => step === 'finished')
  // The known boss and worker still have a repair to rate.
  for (const repair of repaired.filter(({ id, customerId }) => customerId > 2 && id % 2 === 0))
    tell('wx', repair.customerId, repair.service.providerId, repair.id % 100, repair.id)
  const bought = store.trades.filter(({ step }) => step === 'received')
  // Finds the buyer's last received trade in store order. If user 1 has three, the first two get a
  // rating and the third stays open for him.
  const isLast = (trade: Trade) => bought.findLast((each) => buyerId(each) === buyerId(trade)) === trade
  // The known boss and worker still have something to rate.
  for (const trade of bought)
    if (buyerId(trade) > 2 || !isLast(trade))
      tell('sb', buyerId(trade), trade.machine.id, bought.indexOf(trade), trade.id)
}

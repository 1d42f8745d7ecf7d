/*
 * Gives users a past: points and money in their purses, contacts unlocked, lists viewed, resumes
 * sent, favourites, resumes of the bosses and a few companies. Most records are built by two
 * helpers that point from a user to somebody's posting ('zp') or seeker post ('qz'). Users,
 * postings and seeker posts must exist before, and seedCertificates relies on the companies added
 * here.
 */
import { HOUR } from '../time'
import { yuan } from '../money'
import { book } from '../purse'
import type { Store } from '../store'

/** What the people of the town have had to do with each other, the known boss (1) and worker (2) above all. */
export function seedDealings(store: Store) {
  const ago = (hours: number) => store.now() - hours * HOUR
  // The first posting of a user. Every user of role 1 needs one, since the resumes at the end take
  // their kind of work from it.
  const postingOf = (userId: number) => store.postings.find((posting) => posting.userId === userId)!
  const postOf = (userId: number) => store.seekerPosts.find((post) => post.userId === userId)!
  const toPosting = (userId: number, ownerId: number, hours: number) =>
    ({ userId, ownerId, listType: 'zp', listId: postingOf(ownerId).id, at: ago(hours) }) as const
  const toPost = (userId: number, ownerId: number, hours: number) =>
    ({ userId, ownerId, listType: 'qz', listId: postOf(ownerId).id, at: ago(hours) }) as const

  for (const user of store.users.all)
    book(store, user, 'points', 20, { cause: 'welcome', title: '新人奖励', at: ago(80 * 24) })
  for (const [userId, points, money] of [
    [1, 280, 1250],
    [2, 180, 86.5],
  ] as const) {
    const user = store.users.get(userId)!
    // Booked in the order of time: the welcome 80 days ago, the points 72 hours ago, the money 50
    // hours ago.
    book(store, user, 'points', points, { cause: 'points', title: '充值积分', at: ago(72) })
    book(store, user, 'money', yuan(money), { cause: 'topUp', title: '微信充值', at: ago(50) })
  }

  // The number of the boss also sets the time, here 25, 45 and 65 hours ago, so that no two fall
  // together.
  for (const boss of [5, 9, 13]) store.unlocks.add({ ...toPosting(2, boss, boss * 5), way: 'call' })
  for (const boss of [7, 15]) store.unlocks.add({ ...toPost(boss, 2, boss * 4), way: 'call' })
  for (const worker of [4, 8, 12]) store.unlocks.add({ ...toPost(1, worker, worker * 6), way: 'call' })
  for (const worker of [6, 10]) store.unlocks.add({ ...toPosting(worker, 1, worker * 3), way: 'call' })

  // Everybody looks around, so that some postings are viewed more than others.
  for (const { id, role } of store.users.all)
    for (let step = 1; step <= 4; step++) {
      // The range grows with the step, from the first 20 postings to the first 80, so low ids are
      // seen more often. User 4 looks at 13, 25, 37 and 49. Seeker posts work alike, with 15 to
      // 60.
      const seen =
        role === 2
          ? store.postings.get(((id * step * 3) % (20 * step)) + 1)!
          : store.seekerPosts.get(((id * step * 5) % (15 * step)) + 1)!
      // Nobody views a listing of their own.
      if (seen.userId === id) continue
      const listType = role === 2 ? 'zp' : 'qz'
      store.views.add({ userId: id, ownerId: seen.userId, listType, listId: seen.id, at: ago(id + step * 7) })
    }
  for (const worker of [14, 20, 24]) store.views.add(toPosting(worker, 1, worker))
  for (const boss of [3, 11, 17]) store.views.add(toPost(boss, 2, boss * 2))

  for (const boss of [3, 19]) {
    // A sent resume calls the listing postingId and the owner bossId, so the fields are renamed
    // instead of spread.
    const { listId: postingId, ...sent } = toPosting(2, boss, boss)
    store.sentResumes.add({ userId: sent.userId, bossId: boss, postingId, at: sent.at })
  }
  for (const worker of [16, 22])
    store.sentResumes.add({ userId: worker, bossId: 1, postingId: postingOf(1).id, at: ago(worker) })

  for (const boss of [5, 11]) store.favourites.add(toPosting(2, boss, boss))
  for (const worker of [4, 10]) store.favourites.add(toPost(1, worker, worker))

  // Who hires has learnt a trade himself.
  for (const { id, birthday } of store.users.filter(({ role }) => role === 1))
    store.resumes.add({
      id,
      jobStatus: 1,
      startedOn: `${Number(birthday.slice(0, 4)) + 22}-03-01`,
      strengths: '',
      workId: postingOf(id).workId,
      keptWorkIds: id === 1 ? [110, 120, 310] : [],
    })
}

/**
 * Keyed by the user who owns the company; the company takes the same id.
 */
const companies = {
  3: ['厦门德胜劳务有限公司', '厦门市湖里区仙岳路4666号'],
  5: ['福建栋梁建筑工程有限公司', '厦门市集美区诚毅大街88号'],
  11: ['厦门振华装饰工程有限公司', '厦门市思明区湖滨东路93号'],
  15: ['海沧建成机电安装有限公司', '厦门市海沧区翁角西路205号'],
} as const

export function seedCompanies(store: Store) {
  // Object.entries turns the keys into strings, hence Number.
  for (const [id, [name, address]] of Object.entries(companies)) {
    store.companies.add({ id: Number(id), name, address })
    store.users.get(Number(id))!.company = 1
  }
}

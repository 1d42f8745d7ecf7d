import { HOUR } from '../time'
import type { Store } from '../store'

const posts: [userId: number, content: string, pictures: number[], question?: string][] = [
  [1, '集美这边主体封顶了，感谢各位兄弟三个月的拼搏，晚上加菜！', [1, 2, 3]],
  [2, '新买的电动扎丝机，一天能多绑三百个点，手腕也不酸了，推荐给大家。', [4]],
  [2, '梁柱接头核心区箍筋太密，扎不进去怎么办？图纸上是加密区100。', [], '梁柱节点箍筋太密怎么绑'],
  [4, '贴砖留缝到底留多少，我一般留两毫米，空鼓率很低。', [5, 6]],
  [8, '挖机冬天启动困难，先检查电瓶和预热塞，别一直打马达。', [7]],
]

const comments: [postId: number, userId: number, content: string, answers?: number][] = [
  [1, 4, '恭喜老板，质量没得说！'],
  [1, 2, '下个项目还跟着你干。'],
  [2, 10, '什么牌子的？求链接。'],
  [2, 3, '这个确实好用，我们班组配了三把。'],
  [3, 6, '先绑梁底筋，箍筋分段套，最后再调间距。'],
  [2, 1, '给我们工地也带两把。', 3],
  [1, 1, '一言为定，年后集美二期开工就叫你。', 2],
]

/** What the workers' circle talks about, and who follows whom. */
export function seedPosts(store: Store) {
  posts.forEach(([userId, content, pictures, title = ''], place) =>
    store.circlePosts.add({
      userId,
      kind: title ? 'question' : 'post',
      title,
      content,
      pictures: pictures.map((picture) => `/uploads/sites/${picture}.png`),
      likedBy: [3, 6, 10, 12].slice(place % 3),
      deleted: false,
      at: store.now() - (place * 9 + 30) * HOUR,
    }),
  )
  comments.forEach(([postId, userId, content, answered = 0], place) =>
    store.comments.add({
      postId,
      userId,
      threadId: answered,
      answeredId: answered,
      content,
      deleted: false,
      likedBy: [],
      at: store.now() - (28 - place * 4) * HOUR,
    }),
  )
  for (const [userId, followedId] of [
    [4, 1],
    [10, 1],
    [3, 2],
    [6, 2],
    [2, 3],
    [1, 4],
  ] as const)
    store.follows.add({ userId, followedId, at: store.now() - (userId + followedId) * HOUR })
}

/*
 * Ties each shareable kind to its poster, its mini card and the way to their data. A caller picks
 * an entry by the `type` of its options and calls `load`, which fetches the item, reduces it to
 * what the cards read and derives the chat title from that. Both cards of a kind therefore draw
 * from the same shard.
 */
import type { Component } from 'vue'
import { wholeProfile } from '@/features/profile/profile'
import { ask } from '@/request/ask'
import Device from './miniCards/Device.vue'
import Job from './miniCards/Job.vue'
import Square from './miniCards/Square.vue'
import WeiXiu from './miniCards/WeiXiu.vue'
import WeiXiuServer from './miniCards/WeiXiuServer.vue'
import Worker from './miniCards/Worker.vue'
import type { ShareOptions } from './options'
import DeviceShardCard from './posters/DeviceShardCard.vue'
import SquareShardCard from './posters/SquareShardCard.vue'
import WeiXiuServerCard from './posters/WeiXiuServerCard.vue'
import WeiXiuShardCard from './posters/WeiXiuShardCard.vue'
import WorkerShareCard from './posters/WorkerShareCard.vue'
import WorkShareCard from './posters/WorkShareCard.vue'
import * as shards from './shards'

/**
 * `Item` is what the backend sends and `Shard` what the cards take. Only `toShard` sees both, so a
 * renamed field of an answer is dealt with there and not in the cards.
 */
interface Kind<Item, Shard> {
  poster: Component
  miniCard: Component
  fetchItem: (options: ShareOptions) => Promise<Item | undefined>
  /** What the cards read. */
  toShard: (item: Item, options: ShareOptions) => Shard
  /** The line over the card in a chat. */
  title: (shard: Shard) => string
}

/**
 * Being generic, it infers both types anew for each entry and checks that the functions of that
 * entry fit together, which one common record type couldn't do.
 */
const kind = <Item, Shard>({ poster, miniCard, fetchItem, toShard, title }: Kind<Item, Shard>) => ({
  poster,
  miniCard,
  /** Gives nothing, once the user was told why, when the item can't be had. */
  async load(options: ShareOptions) {
    const item = await fetchItem(options)
    if (!item) return
    const shard = toShard(item, options)
    return { shard, title: title(shard) }
  },
})

/** Everything that can be shared as a poster. */
export const kinds = {
  work: kind({
    poster: WorkShareCard,
    miniCard: Job,
    fetchItem: ({ shardId }) => ask('/zp/detail', { id: shardId }),
    toShard: shards.workShard,
    title: () => '',
  }),
  worker: kind({
    poster: WorkerShareCard,
    miniCard: Worker,
    // `wholeProfile` passes undefined through, so a refused request still ends `load` early.
    fetchItem: async ({ shardId }) => wholeProfile(await ask('/user/get_userinfo_byid', { id: shardId })),
    // The card gets the `id` of the options, which is separate from the `shardId` that the profile
    // was fetched with.
    toShard: (profile, { id }) => shards.workerShard(profile, id),
    title: () => '好友向您推荐了一位优质工友',
  }),
  square: kind({
    poster: SquareShardCard,
    miniCard: Square,
    fetchItem: ({ shardId }) => ask('/gyq/personal_gyq_detail', { gyq_id: shardId }),
    // The answer goes on unchanged, so these cards depend directly on the backend's field names.
    toShard: (circle) => circle,
    title: () => '加入圈子，即刻获得优质商机！',
  }),
  device: kind({
    poster: DeviceShardCard,
    miniCard: Device,
    fetchItem: ({ shardId }) => ask('/device/detail', { id: shardId }),
    toShard: shards.deviceShard,
    title: ({ deviceName }) => deviceName,
  }),
  weixiu: kind({
    poster: WeiXiuShardCard,
    miniCard: WeiXiu,
    fetchItem: ({ shardId }) => ask('/weixiu/wx_des', { wx_id: shardId }),
    toShard: shards.weiXiuShard,
    title: () => '好友向您推荐了一位维修技师',
  }),
  weixiu1: kind({
    poster: WeiXiuServerCard,
    miniCard: WeiXiuServer,
    // This kind is found by `serveId`; a `shardId` alone doesn't reach it.
    fetchItem: ({ serveId = '' }) => ask('/weixiu/detail', { wx_id: serveId }),
    toShard: shards.weiXiuServerShard,
    title: ({ info }) => info.name,
  }),
} satisfies Record<ShareOptions['type'], unknown>

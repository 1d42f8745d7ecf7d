import type { LikeFavouriteNoticeItem } from '@contract'

/** What was done with what. */
export const likeActions: Record<LikeFavouriteNoticeItem['list_type'], string> = {
  collection: '收藏了你的动态',
  collection_qz: '收藏了你的圈子',
  devUp: '赞了你的动态',
  wccLike: '赞了你的评论',
}

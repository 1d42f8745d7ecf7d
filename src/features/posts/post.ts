import type { Flag, Likes, PostType, WorkAddress } from '@contract'
import { isMe } from '@/app/me'
import { openPage } from '@/runtime/stack'

/** A post or a question as the app shows it, wherever it comes from. */
export interface Post extends Likes {
  id: number
  type: PostType
  user_id: number
  avatar: string
  name: string
  work_name: string
  /** A place or just a city. */
  area: string
  /** Where a map shows it. */
  place?: WorkAddress
  is_sub: Flag
  title: string
  content: string
  files_url: string[]
  release_time: string
  comments: number
  circle?: { id: number; name: string }
  /** The day that it was saved, among favourites. */
  collection_time_view?: string
}

type Same = Omit<Post, 'avatar' | 'name' | 'area' | 'place' | 'files_url' | 'comments' | 'circle'>

/** The backend's paths call the rest by different names, each by some of these. */
interface Sent extends Same {
  avatar?: string
  user_avatar?: string
  real_name?: string
  user_name?: string
  city?: string
  release_area?: string
  address_name?: string
  address?: string
  lat?: number | string
  lng?: number | string
  files_url?: string[]
  commen_num?: number
  comment_num?: number
  workers_id?: number
  workers_name?: string
  worker_name?: string
}

function placeOf({ address_name = '', address = '', lat, lng }: Sent): WorkAddress | undefined {
  const latitude = Number(lat)
  const longitude = Number(lng)
  return latitude && longitude ? { name: address_name, address, latitude, longitude } : undefined
}

export function toPost(sent: Sent): Post {
  const circle = sent.workers_name ?? sent.worker_name
  return {
    ...sent,
    avatar: sent.avatar ?? sent.user_avatar ?? '',
    name: sent.real_name ?? sent.user_name ?? '',
    area: (sent.city ?? sent.release_area) || sent.address || '',
    place: placeOf(sent),
    files_url: sent.files_url ?? [],
    comments: sent.commen_num ?? sent.comment_num ?? 0,
    circle: sent.workers_id && circle ? { id: sent.workers_id, name: circle } : undefined,
  }
}

/** `tocc` goes straight to what was said to a post. */
export const openPost = ({ id, type }: Pick<Post, 'id' | 'type'>, tocc?: 1) =>
  type === 2 ? openPage('/gyq/detail/wenTiDetail', { id }) : openPage('/gyq/detail/index', { id, tocc })

/** The page of somebody who writes in the workers' circle. */
export const openWriter = (gy_id: number) =>
  openPage('/gyq/detail/gyDynamicInfo', { gy_id, is_mine: isMe(gy_id) ? 1 : 0 })

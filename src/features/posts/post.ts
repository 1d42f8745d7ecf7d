import type { Flag, Likes, PostType, WorkAddress } from '@contract'
import { isMe } from '@/app/me'
import { openPage } from '@/runtime/stack'
import { asList } from '@/tool'

/** A post or a question as the app shows it, wherever it comes from. */
export interface Post extends Likes {
  id: number
  type: PostType
  /** 0 where a list doesn't tell whose it is. */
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

type Same = Pick<Post, 'content' | 'release_time' | 'collection_time_view'> & Likes

/** The backend's paths tell the rest by different names, each by some of these. */
interface Sent
  extends Same, Pick<Post, 'id'>, Partial<Pick<Post, 'type' | 'user_id' | 'is_sub' | 'title' | 'work_name'>> {
  avatar?: string
  user_avatar?: string
  real_name?: string
  userName?: string
  user_name?: string
  city?: string
  release_area?: string
  address_name?: string
  address?: string
  lat?: number | string
  lng?: number | string
  files_url?: string[]
  imgs?: string[]
  commen_num?: number
  comment_num?: number
  workers_id?: number
  workers_name?: string
  worker_name?: string
}

function placeOf({ address_name = '', address = '', lat, lng }: Sent): WorkAddress | undefined {
  const latitude = Number(lat)
  const longitude = Number(lng)
  // Whoever shows no place has still told where he was.
  return address_name && latitude && longitude
    ? { name: address_name, address, latitude, longitude }
    : undefined
}

export function toPost(sent: Sent): Post {
  const circle = sent.workers_name ?? sent.worker_name
  return {
    ...sent,
    id: sent.id,
    // Lists that don't tell hold posts alone.
    type: sent.type ?? 1,
    user_id: sent.user_id ?? 0,
    is_sub: sent.is_sub ?? 0,
    title: sent.title ?? '',
    work_name: sent.work_name ?? '',
    avatar: sent.avatar ?? sent.user_avatar ?? '',
    name: sent.real_name || sent.userName || sent.user_name || '',
    area: (sent.city ?? sent.release_area) || sent.address || '',
    place: placeOf(sent),
    files_url: asList(sent.files_url ?? sent.imgs),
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

/*
 * Pairs each home banner's picture with what opening it does. Publishing and inviting load their
 * feature code only when opened; the import of `Post` is a type and pulls in nothing at run time.
 */
import type { Post } from '@/features/jobs/publish'
import { loadCode } from '@/runtime/load'
import { openPage, switchTab } from '@/runtime/stack'

export const publish = async (post: Post) =>
  (await loadCode(() => import('@/features/jobs/publish'))).publish(post)

const invite = async (url_type?: 'url_scheme') =>
  (await loadCode(() => import('@/features/sharing/invitation'))).shareInvitation({ url_type })

/**
 * The number follows a fixed 0, so 5 gives `banner_home05.png`; only single digits fit this
 * pattern.
 */
const banner = (number: number, alt: string, open: () => unknown) => ({
  img: `/static/images/banner_home0${number}.png`,
  alt,
  open,
})

/** What the app offers its users beside their lists. */
export const boosts = banner(1, '推广权益', () => openPage('/pagesUtils/waiguaUtils'))
export const findWork = banner(2, '找工作', () => switchTab('/pages/zp/index'))
export const hire = banner(3, '发布招聘', () => publish('job'))
export const friends = banner(5, '邀请好友', () => invite())
export const friendsOfHome = { ...friends, open: () => invite('url_scheme') }

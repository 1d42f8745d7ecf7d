import { WORKER } from '@contract'
import { isBoss } from '@/app/me'
import { checkUserAuth } from '@/features/account/checks'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

/** Where a post is written. Whoever has the other role changes it on the way. */
const forms = {
  job: () =>
    storage.get('roleStatus') === WORKER
      ? '/pagesM/handoverNiuRen?menu=pagesQ/faBuZhiWei&type=1'
      : '/pagesQ/faBuZhiWei',
  seeking: () => (isBoss() ? '/pagesM/handoverBoss?menu=pagesZ/zhaoPingFaBu&type=1' : '/pagesZ/zhaoPingFaBu'),
  business: () => '/pagesB/fbBusinessOpt',
}

export type Post = keyof typeof forms

/** Opens the form of a post to users who may publish one. */
export const publish = (post: Post, onOpened?: () => void) =>
  checkUserAuth(async () => {
    if (await openPage(forms[post]())) onOpened?.()
  })

import { defineAsyncComponent, type Component } from 'vue'
import { toast } from '@/runtime/feedback'

const sheet = <Sheet extends Component>(loader: () => Promise<{ default: Sheet }>) =>
  defineAsyncComponent({
    loader,
    onError(_failure, _retry, fail) {
      toast('网络不给力，请稍后重试', 3000)
      fail()
    },
  })

/** The share sheets load when they are first drawn. */
export const ShareComponent = sheet(() => import('./ShareComponent.vue'))
export const BasicSharePage = sheet(() => import('./BasicSharePage.vue'))
export type { ShareOptions } from './options'

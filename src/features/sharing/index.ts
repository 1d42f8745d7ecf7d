import { lazy } from '@/runtime/load'

/** The share sheets load when they are first drawn. */
export const ShareComponent = lazy(() => import('./ShareComponent.vue'))
export const BasicSharePage = lazy(() => import('./BasicSharePage.vue'))
export type { ShareOptions } from './options'

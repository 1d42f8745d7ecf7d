import { loadCode } from '@/runtime/load'
import type { FindRoute, Route } from '@/runtime/route'
import Home from './pages/index/index.vue'

/**
 * The tab pages, and the job that most first taps open: none of them waits for the table. Home comes with the app
 * itself, so that nothing stands between the start and the first list.
 */
const atHand: Record<string, Route> = {
  '/pages/index/index': {
    title: 'Zentrovi',
    tab: true,
    refresh: true,
    load: async () => ({ default: Home }),
  },
  '/pages/zp/index': {
    title: '找工作',
    tab: true,
    refresh: true,
    load: () => import('./pages/zp/index.vue'),
  },
  '/pages/my/index': { title: '我的', tab: true, load: () => import('./pages/my/index.vue') },
  '/pagesZ/zhaoPingXiangQin': { load: () => import('./pagesZ/zhaoPingXiangQin.vue') },
}

const table = () => import('./table')
/** Every other page. */
export const loadTable = () => loadCode(table)

export const findRoute: FindRoute = (path) =>
  atHand[path] ?? loadTable().then(({ findInTable }) => findInTable(path))

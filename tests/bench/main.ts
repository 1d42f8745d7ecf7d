/*
 * Starts the page runtime with two routes of its own: `/list` opens first and comes with this
 * bundle, while the code of `/job` is loaded on demand.
 */
import '@/global.css'
import { createApp } from 'vue'
import type { Route } from '@/runtime/route'
import { startPages } from '@/runtime/stack'
import JobList from './JobList.vue'

const routes: Record<string, Route> = {
  '/list': { refresh: true, load: async () => ({ default: JobList }) },
  '/job': { title: '职位', bar: '#fff', load: () => import('./JobDetail.vue') },
}

const app = createApp({ render: () => null })
void startPages(app, document.getElementById('app')!, {
  findRoute: (path) => routes[path],
  home: '/list',
  quit: () => {},
})

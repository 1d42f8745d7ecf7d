import './global.css'
import { createApp } from 'vue'
import { autoLogin } from './app/autoLogin'
import { askConsent } from './app/consent'
import { globalData } from './app/globalData'
import App from './App.vue'
import { offerSignIn } from './features/account/offerSignIn'
import { onPhone } from './phone/device'
import { quitApp } from './phone/system'
import { mendPictures } from './picture'
import { findRoute, loadTable } from './routes/tabs'
import { whenSettled } from './runtime/settled'
import { on } from './runtime/events'
import { loadCode } from './runtime/load'
import { startPages } from './runtime/stack'
import { storage } from './runtime/storage'
import { setRoleTab } from './runtime/tabBar'

async function quit() {
  globalData.MyImChat?.destroy()
  await quitApp()
}

// Whoever's session has ended signs in over the page and goes on there, unless somebody else ended it.
on('LoginAuthPop', async () => {
  const { checkRefusal } = await loadCode(() => import('./app/session'), Infinity)
  if (!(await checkRefusal())) await offerSignIn({ stays: true })
})
on('signInNeeded', () => offerSignIn())

async function before() {
  const agreed = await askConsent()
  if (agreed) {
    autoLogin()
    setRoleTab(storage.get('roleStatus'))
  }
  return agreed
}

async function start() {
  const followVisit = onPhone && (await import('./phone/lastVisit')).resumeVisit()
  const app = createApp(App)
  app.mount('#app')
  const pages = document.getElementById('pages')!
  const started = await startPages(app, pages, { findRoute, home: '/pages/index/index', quit, before })
  if (!started) return
  // Before anything is tapped on what has come back.
  if (followVisit) void followVisit()
  whenSettled(() => {
    // Spares the first tap the wait.
    void loadTable().catch(() => {})
    void loadCode(() => import('./app/application'), Infinity).then(({ startApplication }) =>
      startApplication(),
    )
    if (onPhone)
      void loadCode(() => import('./app/backgroundNews'), Infinity).then(({ announceNews }) => announceNews())
    if (storage.get('unsentMessages')) void loadCode(() => import('./request/outbox'), Infinity)
    if (storage.get('openSteps')) void loadCode(() => import('./features/chat/openSteps'), Infinity)
    void loadCode(() => import('./features/wallet/storePurchases'), Infinity).then(({ watchPurchases }) =>
      watchPurchases(),
    )
  })
}

mendPictures()
// In a turn of its own. Otherwise a browser whose tools are open reads all the code once more to name this line as the
// origin of the first history entry, and measures that too.
queueMicrotask(start)

import './global.css'
import { createApp } from 'vue'
import { askConsent } from './app/consent'
import { globalData } from './app/globalData'
import { autoLogin } from './app/session'
import App from './App.vue'
import { quitApp } from './phone/system'
import { findRoute, loadTable } from './routes/tabs'
import { whenSettled } from './runtime/settled'
import { startPages } from './runtime/stack'
import { storage } from './runtime/storage'
import { setRoleTab } from './runtime/tabBar'

async function quit() {
  globalData.MyImChat?.destroy()
  await quitApp()
}

async function start() {
  const app = createApp(App)
  app.mount('#app')
  if (!(await askConsent())) return quit()
  autoLogin()
  setRoleTab(storage.get('roleStatus'))
  await startPages(app, document.getElementById('pages')!, { findRoute, home: '/pages/index/index', quit })
  whenSettled(() => {
    // Spares the first tap the wait.
    void loadTable()
    void import('./app/application').then(({ startApplication }) => startApplication())
  })
}

void start()

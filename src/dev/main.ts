/** The app with another first page: it shows each shared piece in all its states. */
import '../global.css'
import { createApp } from 'vue'
import App from '../App.vue'
import { startPages } from '../runtime/stack'

const home = '/pieces'
const pieces = { title: 'Pieces', bar: '#fff', load: () => import('./pieces.vue') }

const app = createApp(App)
app.mount('#app')
void startPages(app, document.getElementById('pages')!, {
  findRoute: (path) =>
    path === home ? pieces : import('../routes/tabs').then(({ findRoute }) => findRoute(path)),
  home,
  quit: () => {},
})

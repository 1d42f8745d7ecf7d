import { defineAsyncComponent, type Component } from 'vue'
import { toast } from './feedback'

const longestPause = 5000

/** What has come. The browser, asked for it again, would look for it in a turn of its own. */
const loaded = new WeakMap<() => unknown, unknown>()

/** Code can get lost on a bad network: it is asked for again, after ever longer pauses. */
export async function loadCode<Code>(load: () => Promise<Code>, tries = 3): Promise<Code> {
  if (loaded.has(load)) return loaded.get(load) as Code
  for (let tried = 1; ; tried++) {
    try {
      const code = await load()
      loaded.set(load, code)
      return code
    } catch (failure) {
      if (tried >= tries) throw failure
    }
    await new Promise((done) => setTimeout(done, Math.min(longestPause, tried * 300)))
  }
}

/** A part of a page that loads when it is first drawn. It shows once its code has come, however late. */
export const lazy = <Part extends Component>(load: () => Promise<{ default: Part }>) =>
  defineAsyncComponent(() =>
    loadCode(load).catch(() => {
      toast('网络不给力，正在重试')
      return loadCode(load, Infinity)
    }),
  )

import { onBeforeUnmount, shallowRef, type Component } from 'vue'
import { loadCode } from '@/runtime/load'
import { topPage } from '@/runtime/stack'

interface Scene {
  view: Component
  props: object
  leave: (outcome: unknown) => void
}

/** What the phone shows over the app: its dialer, its camera, another app. In a browser these are views of ours. */
export const scene = shallowRef<Scene>()

/** Shows a view until it emits `leave` with an outcome. */
export async function onStage<Outcome>(load: () => Promise<{ default: Component }>, props: object = {}) {
  const { default: view } = await loadCode(load)
  const outcome = await new Promise<unknown>((leave) => (scene.value = { view, props, leave }))
  scene.value = undefined
  return outcome as Outcome
}

/** For a view on the stage: the back key closes it, not the page below it. */
export function useBackKey(close: () => void) {
  const release = topPage()?.hook('backPress', () => {
    close()
    return true
  })
  onBeforeUnmount(() => release?.())
}

export interface Choice<Outcome> {
  text: string
  outcome: Outcome
  /** The choice that a user would normally take. */
  main?: true
}

interface Sheet<Outcome> {
  /** Which part of the phone acts, such as "电话" or "微信". */
  title: string
  lines?: string[]
  image?: string
  /** The back key takes the last one. */
  choices: Choice<Outcome>[]
}

/** Tells what the phone would do now and lets the user choose how it ends. */
export const askOutcome = <Outcome>(sheet: Sheet<Outcome>) =>
  onStage<Outcome>(() => import('./views/OutcomeSheet.vue'), sheet)

import type { Component } from 'vue'
import { loadCode } from '@/runtime/load'
import { showScreen } from '@/runtime/stack'
import { refuseOnPhone } from './device'

/**
 * Shows a view over everything until it emits `leave` with an outcome. What the phone itself would show, its dialer or
 * another app, is a view of ours in a browser.
 */
export async function onStage<Outcome>(load: () => Promise<{ default: Component }>, props: object = {}) {
  const { default: view } = await loadCode(load)
  return (await showScreen(view, props)) as Outcome
}

export interface Choice<Outcome> {
  text: string
  outcome: Outcome
  /** The choice that a user would normally take. */
  main?: true
}

interface Sheet<Outcome> {
  /** In a browser: which part of the phone acts, such as "电话" or "微信". */
  title: string
  lines?: string[]
  image?: string
  /** The back key takes the last one. */
  choices: Choice<Outcome>[]
}

/** Lets the user choose. */
export const choose = <Outcome>(sheet: Sheet<Outcome>) =>
  onStage<Outcome>(() => import('./views/OutcomeSheet.vue'), sheet)

/** In a browser: tells what the phone would do now and lets the user choose how it ends. */
export async function askOutcome<Outcome>(sheet: Sheet<Outcome>) {
  refuseOnPhone(sheet.title)
  return choose(sheet)
}

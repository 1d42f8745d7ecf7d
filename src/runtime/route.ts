import type { Component } from 'vue'

/** How a page looks and behaves before its own code says anything. */
export interface Route {
  title?: string
  /** Colour of the title bar. A page without one draws its own bar. */
  bar?: string
  /** Pulling the page down refreshes it. */
  refresh?: true
  /** A page of the bottom tab bar. */
  tab?: true
  /** Lies over the page that opened it, which stays visible. */
  dialog?: true
  /** How the page makes room for the on-screen keyboard. */
  keyboard?: 'resize' | 'pan'
  load: () => Promise<{ default: Component }>
}

export type FindRoute = (path: string) => Route | undefined | Promise<Route | undefined>

/*
 * Holds the state of the tab bar in one reactive object, which code elsewhere can read and watch.
 * The exported setters address a tab by its index and go through `change`, which merges the given
 * fields into the item in place, so the fields left out keep their values.
 */
import { reactive } from 'vue'
import { BOSS } from '@contract'

interface Look {
  text: string
  iconPath: string
  selectedIconPath: string
}

interface Item extends Look {
  path: string
  badge: string
  redDot: boolean
}

const icons = (name: string) => ({
  iconPath: `static/tabar-icon/${name}.png`,
  selectedIconPath: `static/tabar-icon/${name}-selected.png`,
})
const item = (text: string, path: string, icon: string): Item => ({
  text,
  path,
  ...icons(icon),
  badge: '',
  redDot: false,
})

export const tabBar = reactive({
  hidden: false,
  items: [
    item('首页', '/pages/index/index', 'home'),
    item('找工作', '/pages/zp/index', 'zp'),
    item('我的', '/pages/my/index', 'my'),
  ],
})

const change = (index: number, values: Partial<Item>) => {
  // An index without an item, such as 3, changes nothing.
  const changed = tabBar.items[index]
  if (changed) Object.assign(changed, values)
}

/**
 * Badge and red dot exclude each other: each of these three writes both fields.
 */
export const setTabBarBadge = (index: number, badge: string) => change(index, { badge, redDot: false })
export const showTabBarRedDot = (index: number) => change(index, { badge: '', redDot: true })
export const removeTabBarBadge = (index: number) => change(index, { badge: '', redDot: false })

/** The second tab follows the role: a boss looks for workers, everybody else for work. */
export const setRoleTab = (role: number | string) =>
  change(1, role === BOSS ? { text: '招牛人', ...icons('qz') } : { text: '找工作', ...icons('zp') })

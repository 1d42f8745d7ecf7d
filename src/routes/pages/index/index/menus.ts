/*
 * Provides the starting menus of Home and decides what a tap on a menu does, going by its numeric
 * `type`. `jump` looks among the pages for signed-in users first and then among the steps open to
 * everybody, so a type belongs in one of the two tables. The tables also know types that the
 * default menus don't use, such as 4 and 8 to 15.
 */
import { BOSS, WORKER, type HomeMenuItem, type Role } from '@contract'
import { picture } from '@/picture'
import { openPage, switchTab } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import type { HomeAddress } from './useHomeAddress'

const item = (title: string, type: number, icon: string): HomeMenuItem => ({
  title,
  type,
  icon: picture(`/static/img/index/${icon}.png`),
})

/** Until the backend's own list arrives. */
export const defaultMenus = [
  item('找工作', 0, 'icon_home_job'),
  item('招牛人', 1, 'icon_home_recruitment'),
  item('设备', 2, 'icon_home_device'),
  item('维修', 3, 'icon_icon_home_repair'),
  item('AI简历', 5, 'icon_AI_resume'),
  item('欠薪投诉', 6, 'icon_home_apprentice'),
  item('法律援助', 7, 'icon_legal_aid'),
]

/**
 * Has no leading slash: the handover page gets it as it stands, while `switchTab` gets it with one
 * added.
 */
const findWork = 'pages/zp/index'

/** Whoever has the other role changes it on the way. */
const findWorkUnless = (other: Role, handover: string) =>
  storage.get('roleStatus') === other ? openPage(handover, { menu: findWork }) : switchTab(`/${findWork}`)

/** What menus open for everybody, by their `type`. */
const open: Record<number, (address: HomeAddress) => unknown> = {
  0: () => findWorkUnless(BOSS, '/pagesM/handoverBoss'),
  1: () => findWorkUnless(WORKER, '/pagesM/handoverNiuRen'),
  // The coordinates are undefined until the address has a position.
  2: ({ latitude, longitude }) => openPage('/pagesEquipment/saleEquipment', { latitude, longitude }),
  3: ({ latitude, longitude }) => openPage('/pagesMaintenance/index', { latitude, longitude }),
}

/** What they open for signed-in users. */
const memberPages: Record<number, string> = {
  4: '/aiChat/index',
  5: '/aiResume/index',
  6: '/wageArrears/index',
  7: '/wageArrears/legalAid',
  8: '/pagesB/index',
  9: '/pagesInformation/zhaoCaiIndex?pageId=0',
  10: '/pagesInformation/zhaoCaiIndex?pageId=1',
  11: '/pagesInformation/zhaoCaiIndex?pageId=2',
  12: '/pagesInformation/qiYeIndex',
  13: '/pagesInformation/projectIndex',
  14: '/pagesInformation/partyA',
  15: '/pagesInformation/contractor',
}

export function jump(
  type: number,
  address: HomeAddress,
  whenSignedIn: (step: () => unknown) => Promise<void>,
) {
  // Type 5 opens its page through `whenSignedIn`, type 2 runs its step at once with the address,
  // and a type in neither table, such as 99, does nothing.
  const page = memberPages[type]
  return page ? whenSignedIn(() => openPage(page)) : open[type]?.(address)
}

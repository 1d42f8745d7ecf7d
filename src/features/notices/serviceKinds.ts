import type { ServiceKind } from '@contract'

const icon = (name: string) => `/static/img/xx/icon_${name}_service.png`

interface Look {
  name: string
  tab: string
  icon: string
}

/** What service notices are about, in the order of their tabs. */
export const serviceKinds: Record<ServiceKind, Look> = {
  qz_service: { name: '求职服务', tab: '求职', icon: icon('qz') },
  zp_service: { name: '招聘服务', tab: '招聘', icon: icon('zp') },
  sb_service: { name: '设备服务', tab: '设备', icon: icon('sb') },
  wx_service: { name: '维修服务', tab: '维修', icon: icon('wx') },
  pay_service: { name: '支付服务', tab: '支付', icon: icon('pay') },
}

/** A notice of a kind that came after this version of the app shows in general words. */
export const lookOf = (kind: string): Pick<Look, 'name' | 'icon'> =>
  serviceKinds[kind as ServiceKind] ?? { name: '服务消息', icon: '/static/img/xx/icon_xx_service.png' }

import { toast } from '@/runtime/feedback'
import type { PermissionItem } from './dialog'
import { explain } from './explain'
import { checkLocationPermission, keepConsent, refreshLocation } from './position'

declare global {
  interface AppStorage {
    /** The user has answered the prompt, one way or the other. It never comes back. */
    hasAgreedPermissionLocation: boolean
  }
}

const items: PermissionItem[] = [
  {
    img: '/static/img/generalPurpose/icon_permission_location.png',
    title: '地理位置',
    content: [
      '1、为您推荐附近的招聘岗位，附近的人脉圈子、设备、维修等信息；',
      '2、展示您所在区域的求职机会；',
      '3、提供更精准的职场相关服务；',
    ].join('\n'),
  },
]

const tellWithout = () => toast('未授权位置权限，定位功能无法使用', 2000)

/** Says what the position is for. The phone itself asks when the first fix is taken. */
export function contListLocationPermission() {
  explain({
    title: '开启你的位置',
    content: '为APP能够正常使用以及提供更完整的服务，APP需要申请以下权限：',
    contentTips: '我们仅在您使用定位功能时获取位置，不会在后台持续追踪',
    contentList: JSON.stringify(items),
    cancelText: '暂不授权',
    confirmText: '下一步',
    async confirm() {
      keepConsent(true)
      await refreshLocation()
      // A fix that fails or takes long is no refusal.
      if (!(await checkLocationPermission())) tellWithout()
    },
    cancel() {
      keepConsent(false)
      tellWithout()
    },
  })
}

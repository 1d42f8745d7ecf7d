import { shareText } from '@/phone/wechat'
import { toast } from '@/runtime/feedback'
import { ask } from '@/request/ask'

interface Invitation {
  title?: string
  /** The kind of address, where it isn't the backend's choice. */
  url_type?: 'url_scheme'
}

/** Invites a friend in a WeChat chat to join. */
export async function shareInvitation({ title = '邀请注册', url_type }: Invitation = {}) {
  const link = await ask('/user/generate_wx_url', { path: '/pages/index/index', params: {}, url_type })
  if (link && (await shareText(`${title}：${link.url}`))) toast('分享成功', 2000, 'success')
}

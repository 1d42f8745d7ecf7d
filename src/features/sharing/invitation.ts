import { shareText } from '@/phone/wechat'
import { toast } from '@/runtime/feedback'
import { ask } from '@/request/ask'

/** Invites a friend in a WeChat chat to join. */
export async function shareInvitation() {
  const link = await ask('/user/generate_wx_url', {
    path: '/pages/index/index',
    params: {},
    url_type: 'url_scheme',
  })
  if (link && (await shareText(`邀请注册：${link.url}`))) toast('分享成功', 2000, 'success')
}

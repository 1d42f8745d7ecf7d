import type { GroupWorksInfo } from '@contract'
import { isBoss, isMe } from '@/app/me'
import type { Tool } from '@/features/chat/ChatInput/ToolPanel.vue'
import { toast } from '@/runtime/feedback'
import { openPage } from '@/runtime/stack'

/** What a member can publish to his circle from its chat. */
export function publishingTools({ id, name, create_user_id }: GroupWorksInfo): Tool[] {
  /** The form is for this circle alone. */
  const publish = (path: string) => () =>
    openPage(path, {}, { circleXuanZhongVal: [{ id, title: name, disabled: true }] })
  const release = () =>
    isBoss() ? openPage('/pagesMyCircle/createRelease', { id }) : toast('请切换到boss后发布招聘')
  return [
    ...(isMe(create_user_id) ? [{ text: '发布招聘', image: 'icon_recruitment', run: release }] : []),
    { text: '发布商机', image: 'icon_fbBusiness', run: publish('/pagesB/fbBusinessOpt') },
    { text: '发布设备', image: 'icon_fbSb', run: publish('/pagesEquipment/publish/index') },
  ]
}

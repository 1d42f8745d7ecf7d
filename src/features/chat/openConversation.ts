import type { Conversation } from '@contract'
import { handoverPages } from '@/features/account/handover'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

const pages: Record<Conversation['type'], string> = {
  C2C: '/pagesX/chat',
  PRIVATE_C2C: '/pagesX/privateChat',
  GROUP: '/pagesX/groupChat',
}

/** Rows that gather applications lead to where these are answered. */
const tasks: Partial<Record<string, string>> = {
  C2CorderTask: '/pagesX/jiedansq',
  C2CgyqTask: '/pagesX/ruquanshenqing',
}

/** Opens a conversation of the list. One from the user's other role first offers to change back to it. */
export const openConversation = ({ type, conversationID, room_id, role_status }: Conversation) =>
  type === 'GROUP' || role_status === storage.get('roleStatus')
    ? openPage(tasks[conversationID] ?? pages[type], {
        conversationID: conversationID.replace(type, ''),
        room_id,
      })
    : openPage(handoverPages[role_status])

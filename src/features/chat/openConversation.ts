import type { Conversation } from '@contract'
import { openPage } from '@/runtime/stack'

const pages = { C2C: '/pagesX/chat', PRIVATE_C2C: '/pagesX/privateChat', GROUP: '/pagesX/groupChat' }

/** Rows that gather applications lead to where these are answered. */
const tasks: Partial<Record<string, string>> = {
  C2CorderTask: '/pagesX/jiedansq',
  C2CgyqTask: '/pagesX/ruquanshenqing',
}

/** Opens a conversation of the list. Only those of two say of what type they are. */
export const openConversation = ({ type = 'GROUP', conversationID, room_id }: Conversation) =>
  openPage(tasks[conversationID] ?? pages[type], {
    // That of a circle can be a number.
    conversationID: String(conversationID).replace(type, ''),
    room_id,
  })

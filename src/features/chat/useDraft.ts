import { computed, shallowReactive } from 'vue'
import { me } from '@/app/me'
import { usePage } from '@/runtime/page'
import { storage } from '@/runtime/storage'

/** What was begun in each chat. */
const drafts = shallowReactive(new Map<string, string>())

/** The text that the user writes in a chat. What he hasn't sent waits there for his return. */
export function useDraft() {
  const { path, query } = usePage()
  const key = [me()?.id, storage.get('roleStatus'), path, query.conversationID].join()
  return computed({
    get: () => drafts.get(key) ?? '',
    set: (text) => drafts.set(key, text),
  })
}

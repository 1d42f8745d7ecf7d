/*
 * Keeps the searched words in memory and in storage, with a flag for editing them. Additions are
 * stored at once, removals when editing finishes or the next word is added.
 */
import { shallowReactive } from 'vue'
import { storage } from '@/runtime/storage'

declare global {
  interface AppStorage {
    /** What was searched for, oldest first. */
    keywordHistoryList: string[]
  }
}

export type KeywordHistory = ReturnType<typeof useKeywordHistory>

export function useKeywordHistory() {
  const save = () => storage.set('keywordHistoryList', history.words)

  const history = shallowReactive({
    words: storage.get('keywordHistoryList') || [],
    editing: false,
    // Blank words and repeats are dropped; a repeat keeps its old place. The list is replaced,
    // since shallowReactive wouldn't notice a push.
    add(word: string) {
      if (!word.trim() || history.words.includes(word)) return
      history.words = [...history.words, word]
      save()
    },
    edit() {
      history.editing = true
    },
    // Removing the last word ends editing, which also stores the empty list.
    remove(word: string) {
      history.words = history.words.filter((other) => other !== word)
      if (!history.words.length) history.finish()
    },
    clear() {
      history.words = []
      history.finish()
    },
    finish() {
      save()
      history.editing = false
    },
  })
  return history
}

import { readonly, shallowRef } from 'vue'

/** One player serves all voice messages: a new one ends the last. */
const player = new Audio()
const current = shallowRef('')

/** The id of the message that sounds. */
export const playing = readonly(current)

export function stopVoice() {
  player.pause()
  current.value = ''
}

export function playVoice(id: string, url: string) {
  current.value = id
  player.src = url
  player.play().catch(() => {
    if (current.value === id) current.value = ''
  })
}

player.addEventListener('ended', stopVoice)

import { onBeforeUnmount } from 'vue'

const speed = 150

/** Lets a text run in letter by letter. `write` gets as much of it as shows. */
export function useTypedText(write: (text: string) => void) {
  let text = ''
  let shown = 0
  let timer = 0

  function step() {
    write(text.slice(0, ++shown))
    if (shown >= text.length) clearInterval(timer)
  }
  onBeforeUnmount(() => clearInterval(timer))

  return {
    start(next: string) {
      clearInterval(timer)
      text = next
      shown = 0
      write('')
      if (text) timer = window.setInterval(step, speed)
    },
    /** Shows the rest at once: the user goes on with it. */
    finish() {
      clearInterval(timer)
      if (shown < text.length) write(text)
      shown = text.length
    },
  }
}

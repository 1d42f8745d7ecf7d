import { inject, onMounted, provide, type InjectionKey } from 'vue'

const downloads: InjectionKey<Promise<unknown>[]> = Symbol()

/** For a card: runs a step once, when all the pictures on it have arrived. */
export function whenPicturesAreIn(step: () => void) {
  const pictures: Promise<unknown>[] = []
  provide(downloads, pictures)
  onMounted(() => Promise.all(pictures).then(step))
}

/** For a picture: its card waits for it. */
export const letCardWait = (download: Promise<unknown>) => inject(downloads)!.push(download)

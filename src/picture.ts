import { onPhone } from './phone/device'
import { settings } from './settings'

/** Where the backend serves the app's own pictures. */
export const pictureBase = `${settings.host}/wxapp`

/** What an app on a phone brings along: icons for a start without a network, and what no other backend has. */
const isBrought = (path: string) => /^\/static\/(own|tabar-icon)\//.test(path)

/** The address of a picture whose path begins "/static/". */
export const picture = (path: string) => (onPhone && isBrought(path) ? '/wxapp' : pictureBase) + path

/** Stands for somebody without a picture. */
export const noFace = picture('/static/img/index/default@2x.png')

/** What somebody's picture needs. In a list it loads when it comes near. */
export const face = (avatar: string | undefined, size: number, atOnce = false) => ({
  // Another face gets another element: the old one would stay beside the new name until it loads.
  key: avatar,
  class: 'user-face',
  // Before the address: an iPhone asks for the picture as soon as it has that.
  loading: atOnce ? ('eager' as const) : ('lazy' as const),
  src: avatar || noFace,
  alt: '',
  width: size,
  height: size,
})

const kept: HTMLImageElement[] = []

/** Like `picture`, for the first screen of a page: asked for with the page's code, it is there when the page shows. */
export function readyPicture(path: string) {
  const image = new Image()
  image.src = picture(path)
  kept.push(image)
  return image.src
}

const firstPause = 1000

/** Hides the pictures that get lost on the way and asks for them again, after ever longer pauses, until they are there. */
export function mendPictures() {
  const pauses = new WeakMap<HTMLImageElement, number>()

  function askAgain(image: HTMLImageElement) {
    // Unless it is on its way, or nobody shows it any more.
    if (pauses.has(image) && image.complete && image.isConnected) image.setAttribute('src', image.src)
  }
  function lose({ target: image }: Event) {
    if (!(image instanceof HTMLImageElement) || !image.getAttribute('src')) return
    const pause = pauses.get(image) ?? firstPause
    pauses.set(image, pause * 2)
    image.dataset.lost = ''
    setTimeout(askAgain, pause, image)
  }
  function find({ target: image }: Event) {
    if (image instanceof HTMLImageElement && pauses.delete(image)) delete image.dataset.lost
  }

  document.addEventListener('error', lose, true)
  document.addEventListener('load', find, true)
  addEventListener('online', () => {
    for (const image of document.querySelectorAll<HTMLImageElement>('[data-lost]')) {
      pauses.set(image, firstPause)
      askAgain(image)
    }
  })
}

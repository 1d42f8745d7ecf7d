import { settings } from './settings'

/** Where the backend serves the app's own pictures. */
export const pictureBase = `${settings.host}/wxapp`

/** The address of a picture whose path begins "/static/". */
export const picture = (path: string) => pictureBase + path

const kept: HTMLImageElement[] = []

/** Like `picture`, for the first screen of a page: asked for with the page's code, it is there when the page shows. */
export function readyPicture(path: string) {
  const image = new Image()
  image.src = picture(path)
  kept.push(image)
  return image.src
}

/** Asks again for the pictures that got lost without a network. */
export function reloadPictures() {
  for (const image of document.images)
    if (image.src && image.complete && !image.naturalWidth) image.setAttribute('src', image.src)
}

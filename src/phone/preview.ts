import { onStage } from './stage'

/** Shows pictures full screen, one of them first. The missing face of a newcomer shows nothing. */
export async function previewPictures(images: string[], startPosition = 0) {
  if (images[startPosition])
    await onStage<void>(() => import('./views/PicturePreview.vue'), { images, startPosition })
}

/** Plays a video full screen. Answers "hold" when the user's finger rested on it, nothing when they left it. */
export const playVideo = (address: string, poster: string) =>
  onStage<'hold' | undefined>(() => import('./views/VideoPlayer.vue'), { address, poster })

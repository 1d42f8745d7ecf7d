import { onStage } from './stage'

/** Shows pictures full screen, one of them first. The missing face of a newcomer shows nothing. */
export async function previewPictures(images: string[], startPosition = 0) {
  if (images[startPosition])
    await onStage<void>(() => import('./views/PicturePreview.vue'), { images, startPosition })
}

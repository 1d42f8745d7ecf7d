import { onStage } from './stage'

/** Shows pictures full screen, one of them first. */
export const previewPictures = (images: string[], startPosition = 0) =>
  onStage<void>(() => import('./views/PicturePreview.vue'), { images, startPosition })

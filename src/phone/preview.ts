import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'

/** Shows pictures full screen, one of them first. */
export const previewPictures = (images: string[], startPosition = 0) =>
  showImagePreview({ images, startPosition, teleport: '#app' })

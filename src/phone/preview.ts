/** Shows pictures full screen, one of them first. What draws them loads with the first tap. */
export async function previewPictures(images: string[], startPosition = 0) {
  const [{ showImagePreview }] = await Promise.all([
    import('vant/es/image-preview'),
    import('vant/es/image-preview/style'),
  ])
  showImagePreview({ images, startPosition, teleport: '#app' })
}

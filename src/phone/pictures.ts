/** Lets the user choose pictures from the album or the camera. Gives none when they change their mind. */
export function choosePictures(most: number, accept = 'image/*') {
  return new Promise<File[]>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = accept
    input.multiple = most > 1
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, most))
    input.oncancel = () => resolve([])
    input.click()
  })
}

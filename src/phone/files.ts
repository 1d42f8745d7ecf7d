/** Bytes as a data URL. */
export const toDataUrl = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })

/** The bytes at an address as a data URL: a web address, or a file that the phone handed over. */
export async function readDataUrl(address: string) {
  const reply = await fetch(address)
  if (reply.status !== 200) throw new Error('Unable to download file')
  return toDataUrl(await reply.blob())
}

/** A browser puts into its downloads what a phone keeps in its album or its documents. */
export function keep(address: string, name: string) {
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}

/** Lets the user choose files of some types. Gives none when they change their mind. */
export function chooseFiles(accept: string, most: number) {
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

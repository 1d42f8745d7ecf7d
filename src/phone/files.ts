/** The bytes at an address as a data URL: a web address, or a file that the phone handed over. */
export async function readDataUrl(address: string) {
  const reply = await fetch(address)
  if (reply.status !== 200) throw new Error('Unable to download file')
  const content = await reply.blob()
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}

/** A browser puts into its downloads what a phone keeps in its album or its documents. */
export function keep(address: string, name: string) {
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}

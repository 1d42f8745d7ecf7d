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

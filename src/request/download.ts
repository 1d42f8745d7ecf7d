/** A file of which nothing has come for so long is given up, so that nobody waits for ever. */
const longestSilence = 30_000

/** The content behind an address, however long all of it takes. Fails at any status but 200. */
export async function downloadFile(address: string, { headers, signal }: RequestInit = {}) {
  const stop = new AbortController()
  const giveUp = () => stop.abort()
  signal?.addEventListener('abort', giveUp)
  let silence = setTimeout(giveUp, longestSilence)
  try {
    const reply = await fetch(address, { headers, signal: stop.signal })
    if (reply.status !== 200) throw reply
    const reader = reply.body!.getReader()
    const pieces: BlobPart[] = []
    for (let { done, value } = await reader.read(); !done; { done, value } = await reader.read()) {
      pieces.push(value!)
      clearTimeout(silence)
      silence = setTimeout(giveUp, longestSilence)
    }
    return new Blob(pieces, { type: reply.headers.get('content-type') ?? '' })
  } finally {
    clearTimeout(silence)
  }
}

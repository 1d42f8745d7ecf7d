import { keep } from './files'

/** Keeps a file in the app's own documents, which needs no permission. Answers what opens it. */
export function saveDocument(name: string, content: Blob) {
  const address = URL.createObjectURL(content)
  keep(address, name)
  return address
}

/** Shows a document in the phone's own viewer. */
export const openDocument = (address: string) => window.open(address)

import { keep } from './files'

/** Keeps a file in the app's own documents, which needs no permission. Answers what opens it. */
export function saveDocument(name: string, content: Blob) {
  const address = URL.createObjectURL(content)
  keep(address, name)
  return address
}

/** Shows a document in the phone's own viewer. */
export const openDocument = (address: string) => window.open(address)

/** The same for a document that isn't kept. A browser shows PDF files alone: it keeps the others among its downloads. */
export function viewDocument(content: Blob, name: string) {
  if (!name.endsWith('.pdf')) return keep(URL.createObjectURL(content), name)
  // Whatever it says that it is, it is shown as nothing else.
  const file = new Blob([content], { type: 'application/pdf' })
  if (!openDocument(URL.createObjectURL(file))) throw new Error('No viewer')
}

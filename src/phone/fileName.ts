/** What Android's content resolver calls a file, if it can tell. A browser hands over files with their names and has none. */
type DisplayName = (address: string) => string | undefined

const unnamed = '未知文件'

/** The last part of a content address, without the number that stands for the file: a document if nothing else says so. */
function guessedName(address: string) {
  const piece = address.slice(address.lastIndexOf('/') + 1) || unnamed
  const name = decodeURIComponent(piece).replace(/:\d+$/, '').replace(/\d+$/, '')
  return name.includes('.') ? name : `${name}.pdf`
}

function contentName(address: string, displayName: DisplayName) {
  try {
    const name = displayName(address)
    return name === undefined ? guessedName(address) : name || unnamed
  } catch {
    return unnamed
  }
}

function pathName(path: string) {
  const separator = ['/', '\\', ':'].find((sign) => path.includes(sign))
  const name = separator ? path.slice(path.lastIndexOf(separator) + 1) : path
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

const types: Record<string, string> = { pdf: 'pdf', doc: 'word', docx: 'word', jpg: 'jpg', png: 'png' }

/** What a chosen file is called without its ending, and its type: "pdf", "word", "jpg", "png" or "unknown". */
export function describeFile(path: string, displayName: DisplayName = () => undefined) {
  const whole = path.startsWith('content://') ? contentName(path, displayName) : pathName(path)
  const [, name, ending = ''] = /^(.+)\.([^.]*)$/s.exec(whole) ?? []
  return { name: name ?? whole, type: types[ending.toLowerCase()] ?? 'unknown' }
}

/** Whether a type is one of those that the phone's document viewer opens. Everything else that is attached is a picture. */
export const isDocument = (type: string) => /^(pdf|word|docx?)$/i.test(type)

import { readDataUrl } from '@/phone/files'

/** The picture at an address as a data URL; with a `key`, a record that holds it under that name. */
function imgUrlToBase64(url: string): Promise<string>
function imgUrlToBase64<Key extends string>(url: string, key: Key): Promise<Record<Key, string>>
async function imgUrlToBase64(url: string, key = '') {
  const picture = await readDataUrl(url)
  return key ? { [key]: picture } : picture
}

/** Pictures that are drawn into another picture must be there as data. */
export const UseUrlImg2base64Hooks = () => ({ imgUrlToBase64 })

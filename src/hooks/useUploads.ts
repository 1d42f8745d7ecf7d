import { onBeforeUnmount, shallowReactive, watch } from 'vue'
import { wholeAddress } from '@/app/globalData'
import { describeFile } from '@/phone/fileName'
import { uploadCommonFile } from '@/request/upload'
import { toast } from '@/runtime/feedback'
import { onSecondChance } from '@/runtime/secondChance'

export interface UploadOptions {
  /** A single one gives way to the next. */
  most?: number
  /** Which address of an uploaded file the form's path expects. */
  send?: 'url' | 'fullurl'
  /** What the backend is told of a file besides its content. */
  describe?: (item: Upload) => Record<string, string>
}

export interface Upload {
  /** What it is called, without its ending. */
  name: string
  /** "pdf", "word", "jpg", "png" or "unknown". */
  type: string
  /** Shows it to the user. */
  shown: string
  /** What the form sends; missing until the upload is done. */
  address?: string
  /** Missing for what was there before. */
  file?: File
  percent: number
  failed: boolean
}

type Earlier = Pick<Upload, 'name' | 'type'> & { address: string }

/** What is attached to a form, uploaded while the user goes on filling it in. `choose` is told how much room there is. */
export function useUploads(
  noun: string,
  choose: (room: number) => Promise<File[]>,
  { most = Infinity, send = 'fullurl', describe }: UploadOptions,
) {
  const items = shallowReactive<Upload[]>([])
  const transfers = new Map<Upload, Promise<void>>()

  async function transfer(item: Upload) {
    item.failed = false
    const answer = await uploadCommonFile(item.file!, {
      onProgress: (percent) => (item.percent = percent),
      fields: describe?.(item),
    }).catch(() => undefined)
    item.address = answer?.data?.[send]
    item.failed = !item.address
    if (item.failed && items.includes(item)) toast(answer?.msg || `${noun}上传失败，点击${noun}可重试`, 3000)
  }

  function upload(item: Upload) {
    transfers.set(item, transfer(item))
  }

  async function add() {
    const files = await choose(most === 1 ? 1 : most - items.length)
    if (most === 1 && files.length) items.pop()
    for (const file of files) {
      const item = shallowReactive<Upload>({
        ...describeFile(file.name),
        shown: URL.createObjectURL(file),
        file,
        percent: 0,
        failed: false,
      })
      items.push(item)
      upload(item)
    }
  }

  onSecondChance(() => items.forEach((item) => item.failed && upload(item)))
  onBeforeUnmount(() => items.forEach(({ file, shown }) => file && URL.revokeObjectURL(shown)))

  /** Fills in what was uploaded earlier. */
  function restore(earlier: readonly (string | Earlier)[]) {
    items.splice(0, items.length)
    for (const each of earlier) {
      const known = typeof each === 'string' ? { name: '', type: '', address: each } : each
      items.push({ ...known, shown: wholeAddress(known.address), percent: 100, failed: false })
    }
  }

  return {
    items,
    most,
    add,
    retry: upload,
    remove: (item: Upload) => void items.splice(items.indexOf(item), 1),
    restore,
    /** Fills in what a record has, and follows a newer one until the user changes something. */
    follow(addresses: () => string[]) {
      restore(addresses())
      watch(addresses, (newer, older) => {
        if (older.join() === items.map(({ address }) => address).join()) restore(newer)
      })
    },
    /** The addresses to send, once every upload is done. Gives nothing, and says so, while one has failed. */
    async uploaded() {
      const settled = () => Promise.all(items.map((item) => transfers.get(item)))
      await settled()
      // Whoever sends the form wants them tried again.
      for (const item of items) if (item.failed) upload(item)
      await settled()
      if (!items.some(({ failed }) => failed)) return items.map(({ address }) => address!)
      toast(`有${noun}上传失败，请重试或删除后再提交`, 3000)
    },
  }
}

export type Uploads = ReturnType<typeof useUploads>

import { onBeforeUnmount, onMounted, shallowReactive, watch } from 'vue'
import { wholeAddress } from '@/app/globalData'
import { describeFile } from '@/phone/fileName'
import { isSame, useHeld } from '@/phone/held'
import { uploadCommonFile } from '@/request/upload'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { usePage } from '@/runtime/page'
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

type Kept = Pick<Upload, 'name' | 'type' | 'address'>
type Earlier = Kept & { address: string }

/** What was saved without an address stays so. */
const isMissing = ({ file, address }: Upload) => !!file && !address
const addressesOf = (items: readonly Upload[]) => items.map(({ address }) => address!)

/** One goes up at a time, whatever form it is for: that leaves the line free for what the user taps meanwhile. */
let queue: Promise<unknown> = Promise.resolve()

/** What is attached to a form, uploaded while the user goes on filling it in. `choose` is told how much room there is. */
export function useUploads(
  noun: string,
  choose: (room: number) => Promise<File[]>,
  { most = Infinity, send = 'fullurl', describe }: UploadOptions,
) {
  const page = usePage()
  const items = shallowReactive<Upload[]>([])
  const transfers = new Map<Upload, { done: Promise<void>; stop: AbortController }>()

  async function transfer(item: Upload, signal: AbortSignal) {
    item.failed = false
    const options = {
      onProgress: (percent: number) => (item.percent = percent),
      fields: describe?.(item),
      signal,
    }
    const turn = queue.then(() => uploadCommonFile(item.file!, options).catch(() => undefined))
    queue = turn
    const answer = await turn
    item.address = answer?.data?.[send]
    item.failed = !item.address
    if (item.failed && items.includes(item)) toast(answer?.msg || `${noun}上传失败，点击${noun}可重试`, 3000)
  }

  function upload(item: Upload) {
    const stop = new AbortController()
    transfers.set(item, { done: transfer(item, stop.signal), stop })
  }

  /** Takes some out of the form. They needn't arrive any more. */
  function drop(first = 0, count = items.length) {
    for (const item of items.splice(first, count)) transfers.get(item)?.stop.abort()
  }

  async function add() {
    const files = await choose(most === 1 ? 1 : most - items.length)
    if (most === 1 && files.length) drop()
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

  let isClosed = false
  onBeforeUnmount(() => {
    isClosed = true
    items.forEach(({ file, shown }) => file && URL.revokeObjectURL(shown))
    drop()
  })

  /** Fills in what was uploaded earlier. */
  function restore(earlier: readonly (string | Earlier)[]) {
    drop()
    for (const each of earlier) {
      const known = typeof each === 'string' ? { name: '', type: '', address: each } : each
      items.push({ ...known, shown: wholeAddress(known.address), percent: 100, failed: false })
    }
  }

  const content = () => items.map(({ name, type, address }): Kept => ({ name, type, address }))
  /** What is there without the user. */
  let known: Kept[]
  const keepKnown = () => (known = content())
  onMounted(keepKnown)
  useHeld(
    () => (isSame(content(), known) ? undefined : content()),
    (kept) => {
      const arrived = kept.filter((each): each is Earlier => each.address !== undefined)
      restore(arrived)
      if (arrived.length < kept.length) toast(`有${noun}未上传完，请重新添加`, 3000)
    },
  )

  /** Waits for what is added meanwhile, too. What has failed is tried once more. */
  async function allArrived() {
    const again = new Set<Upload>()
    const next = () => items.find((item) => isMissing(item) && !(item.failed && again.has(item)))
    for (let item = next(); item; item = next()) {
      if (item.failed) {
        again.add(item)
        upload(item)
      }
      await transfers.get(item)!.done
    }
    return true
  }

  return {
    items,
    most,
    add,
    retry: upload,
    remove: (item: Upload) => drop(items.indexOf(item), 1),
    restore,
    /** Fills in what a record has, and follows a newer one until the user changes something. */
    follow(addresses: () => string[]) {
      restore(addresses())
      watch(addresses, (newer, older) => {
        if (!isSame(older, addressesOf(items))) return
        restore(newer)
        keepKnown()
      })
    },
    /**
     * The addresses to send, once every upload is done. Gives nothing, and says so, while one has failed. Going back ends the
     * wait, and gives nothing either.
     */
    async uploaded() {
      if (items.some(isMissing)) {
        let end = () => {}
        const ended = new Promise<void>((done) => (end = done))
        const release = page.hook('backPress', () => {
          end()
          return true
        })
        // Without a mask, which would cover the arrow that leads back.
        showLoading('请稍后')
        const isDone = await Promise.race([allArrived(), ended])
        release()
        hideLoading()
        if (!isDone) return
      }
      if (isClosed) return
      if (!items.some(({ failed }) => failed)) return addressesOf(items)
      toast(`有${noun}上传失败，请重试或删除后再提交`, 3000)
    },
  }
}

export type Uploads = ReturnType<typeof useUploads>

/** The addresses of a form's two lists. Either may change while the other is waited for. */
export async function bothUploaded(one: Uploads, other: Uploads) {
  while ((await one.uploaded()) && (await other.uploaded()))
    if (!one.items.some(isMissing)) return [addressesOf(one.items), addressesOf(other.items)] as const
}

import { computed, shallowRef } from 'vue'
import { defaultDialog } from '@/app/dialog'
import { useLeave } from '@/app/leave'
import { useHeld } from '@/phone/held'
import { MayBeAdded } from '@/request/adding'
import { usePage } from '@/runtime/page'
import { useAction } from '@/runtime/useAction'
import { hasLatest } from './useHandedOver'
import { useUnsaved } from './useUnsaved'

/**
 * What became of a form. An answer's `msg` is the last word: the user reads it for `ms`, then the page closes. "close"
 * closes it at once, "done" leaves what follows to the step. After anything else the form isn't done yet.
 */
export type Outcome = { msg: string; ms?: number; icon?: 'success' } | 'close' | 'done' | false | undefined

/**
 * A form is sent once, tells how that went, closes its page, and asks whoever leaves before what they changed is lost.
 * `content` gives what the form holds, or false when there is nothing to lose; `look` is for `useAction`. What adds a record
 * is sent by `adding`: after a lost answer nobody can look whether it arrived, so the user decides.
 */
export function useForm<Args extends unknown[]>(
  content: () => unknown,
  send: (...args: Args) => Outcome | Promise<Outcome>,
  look?: () => Promise<unknown>,
) {
  const page = usePage()
  const { back, toastThenBack } = useLeave()
  const done = shallowRef(false)

  /** The last sending may have added the record. */
  let doubt: MayBeAdded | undefined
  async function sendOnce(...args: Args) {
    try {
      return await send(...args)
    } catch (failure) {
      if (failure instanceof MayBeAdded) doubt = failure
      throw failure
    }
  }

  const { busy, run } = useAction(async (...args: Args) => {
    const outcome = (await hasLatest(page)) && (await sendOnce(...args))
    done.value = !!outcome
    if (!outcome || outcome === 'done') return
    if (outcome === 'close') return back()
    const { msg, ms = 2000, icon } = outcome
    toastThenBack(1, msg, ms, icon)
  }, look)
  useUnsaved(() => !done.value && content(), busy)
  // What was on its way when the phone ended the app may have arrived.
  useHeld(
    () => busy.value || done.value || !!doubt || undefined,
    () => (doubt = new MayBeAdded()),
  )

  function submit(...args: Args) {
    if (!doubt) return run(...args)
    const { msg, see } = doubt
    defaultDialog.confirm({
      title: msg,
      content: '再次提交可能会重复',
      isEquity: false,
      confirmText: '再次提交',
      cancelText: see ? '去查看' : '取消',
      confirm: () => {
        doubt = undefined
        return run(...args)
      },
      cancel: see,
    })
  }

  /** `locked` while the form can't be sent: it is on its way, or has arrived. */
  return { locked: computed(() => busy.value || done.value), submit }
}

import { defaultDialog } from '@/app/dialog'
import { toast } from '@/runtime/feedback'
import { swallowSecondTap } from '@/runtime/secondTap'
import { useActions } from '@/runtime/useAction'

/**
 * The steps that the two sides of a deal take. `changed` reads how it stands once a step was refused, or its answer lost.
 * `done` follows one that was taken: lists say so and read it too.
 */
export function useSteps(
  changed: () => unknown,
  done: (text: string) => unknown = (text) => {
    toast(text, 2000)
    return changed()
  },
) {
  const { busy, run } = useActions(async () => changed())
  return {
    busy,
    run,
    step: (send: () => Promise<unknown>, text: string) =>
      run(async () => {
        // Another button may come to stand at the same place.
        swallowSecondTap()
        await ((await send()) ? done(text) : changed())
      }),
    /** Takes a deal off the user's list, once he has confirmed it. */
    remove: (send: () => Promise<unknown>, removed: () => unknown) =>
      defaultDialog.confirm({
        title: '确认删除该条数据吗？',
        content: '',
        confirm: () => run(async () => (await send()) && (await removed())),
      }),
  }
}

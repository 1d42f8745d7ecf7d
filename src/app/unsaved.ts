import { onUnload } from '@/runtime/page'

const forms = new Set<() => boolean>()

/** For a page on which something is written: `isChanged` says whether that would be lost now. */
export function holdInput(isChanged: () => boolean) {
  forms.add(isChanged)
  onUnload(() => forms.delete(isChanged))
}

export const hasUnsavedInput = () => [...forms].some((isChanged) => isChanged())

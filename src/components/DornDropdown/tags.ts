import type { Id } from '@contract'
import { ref, watch } from 'vue'

/** Something to filter by. */
export interface Tag {
  /** Tells the page what was chosen, where the name doesn't. */
  id?: Id
  name: string
  chooseState?: boolean
}

export interface TagGroup {
  name: string
  childs: Tag[]
}

export interface PanelProps {
  itemList?: TagGroup[]
  /** Several tags can be picked, not just one of them all. */
  isMultiple?: boolean
  /** Colour of what is picked. */
  themeColor?: string
}

/** The tags of a panel while they are being picked. The list that came in stays as it is. */
export function useTags(props: PanelProps) {
  const groups = ref<TagGroup[]>([])
  watch(
    () => props.itemList,
    (list) => {
      if (list?.length)
        groups.value = list.map((group) => ({ ...group, childs: group.childs.map((tag) => ({ ...tag })) }))
    },
    { deep: true, immediate: true },
  )

  function reset() {
    for (const tag of groups.value.flatMap(({ childs }) => childs)) tag.chooseState = false
  }

  function choose(tag: Tag) {
    if (!props.isMultiple) reset()
    tag.chooseState = !tag.chooseState
  }

  return { groups, reset, choose }
}

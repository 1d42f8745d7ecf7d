import type { Api, Id, WorkTypeNode } from '@contract'
import { ref, shallowRef } from 'vue'
import { apiPost } from '@/request/api'
import { attempt } from '@/runtime/attempt'
import { onLoad } from '@/runtime/page'
import { asList } from '@/tool'

/** `type`: 1 work types, 2 equipment, 3 maintenance. */
export async function getWorkList(work_id: Id = 0, type: Api['/tool/get_work_list']['body']['type'] = 1) {
  const { code, data } = await apiPost('/tool/get_work_list', { work_id, type })
  return code === 200 ? asList(data) : undefined
}

/** The whole tree, for the chooser of a page. */
export function useWorkTree(type?: Parameters<typeof getWorkList>[1]) {
  const tree = ref<WorkTypeNode[]>([])
  const failed = shallowRef(false)
  async function load() {
    tree.value = (await attempt(() => getWorkList(0, type))) ?? []
    failed.value = !tree.value.length
  }
  onLoad(load)
  return { tree, failed, load }
}

export async function getTag(group = 'zp') {
  try {
    const answer = await apiPost('/tool/get_tag', { group })
    if (answer.code === 200) return asList(answer.data)
    console.error('获取标签失败：', answer.msg)
    return []
  } catch (failure) {
    console.error('获取标签失败：', failure)
  }
}

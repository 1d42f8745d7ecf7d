/*
 * Fetches the tree of work types and the tags from the backend, and evens out missing lists so
 * that every node of the tree has `children`.
 */
import type { Api, Id, WorkTypeNode } from '@contract'
import { useTree } from '@/hooks/useTree'
import { apiPost } from '@/request/api'
import { asList } from '@/tool'

/** Where nothing is below a node, its list may be missing. */
const wholeTree = (nodes: WorkTypeNode[]): WorkTypeNode[] =>
  asList(nodes).map((node) => ({ ...node, children: wholeTree(node.children) }))

/** `type`: 1 work types, 2 equipment, 3 maintenance. */
export async function getWorkList(work_id: Id = 0, type: Api['/tool/get_work_list']['body']['type'] = 1) {
  const { code, data } = await apiPost('/tool/get_work_list', { work_id, type })
  return code === 200 ? wholeTree(data) : undefined
}

export const useWorkTree = (type?: Parameters<typeof getWorkList>[1]) => useTree(() => getWorkList(0, type))

/**
 * A refused request gives an empty list, a thrown one undefined, so callers must handle both.
 * Either is logged and neither throws.
 */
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

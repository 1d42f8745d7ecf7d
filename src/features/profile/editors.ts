import type { ProjectRecord } from '@contract'
import { emit } from '@/runtime/events'
import { openPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** What the editors that have just opened start from. */
    geRenYouShiToZi: string
    projectExperience: ProjectRecord
  }
}

export async function editStrengths(strengths: string) {
  if (await openPage('/pagesM/geRenYouShi')) emit('geRenYouShiToZi', strengths)
}

export async function editProject(project: ProjectRecord) {
  if (await openPage('/pagesM/xiangMuJingYanXiuGai', { id: project.id })) emit('projectExperience', project)
}

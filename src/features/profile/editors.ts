/*
 * Opens the profile editors and hands each its starting value as an event that goes along with the
 * page, so the address carries at most an id.
 */
import type { ProjectRecord } from '@contract'
import { openPage } from '@/runtime/stack'

declare global {
  interface AppEvents {
    /** What the editors that have just opened start from. */
    geRenYouShiToZi: string
    projectExperience: ProjectRecord
  }
}

export const editStrengths = (strengths: string) =>
  openPage('/pagesM/geRenYouShi', {}, { geRenYouShiToZi: strengths })

export const editProject = (project: ProjectRecord) =>
  openPage('/pagesM/xiangMuJingYanXiuGai', { id: project.id }, { projectExperience: project })

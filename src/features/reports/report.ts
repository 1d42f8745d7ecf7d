import type { Flag } from '@contract'
import { openPage } from '@/runtime/stack'
import { storage } from '@/runtime/storage'

/** What a user reports, as the report form shows it. */
export interface ReportSubject {
  id: number
  /** 1 a posting, 2 a job-seeker post. */
  type: 1 | 2
  title: string
  city: string
  wages: string
  is_fee: Flag
  tag: string[]
  content: string
  release_time: string
}

declare global {
  interface AppStorage {
    /** The subject of the report form that opened last. */
    JubaoInfo: ReportSubject
  }
}

/** Opens the report form, once the user has passed `check`. */
export function openReport(subject: ReportSubject, check = (pass: () => unknown) => pass()) {
  storage.set('JubaoInfo', subject)
  return check(() => openPage('/pagesCommon/juBao'))
}

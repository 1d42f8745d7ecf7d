import type { CircleItem, JobInfoList, JobTag, ProjectInfo, WorkAddress, WorkTypeChoice } from '@contract'

export interface JobDescription {
  content: string
  job_tag: JobTag[]
}

/** A circle that a posting is to appear in. */
interface AssociatedCircle {
  id: number
  name: string
}

declare global {
  interface AppEvents {
    // What a form hands to the page that it has just opened.
    inzwsList: WorkTypeChoice[]
    wslist: WorkTypeChoice[]
    wsJobInfo: JobInfoList
    tozwxq: JobDescription
    /** An empty list when nothing was told about the project yet. */
    gongChengData: ProjectInfo | never[]

    // What the page answers once its user has saved.
    zpWorkSelectList: WorkTypeChoice[]
    zpInfoSaveData: JobInfoList
    zwxq: JobDescription
    zpEngInfoSaveData: ProjectInfo
    passAddressInfo: WorkAddress
    guanlianquanzi: AssociatedCircle[]

    /** My postings show this tab: 0 all, 5 waiting to be opened. */
    zhiWeiType: number
    /** My postings have changed. */
    zhiWeiTypeOperation: undefined
  }
  interface AppStorage {
    /** The circles chosen last for the posting that is being written. */
    geRenList: [id: number, circle: CircleItem][]
  }
}

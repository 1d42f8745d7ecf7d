/*
 * Turns a posting between three shapes: what the backend hands out for editing, the form, and the
 * body that is sent. `emptyForm` or `readForm` starts a form, `isFull` tells whether it may go
 * out, and `toReleaseBody` flattens it again. `isFull` has to be asked first, since
 * `toReleaseBody` checks nothing and simply leaves out a missing address.
 */
import {
  placeFields,
  toPlace,
  type FeeArrivalTime,
  type JobInfoList,
  type JobPostingEditInfo,
  type JobReleaseBody,
  type JobTag,
  type ProjectInfo,
  type RecruitType,
  type ReleaseState,
  type WorkAddress,
  type WorkTypeChoice,
} from '@contract'
import { asList } from '@/tool'
import type { JobDescription } from './events'
import { feeFields, readFee, type Fee } from './fee'
import { readJobInfo } from './jobInfo'

/** A posting as its form holds it. */
export interface JobPostingForm {
  type: RecruitType
  /** At most three. */
  workSelectList: WorkTypeChoice[]
  /**
   * Indexed by work type id, not by the order of choice, so it can have holes.
   */
  jobInfo: JobInfoList
  description: JobDescription
  addressInfo?: WorkAddress
  engInfo?: ProjectInfo
  isReferralFee: boolean
  /**
   * Needs an amount only while `isReferralFee` is on.
   */
  fee: Fee
  feeArrivalTime: FeeArrivalTime
}

export const emptyForm = (): JobPostingForm => ({
  type: 1,
  workSelectList: [],
  jobInfo: [],
  description: { content: '', job_tag: [] },
  isReferralFee: false,
  fee: { type: 2, amount: '' },
  feeArrivalTime: 1,
})

/** What was told about the project. For nothing an empty list comes, too. */
export const readProject = (project?: Partial<ProjectInfo> | never[]): ProjectInfo | undefined =>
  project && !Array.isArray(project)
    ? {
        name: project.name ?? '',
        unit_name: project.unit_name ?? '',
        work_env_desc: project.work_env_desc ?? '',
        work_env_imgs: asList(project.work_env_imgs),
      }
    : undefined

/** `tags` are all that a posting can have: it names its own by their ids. */
export function readForm(info: JobPostingEditInfo, tags: JobTag[]): JobPostingForm {
  // Whole ids are compared as text: "3,12" picks the tags 3 and 12, but not 1 or 2. Searching the
  // unsplit string would pick those, too.
  const tagIds = String(info.job_tag_id ?? '').split(',')
  const jobInfo: JobInfoList = []
  // A posting that is read back has one work type; with id 7 its information lands at index 7,
  // where `toReleaseBody` passes it on unchanged.
  jobInfo[Number(info.work_id)] = readJobInfo(info)
  return {
    type: info.type,
    workSelectList: [{ id: info.work_id, text: info.work_name }],
    jobInfo,
    description: { content: info.content, job_tag: tags.filter(({ id }) => tagIds.includes(String(id))) },
    addressInfo: toPlace(info),
    engInfo: readProject(info.eng),
    isReferralFee: info.is_fee === 1,
    fee: readFee(info),
    feeArrivalTime: info.fee_arrival_time === 1 ? 1 : 2,
  }
}

/** Whether the posting can be sent. The job information and the project may follow later. */
export const isFull = (form: JobPostingForm) =>
  form.workSelectList.length > 0 &&
  !!form.addressInfo &&
  !!form.description.content &&
  (!form.isReferralFee || !!form.fee.amount)

export const isProjectFull = (project?: ProjectInfo) =>
  !!(project?.name && project.unit_name && project.work_env_desc && project.work_env_imgs.length)

/**
 * `feeFields` fills one of the two amounts by the fee's type: type 1 with "50" gives `fee` "50"
 * and an empty `fee_ceil`.
 */
export const toReleaseBody = (form: JobPostingForm, is_release: ReleaseState): JobReleaseBody => ({
  type: form.type,
  work_id: form.workSelectList.map(({ id }) => id).join(),
  title: '',
  content: form.description.content,
  is_fee: form.isReferralFee ? 1 : 0,
  ...feeFields(form.fee),
  fee_arrival_time: form.feeArrivalTime,
  ...(form.addressInfo && placeFields(form.addressInfo)),
  job_tag_id: form.description.job_tag.map(({ id }) => id).join(),
  jobs: form.jobInfo,
  eng: form.engInfo ?? [],
  is_release,
  release_type: 1,
  gyq_ids: '',
})

import type { Flag } from './answer'
import type { PublicProfile, Whole } from './profile'
import { personFacts } from './people'
import type { JobExpectation, JobStatus, ProjectRecord } from './seekers'

export const jobStatusTexts: Record<JobStatus, string> = {
  1: '在职-暂不考虑',
  2: '在职-考虑机会',
  3: '在职-月内到岗',
  4: '离职-随时到岗',
}

/** What the sections of a resume say while they are empty. */
export const emptyResume = {
  strengths: '暂未填写个人优势',
  wishes: '暂未填写求职期望',
  projects: '暂未填写项目经验',
}

const nameless = '未设置'
const workless = '暂无职位类型'

/** A resume in the words that its reader finds, on the screen as in print. */
export interface ResumeText {
  name: string
  work: string
  avatar: string
  /** "在职-考虑机会" */
  status: string
  /** Sex, age and the like; what is unknown is missing. */
  facts: string[]
  strengths: string
  wishes: { work: string; wages: string; facts: string[] }[]
  projects: { title: string; time?: string; facts: string[]; desc: string; pictures: string[] }[]
}

/** "3年经验" for whole years since a date such as "2021-6-9"; nothing without one. */
export function getYearsDifference(since: string | undefined, today = new Date()) {
  const [year, month = 1, day = 1] = (since || '').split('-').map(Number)
  if (!year) return ''
  const isBeforeDay = (today.getMonth() + 1) * 100 + today.getDate() < month * 100 + day
  const years = today.getFullYear() - year - (isBeforeDay ? 1 : 0)
  return years > 0 ? `${years}年经验` : '1年以内经验'
}

export const wagesText = ({ wages, wages_view }: Pick<JobExpectation, 'wages' | 'wages_view'>) =>
  wages === '0-0' ? '面议' : [wages, wages_view].join('')

export const processingJobTag = (tags?: string[] | string) =>
  Array.isArray(tags) ? tags.join('、') : tags || ''

/** "2023-03 - 2024-06"; a project that still runs has no end. */
export const periodText = ({ start_time, end_time }: Pick<ProjectRecord, 'start_time' | 'end_time'>) =>
  [start_time, end_time || '至今'].filter(Boolean).join(' - ')

const known = (facts: (string | number | false | undefined)[]) => facts.filter(Boolean).map(String)

/** A user's profile as a resume. */
export const resumeText = (
  { real_name, avatar, user_info: info, jobs, projects }: Whole<PublicProfile>,
  today?: Date,
): ResumeText => ({
  name: real_name || nameless,
  work: info.work_name || workless,
  avatar,
  status: jobStatusTexts[info.job_status || 1],
  facts: known([...personFacts(info), getYearsDifference(info.join_web_time, today)]),
  strengths: info.strengths ?? '',
  wishes: jobs.map((job) => ({
    work: job.work,
    wages: wagesText(job),
    facts: known([
      Number(job.is_fee) === 1 && '有介绍费',
      job.city,
      job.type === 1 ? '全职' : '兼职',
      processingJobTag(job.job_tag),
    ]),
  })),
  projects: projects.map(({ title, job_name, start_time, end_time, desc }, index) => ({
    title: title || `项目-${index + 1}`,
    facts: job_name ? [job_name, periodText({ start_time, end_time })] : [],
    desc,
    pictures: [],
  })),
})

/** What a worker has built, as others read it. */
export interface BuiltProject {
  title: string
  start_time: string
  /** Empty for a project that still runs. */
  end_time: string
  job: string
  desc: string
  imgs: string[]
}

export const builtProjectText = (
  { title, start_time, end_time, job, desc, imgs }: BuiltProject,
  index: number,
): ResumeText['projects'][number] => ({
  title: title || `项目-${index + 1}`,
  time: periodText({ start_time, end_time }),
  facts: known([job]),
  desc,
  pictures: imgs,
})

/** The resume of somebody who is considered for a job. */
export interface PublicResume {
  real_name: string
  work_name: string
  avatar: string
  job_status: string
  sex: string
  age: number
  ethnic: string
  job_web_years: number
  strengths: string
  jobs?: { work: string; wages: string; wages_view: string; is_fee: Flag; city: string; type: string }[]
  pj?: BuiltProject[]
}

/** The same for who considers the worker for a job. */
export const publicResumeText = (resume: Required<PublicResume>): ResumeText => ({
  name: resume.real_name || nameless,
  work: resume.work_name || workless,
  avatar: resume.avatar,
  status: resume.job_status,
  facts: known([
    resume.sex,
    ...personFacts({ age: resume.age, ethnic: resume.ethnic }),
    resume.job_web_years > 0 && `${resume.job_web_years}年经验`,
  ]),
  strengths: resume.strengths,
  wishes: resume.jobs.map(({ work, wages, wages_view, is_fee, city, type }) => ({
    work,
    wages: wagesText({ wages, wages_view }),
    facts: known([
      is_fee === 1 && '有介绍费',
      city,
      type,
      resume.job_status !== jobStatusTexts[1] && '求职中',
    ]),
  })),
  projects: resume.pj.map(builtProjectText),
})

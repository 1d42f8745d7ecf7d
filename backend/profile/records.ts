import type { CompanyIntroduction, JobStatus } from '@contract'
import { Table } from '../table'

/** What a user tells about his work. Its id is the user's. */
export interface Resume {
  id: number
  jobStatus: JobStatus
  /** "2012-03-01" */
  startedOn: string
  strengths: string
  workId: number
  /** The work types that a recruiter keeps as tabs. */
  keptWorkIds: number[]
}

export interface Project {
  id: number
  userId: number
  title: string
  workId: number
  start: string
  end: string
  desc: string
  pictures: string[]
  /** Which one it is to the resume assistant, if it came from there. */
  generatedId?: string
}

/** Its id is the user's. */
export interface Company {
  id: number
  name: string
  address: string
  /** Missing until the user has written one. */
  introduction?: CompanyIntroduction
}

export const profileTables = () => ({
  resumes: new Table<Resume>(),
  projects: new Table<Project>(),
  companies: new Table<Company>(),
})

/** One row of what the measurement's server answers. */
export interface Job {
  id: number
  work: string
  wages: string
  wages_view: string
  job_tag: string[]
  content: string
  users: { real_name: string; avatar: string; is_online_view: string }
}

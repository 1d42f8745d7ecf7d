/** The one-off tasks of the points centre, then those of the week. */
export type TaskKind =
  | 'invite_to_register'
  | 'is_real'
  | 'resume_completion'
  | 'follow'
  | 'post_updates_or_questions_and_answers'
  | 'complete_the_review'
  | 'like_friends'

export interface PointsTask {
  id: number
  task_type: TaskKind
  /** 0 to be done, 1 done, 2 its points were claimed. */
  state: 0 | 1 | 2
  /** Of the week's tasks: how often it was done, and how often it has to be. */
  completions_count?: number
  total?: number
}

/** A day of the sign-in card. */
export interface SignInDate {
  /** "2026-05-12" */
  time: string
  score: number
  is_sign_in: boolean
}

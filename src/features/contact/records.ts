type Keys = Partial<Record<'user_id' | 'job_id' | 'list_id' | 'id', number>>

/** A person can stand there with several posts. Without any the row has no key. */
export function recordKey({ user_id, job_id, list_id, id }: Keys) {
  const post = job_id ?? list_id ?? id
  return post === undefined ? undefined : `${user_id}/${post}`
}

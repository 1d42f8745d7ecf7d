import type { ContactRecordItem } from '@contract'

/** A person can stand there with several posts, or with none. */
export const recordKey = ({ user_id, id }: Pick<ContactRecordItem, 'user_id' | 'id'>) => `${user_id}/${id}`

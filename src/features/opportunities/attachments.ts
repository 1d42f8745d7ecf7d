import type { OpportunityAttachment } from '@contract'

/** An attachment as the pieces for files know it, and back. */
export const toFile = ({ file_name, file_type, file_url }: OpportunityAttachment) => ({
  name: file_name,
  type: file_type,
  address: file_url,
})

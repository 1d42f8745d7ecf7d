import type { OpportunityAttachment } from '@contract'
import type { Upload } from '@/hooks/useUploads'

/** An attachment as the pieces for files know it. */
export const toFile = ({ file_name, file_type, file_url }: OpportunityAttachment) => ({
  name: file_name,
  type: file_type,
  address: file_url,
})

/** What has been uploaded, as an attachment. */
export const toAttachment = ({ name, type, address = '' }: Upload): OpportunityAttachment => ({
  file_name: name,
  file_type: type,
  file_url: address,
})

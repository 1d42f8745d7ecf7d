import { describeFile, isDocument } from '@/phone/fileName'
import { chooseFiles } from '@/phone/files'
import { toast } from '@/runtime/feedback'
import { useUploads, type Upload, type UploadOptions } from './useUploads'

interface Options extends UploadOptions {
  /** What the user reads who chooses something else. */
  refusal?: string
}

/** The documents of a form, chosen one by one. `FileField` shows them. */
export function useFiles({ refusal = '请上传正确格式的文件', ...options }: Options = {}) {
  async function choose() {
    const files = await chooseFiles('.pdf,.doc,.docx', 1)
    if (files.every((file) => isDocument(describeFile(file.name).type))) return files
    toast(refusal, 2000)
    return []
  }
  const describe = ({ name, type }: Upload) => ({ originalName: name, fileType: type })
  return useUploads('文件', choose, { describe, ...options })
}

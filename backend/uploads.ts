import { randomBytes } from 'node:crypto'
import { successCode } from '@contract'
import type { FastifyInstance } from 'fastify'
import { pictureFile } from './pictures/file'
import { callOf, ownAddress } from './call'
import { findPass, issuePass } from './account/passes'
import { text } from './read'
import type { User } from './records'
import { refuse } from './refusal'
import type { Store } from './store'

/** What users may upload, by type, with the ending that it is stored under. */
const endings: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'video/mp4': 'mp4',
  'audio/mpeg': 'mp3',
  'audio/webm': 'webm',
  'audio/mp4': 'm4a',
  'audio/wav': 'wav',
  'application/pdf': 'pdf',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
}

/** The stored path of an uploaded picture, whose full address will do too. */
export function uploadPath(address: unknown) {
  const [, path] = /^(?:https?:\/\/[^/]+)?(\/uploads\/[\w/-]+\.\w+)$/.exec(text(address, 500)) ?? []
  return path ?? refuse('图片不存在，请重新上传')
}

/**
 * Hides a picture that few may see, such as an identity card, and gives the address to keep. Only its own uploads does
 * a user hide.
 */
export function hideUpload(store: Store, user: User, address: string) {
  const url = new URL(address, 'http://any').pathname
  const upload = store.uploads.find((upload) => upload.url === url && upload.userId === user.id)
  if (!upload) refuse('图片不存在，请重新上传')
  upload.hidden = true
  return url
}

/** The address of a hidden picture, for somebody who may see it. It holds for some minutes. */
export const hiddenAddress = (store: Store, url: string) => `${url}?pass=${issuePass(store, 'upload', url)}`

export function serveUploads(server: FastifyInstance, store: Store) {
  server.post('/api/common/upload', async (request, reply) => {
    const { user } = callOf(store, request)
    if (!user) return reply.status(401).send({ code: 401, msg: '请先登录', data: null })
    const file = await request.file()
    const ending = file && endings[file.mimetype.split(';')[0]!]
    if (!ending) return { code: 0, msg: '不支持上传这种文件', data: null }
    const content = await file.toBuffer()
    // Nobody finds an upload without having been given its name.
    const url = `/uploads/${randomBytes(16).toString('hex')}.${ending}`
    store.uploads.add({ url, userId: user.id, type: file.mimetype, content })
    const data = { url, fullurl: ownAddress(request) + url }
    return { code: successCode('/common/upload'), msg: '', data }
  })

  server.get<{ Querystring: { pass?: string } }>('/uploads/*', async (request, reply) => {
    const path = request.url.split('?', 1)[0]!
    const upload = store.uploads.find(({ url }) => url === path)
    const isAllowed =
      !upload?.hidden || findPass(store, 'upload', String(request.query.pass))?.holder === path
    const file = isAllowed && (upload ?? (await pictureFile(path)))
    if (!file) return reply.status(404).send('')
    return reply.header('X-Content-Type-Options', 'nosniff').type(file.type).send(file.content)
  })
}

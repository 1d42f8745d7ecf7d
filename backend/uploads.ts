import { successCode } from '@contract'
import type { FastifyInstance } from 'fastify'
import { pictureFile } from './pictures/file'
import { callOf } from './call'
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
  'application/pdf': 'pdf',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
}

export function serveUploads(server: FastifyInstance, store: Store) {
  server.post('/api/common/upload', async (request, reply) => {
    const { user } = callOf(store, request)
    if (!user) return reply.status(401).send({ code: 401, msg: '请先登录', data: null })
    const file = await request.file()
    const ending = file && endings[file.mimetype.split(';')[0]!]
    if (!ending) return { code: 0, msg: '不支持上传这种文件', data: null }
    const content = await file.toBuffer()
    const upload = store.uploads.add({ url: '', userId: user.id, type: file.mimetype, content })
    upload.url = `/uploads/${upload.id}.${ending}`
    const fullurl = `${request.protocol}://${request.host}${upload.url}`
    return { code: successCode('/common/upload'), msg: '', data: { url: upload.url, fullurl } }
  })

  server.get('/uploads/*', async (request, reply) => {
    const path = request.url.split('?', 1)[0]!
    const upload = store.uploads.find(({ url }) => url === path)
    const file = upload ?? (await pictureFile(path))
    if (!file) return reply.status(404).send('')
    return reply.header('X-Content-Type-Options', 'nosniff').type(file.type).send(file.content)
  })
}

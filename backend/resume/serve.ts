import { resumeText } from '@contract'
import type { FastifyInstance } from 'fastify'
import { callOf } from '../call'
import { publicProfile } from '../jobs/seekers'
import { pictureFile } from '../pictures/file'
import type { Store } from '../store'
import { findUser } from '../users'
import { resumePdf } from './pdf'

/** A picture by its address, if PDF files can hold its kind. */
async function printable(store: Store, address: string) {
  const path = new URL(address, 'http://any').pathname
  const file = store.uploads.find(({ url, hidden }) => url === path && !hidden) ?? (await pictureFile(path))
  return file && /^image\/(png|jpeg)/.test(file.type) ? Buffer.from(file.content) : undefined
}

/** The one answer that is a file: its reader looks at the status alone. */
export function serveResumes(server: FastifyInstance, store: Store) {
  server.get<{ Querystring: { to_user_id?: string } }>(
    '/api/my/generateOnlineResumePdf',
    async (request, reply) => {
      const { user: viewer } = callOf(store, request)
      if (!viewer) return reply.status(401).send()
      const owner = findUser(store, Number(request.query.to_user_id))
      if (!owner) return reply.status(404).send()
      const resume = resumeText(publicProfile(store, owner, viewer), new Date(store.now()))
      const face = await printable(store, resume.avatar)
      // A face that can't be read costs the picture, not the resume.
      const file = await resumePdf(resume, face).catch(() => resumePdf(resume))
      return reply.type('application/pdf').header('Cache-Control', 'no-store').send(file)
    },
  )
}

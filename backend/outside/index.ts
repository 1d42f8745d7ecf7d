/*
 * Registers one POST route under /outside for each path of the merged answer tables, then the
 * routes of the static maps. A handler gets the request body as a record and the store, and what
 * it returns becomes the response.
 */
import type { OutsidePaths } from '@contract'
import type { FastifyInstance } from 'fastify'
import type { Unchecked } from '../answering'
import { record } from '../read'
import type { Store } from '../store'
import { alipay } from './alipay'
import { appStore } from './appStore'
import { carrier } from './carrier'
import { map } from './map'
import { serveStaticMap } from './staticMap'
import { wechat } from './wechat'
import { wechatPay } from './wechatPay'
import { wechatTransfer } from './wechatTransfer'

type Answers = {
  /**
   * Ties each path of the contract to its own body and data, so a missing answer doesn't compile.
   */
  [P in keyof OutsidePaths]: (
    body: Unchecked<OutsidePaths[P]['body']>,
    store: Store,
  ) => OutsidePaths[P]['data']
}

const answers: Answers = {
  ...alipay,
  ...appStore,
  ...carrier,
  ...map,
  ...wechat,
  ...wechatPay,
  ...wechatTransfer,
}

/** Stand-ins for the services of others that the phone asks itself. */
export function serveOutside(server: FastifyInstance, store: Store) {
  for (const [path, answer] of Object.entries(answers))
    server.post(`/outside${path}`, (request) => answer(record(request.body), store))
  serveStaticMap(server)
}

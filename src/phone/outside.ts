import type { OutsidePaths } from '@contract'
import { settings } from '@/settings'
import { refuseOnPhone } from './device'

/** In a browser: asks a service that the phone itself talks to, such as its carrier. */
export async function askOutside<P extends keyof OutsidePaths>(path: P, body: OutsidePaths[P]['body']) {
  refuseOnPhone('此服务')
  const reply = await fetch(`${settings.host}/outside${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  })
  if (!reply.ok) throw reply
  return (await reply.json()) as OutsidePaths[P]['data']
}

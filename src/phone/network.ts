import { loadCode } from '@/runtime/load'

const load = () => loadCode(() => import('@capacitor/network'))

export async function isConnected() {
  const { Network } = await load()
  return (await Network.getStatus()).connected
}

export async function onConnectionChange(listener: (connected: boolean) => void) {
  const { Network } = await load()
  await Network.addListener('networkStatusChange', ({ connected }) => listener(connected))
}

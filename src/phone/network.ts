/*
 * Reads whether the phone is connected, once on request or at each change.
 */
import { Network } from './plugins'

export const isConnected = async () => (await Network.getStatus()).connected

export const onConnectionChange = (listener: (connected: boolean) => void) =>
  Network.addListener('networkStatusChange', ({ connected }) => listener(connected))

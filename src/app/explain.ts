import { platform } from '@/phone/system'
import { dialogPermission } from './dialog'

/**
 * Says what a permission is for before the phone asks. On an iPhone its own question has to follow: its store refuses
 * apps that offer a way around it.
 */
export const explain = platform === 'ios' ? dialogPermission.alert : dialogPermission.confirm

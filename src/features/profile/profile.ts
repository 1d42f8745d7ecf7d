import type { JobExpectation, PublicProfile, UserProfile, Whole } from '@contract'
import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { apiPost } from '@/request/api'
import { ask } from '@/request/ask'
import { renewAccount } from '@/features/account/deviceAccounts'
import { asList } from '@/tool'

/**
 * A profile as a backend sends it, made whole. Somebody new has no `user_info`, and name and picture stand in it, beside
 * it, or in both places.
 */
export function wholeProfile<Sent extends UserProfile | PublicProfile>(sent: Sent): Whole<Sent>
export function wholeProfile<Sent extends UserProfile | PublicProfile>(sent?: Sent): Whole<Sent> | undefined
export function wholeProfile(sent?: UserProfile | PublicProfile): object | undefined {
  if (!sent) return
  // Who has never said otherwise is free to work.
  const info = sent.user_info ?? { job_status: 4, avatar: '', real_name: '' }
  const named = { avatar: sent.avatar || info.avatar, real_name: sent.real_name || info.real_name }
  return {
    ...sent,
    ...named,
    user_info: { ...info, ...named },
    jobs: asList<JobExpectation>(sent.jobs),
    projects: asList(sent.projects),
  }
}

/** The signed-in user's profile. A refusal is shown to him and gives nothing. */
export const askProfile = async () => wholeProfile(await ask('/user/get_userinfo'))

/** The same in silence. What changed in it since the sign-in goes into the stored session and the list of this device's accounts. */
export async function loadProfile() {
  const token = storage.get('token')
  const { code, data } = await apiPost('/user/get_userinfo')
  const session = storage.get('userInfo')
  // Meanwhile the user may have signed out or changed the account.
  if (code !== 200 || !data || !session || storage.get('token') !== token) return
  const profile = wholeProfile(data)
  const { user_info: info, avatar, real_name } = profile
  const role_status = info.role_status ?? data.role_status ?? session.role_status
  const user = {
    ...session,
    avatar: avatar || session.avatar,
    real_name: real_name || session.real_name,
    mobile: info.mobile || session.mobile,
    nickname: info.nickname || data.nickname || session.nickname,
    role_status,
  }
  storage.set('userInfo', user)
  renewAccount(user)
  storage.set('roleStatus', role_status)
  setRoleTab(role_status)
  return { ...profile, role_status }
}

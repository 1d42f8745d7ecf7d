import { storage } from '@/runtime/storage'
import { setRoleTab } from '@/runtime/tabBar'
import { apiPost } from '@/request/api'
import { renewAccount } from '@/features/account/deviceAccounts'

/** The signed-in user's profile. What changed in it since the sign-in goes into the stored session and the list of this device's accounts. */
export async function loadProfile() {
  const token = storage.get('token')
  const { code, data } = await apiPost('/user/get_userinfo')
  const session = storage.get('userInfo')
  // Meanwhile the user may have signed out or changed the account.
  if (code !== 200 || !data?.user_info || !session || storage.get('token') !== token) return
  const { avatar, real_name, mobile, nickname, role_status } = data.user_info
  const user = { ...session, avatar, real_name, mobile, nickname, role_status }
  storage.set('userInfo', user)
  renewAccount(user)
  storage.set('roleStatus', role_status)
  setRoleTab(role_status)
  return data
}

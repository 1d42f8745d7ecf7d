import { apiPost, type Body } from '@/request/api'

/**
 * What a provider has filed. Who has filed nothing yet may be refused, and so may anybody for a moment: the second answer
 * counts.
 */
export async function askTwice<P extends '/weixiu/get_home_page_info' | '/weixiu/weixiu_success_auth_list'>(
  url: P,
  ...body: Body<P>
) {
  const answer = await apiPost(url, ...body)
  return answer.code === 200 ? answer : apiPost(url, ...body)
}

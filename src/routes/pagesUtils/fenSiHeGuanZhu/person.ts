import { sexTexts, type FollowUserItem } from '@contract'

/** "3年经验", counted to the day. */
export function getYearsDifference(since: string) {
  const [year = 0, month = 0, day = 0] = since.split('-').map(Number)
  const now = new Date()
  const isFull = now.getMonth() + 1 > month || (now.getMonth() + 1 === month && now.getDate() >= day)
  const years = now.getFullYear() - year - (isFull ? 0 : 1)
  return years > 0 ? `${years}年经验` : '1年以内经验'
}

/** Who somebody is, in a line. Half a line would say less than none. */
export function infoLine({ sex, age, work_name, join_web_time }: FollowUserItem) {
  if (!age || !work_name || !join_web_time) return '还没有完善个人资料'
  const facts = [sexTexts[sex], `${age}岁`, work_name, getYearsDifference(join_web_time)]
  return facts.filter(Boolean).join(' | ')
}

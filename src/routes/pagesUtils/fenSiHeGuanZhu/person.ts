import { getYearsDifference, personFacts, type FollowUserItem } from '@contract'

/** Who somebody is, in a line. Half a line would say less than none. */
export function infoLine({ sex, age, work_name, join_web_time }: FollowUserItem) {
  if (!age || !work_name || !join_web_time) return '还没有完善个人资料'
  return [...personFacts({ sex, age }), work_name, getYearsDifference(join_web_time)].join(' | ')
}

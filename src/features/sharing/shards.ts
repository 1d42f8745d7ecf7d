/*
 * Turns contract items (postings, worker profiles, devices, maintenance providers and services)
 * into the worded values that share cards show. Each builder is a plain function of its item, and
 * the exported types are derived from what the builders return, so changing a returned field
 * changes the type with it. Missing values become a fallback text such as "暂无" or "面议", or are
 * dropped from the tags.
 */
import {
  personFacts,
  personName,
  type EquipmentDetail,
  type Id,
  type JobPostingDetail,
  type JobStatus,
  type MaintenanceProvider,
  type MaintenanceServiceDetail,
  type PublicProfile,
  type Whole,
} from '@contract'
import { priceText } from '@/features/maintenance/serviceItem'
import { asList } from '@/tool'
import { kinds } from '@/features/equipment/kinds'

/** What the cards of an item tell, worded. */
export type WorkShard = ReturnType<typeof workShard>
export type WorkerShard = ReturnType<typeof workerShard>
export type DeviceShard = ReturnType<typeof deviceShard>
export type WeiXiuShard = ReturnType<typeof weiXiuShard>
export type WeiXiuServerShard = ReturnType<typeof weiXiuServerShard>

/**
 * Drops empty, zero, false and missing entries, so `a && text` can stand in a list and joined
 * texts get no loose separators: ['', '厦门'] joined by "·" is just "厦门".
 */
const filled = (texts: (string | false | 0 | undefined)[]) => texts.filter((text) => !!text) as string[]

export function workShard(posting: JobPostingDetail) {
  // Only the first entry counts. Without one the optional chaining below yields "面议" and "不限经验".
  const [info] = asList(posting.zp_infos)
  return {
    work: {
      name: posting.work,
      salary: info?.is_interview === 0 ? [info.wages, info.wages_desc].join('') : '面议',
      position: filled([posting.province, posting.city]).join('·'),
      experience: info?.is_ex === 1 ? '有经验优先' : '不限经验',
      duty: posting.content,
      job_tag: asList(posting.job_tag),
      is_fee: posting.is_fee === 1,
    },
  }
}

const workerStatusConfig: Record<JobStatus, string> = {
  1: '在职-暂不考虑',
  2: '在职-考虑机会',
  3: '在职-月内到岗',
  4: '离职-随时到岗',
}

/** `jobId` names the expectation that is shared; without one it is the worker's first. */
export function workerShard({ user_info: user, jobs }: Whole<PublicProfile>, jobId?: Id) {
  // Ids are compared as text, so 7 finds "7". An id that matches no job falls back to the first
  // one, as does a missing id; with no jobs at all `workExcept` is empty.
  const job = jobs.find(({ id }) => String(id) === String(jobId)) ?? jobs[0]
  return {
    worker: {
      name: personName(user),
      avatar: user.avatar,
      score: user.rate || '暂无',
      status: workerStatusConfig[user.job_status || 4],
      tags: filled([...personFacts(user), user.join_web_years && `${user.join_web_years} 年经验`]),
    },
    workExcept: job
      ? [
          {
            name: job.work,
            salary: job.is_interview ? '面议' : [job.wages, job.wages_desc].join(''),
            tags: filled([job.city, job.habit, job.type === 1 ? '全职' : '兼职']),
          },
        ]
      : [],
  }
}

/**
 * The fee label, when there is one, precedes the device's own tags. `kind` is undefined for a type
 * that `kinds` doesn't list, and `img` when there is no picture.
 */
export const deviceShard = (device: EquipmentDetail) => ({
  kind: kinds.find(({ value }) => value === device.type)?.text,
  isCompany: device.is_company === 1,
  deviceName: device.title,
  tags: [
    ...(device.is_fee === 1 ? [{ label: '有介绍费', background: '#e3f0ff', color: '#2f78ff' }] : []),
    ...asList(device.tags).map((label) => ({ label, background: '#f5f5f5', color: '#414040' })),
  ],
  desc: device.content,
  img: device.imgs?.[0],
  price: device.price,
  price_view: device.price_view,
  purchased_count: device.purchased_count,
})

/**
 * `rate`, `list` and `user_info` are taken out of the rest so they appear only in their worded
 * form. The spread comes first, so the user's name and avatar win over fields of the same name on
 * the provider.
 */
export const weiXiuShard = ({ user_info: user, rate, list, ...provider }: MaintenanceProvider) => ({
  info: {
    ...provider,
    name: user.name || user.real_name,
    avatar: user.avatar,
    score: rate || '暂无',
    lists: list,
    user_info: personFacts(user),
  },
})

/**
 * `amount` must follow the spread, or the raw number would replace the worded price.
 */
export const weiXiuServerShard = (service: MaintenanceServiceDetail) => ({
  info: { ...service, amount: priceText(service) },
})

/*
 * Shapes workers and what they look for into cards, rows, detail pages and resumes, and takes
 * posts back. The views are layered: `face` gives the personal basics, `seekerCard` and
 * `expectation` describe a post, `projects` lists past work, and the larger pages spread these and
 * add or replace fields. Because later fields win in a spread, their order matters. Mobile and
 * WeChat go out in full only where `isUnlocked` says so for the viewer, and masked otherwise. Only
 * `removeSeekerPost` changes anything.
 */
import {
  BOSS,
  jobStatusTexts,
  maskMobile,
  sexTexts,
  type JobExpectation,
  type JobSeekerDetail,
  type JobSeekerItem,
  type ListedSeeker,
  type PersonalInfo,
  type ProjectRecord,
  type PublicProfile,
  type PublicResume,
  type WorkerCard,
} from '@contract'
import { urgentSince } from '../boosts/lifting'
import { ratingText } from '../ratings/summary'
import { findFavourite } from '../contact/favourites'
import type { SeekerPost } from './records'
import type { User } from '../records'
import { region } from '../regions'
import type { Store } from '../store'
import { inYuan, nothing } from '../money'
import { isUnlocked } from '../contact/unlocks'
import { tagNames, workName } from './workTypes'
import { ownerOf, presence, resumeOf } from '../people'
import { pick } from '../pick'
import { wagesInYuan, isStated, wageView } from './wages'
import { ago, flag, maskWechat, yearsSince } from '../wording'

/**
 * Both 0, which stands for the whole country, and an id that has no region are shown as the whole
 * country.
 */
const cityName = (id: number) => region(id)?.cityName ?? '全国'

/**
 * Holds neither an id nor anything to reach the user by, so views that must not tell these can
 * spread it. The age follows from the birthday at the time of the call.
 */
function face(store: Store, user: User) {
  const { avatar, realName, nickname, sex, birthday, ethnic } = user
  return {
    avatar,
    real_name: realName,
    nickname,
    sex,
    age: yearsSince(store.now(), birthday),
    ethnic,
  }
}

const person = (store: Store, user: User): WorkerCard => ({ user_id: user.id, ...face(store, user) })

/** What a card shows of a worker and what he looks for. */
export function seekerCard(store: Store, post: SeekerPost) {
  const owner = ownerOf(store, post)
  // Only these two are taken, as `wageView` returns more, such as `wages_desc`, than the card is
  // meant to show.
  const { wages, wages_view } = wageView(post)
  const { is_online, is_online_view } = presence(store, owner)
  const { strengths } = resumeOf(store, owner)
  return {
    ...face(store, owner),
    work: workName(store, post.workId),
    wages,
    wages_view,
    job_tag: tagNames(store, post.tagIds),
    is_fee: post.isFee,
    ...(strengths && { strengths }),
    is_online,
    is_online_view,
  } satisfies ListedSeeker
}

/**
 * Urgency is asked without a city here, whereas the search asks for the queried one. `workerRow`
 * also passes posts with id 0, for workers who have none of their own.
 */
export const seekerRow = (store: Store, post: SeekerPost, viewer?: User) =>
  ({
    id: post.id,
    user_id: post.userId,
    ...seekerCard(store, post),
    is_urgent: flag(urgentSince(store, post)),
    is_show_mobile: flag(isUnlocked(store, viewer, post.userId)),
  }) satisfies JobSeekerItem

/** Of a worker who has not said what he looks for. */
const anyWork = {
  id: 0,
  type: 1,
  workId: 0,
  cityId: 0,
  tagIds: [],
  isFee: 0,
  fee: nothing,
  feeArrival: 1,
  negotiable: true,
  wages: [nothing, nothing],
  wagesUnit: 1,
  releasedAt: 0,
} satisfies Omit<SeekerPost, 'userId'>

/** A worker under one of his posts, or without any. */
export const workerRow = (store: Store, userId: number, post?: SeekerPost, viewer?: User) =>
  seekerRow(store, post ?? { ...anyWork, userId }, viewer)

/**
 * Describes a post as the form knows it, with ids and codes beside their texts. Wages that aren't
 * stated go out as "0-0" with unit 4 in place of the stored unit. A fee of nothing becomes empty
 * text, and the arrival time is given only where there is a fee.
 */
function expectation(store: Store, post: SeekerPost) {
  const [min_wages, max_wages] = wagesInYuan(post)
  return {
    id: post.id,
    type: post.type,
    work_id: post.workId,
    work: workName(store, post.workId),
    city_id: post.cityId,
    city: cityName(post.cityId),
    wages: isStated(post) ? wageView(post).wages : '0-0',
    wages_view: wageView(post).wages_view,
    wages_unit: isStated(post) ? post.wagesUnit : 4,
    min_wages,
    max_wages,
    job_tag: tagNames(store, post.tagIds),
    job_tag_id: post.tagIds.join(),
    is_fee: post.isFee,
    fee: post.fee > nothing ? String(inYuan(post.fee)) : '',
    fee_arrival_time: post.isFee ? post.feeArrival : undefined,
  } satisfies JobExpectation
}

export const expectations = (store: Store, user: User) =>
  store.seekerPosts.filter((post) => post.userId === user.id).map((post) => expectation(store, post))

/**
 * Here `job` is the id of the work type and `job_name` its text. `pastWork` puts the text under
 * `job` instead, so the two results can't be swapped for each other.
 */
export const projects = (store: Store, user: User): ProjectRecord[] =>
  store.projects
    .filter((project) => project.userId === user.id)
    .map(({ id, title, workId, start, end, desc, pictures }) => ({
      id,
      title,
      job: workId,
      job_name: workName(store, workId),
      start_time: start,
      end_time: end,
      desc,
      files_url: pictures,
    }))

/**
 * The detail page of one post, together with its worker. His projects are cut down to five fields,
 * which leaves out their ids and work types.
 */
export function seekerDetail(store: Store, post: SeekerPost, viewer?: User): JobSeekerDetail {
  const owner = ownerOf(store, post)
  const resume = resumeOf(store, owner)
  const unlocked = isUnlocked(store, viewer, owner.id)
  // The rating is shown twice, on the page and in `user_info`. Where there is none, both leave the
  // field out.
  const scoring = ratingText(store, 'zp', owner.id)
  // `wages` has to come after the spread: it replaces the "0-0" that `expectation` gives for wages
  // that aren't stated with the text of `wageView`.
  return {
    ...expectation(store, post),
    wages: wageView(post).wages,
    user_id: owner.id,
    is_urgent: flag(urgentSince(store, post)),
    ...(scoring && { scoring }),
    is_collection: flag(findFavourite(store, viewer, 'qz', post.id)),
    is_show_mobile: flag(unlocked),
    user_status: flag(unlocked),
    release_time: ago(store.now(), post.releasedAt),
    projects: projects(store, owner).map((project) =>
      pick(project, 'title', 'start_time', 'end_time', 'desc', 'files_url'),
    ),
    user_info: {
      ...person(store, owner),
      ...presence(store, owner),
      join_web_years: yearsSince(store.now(), resume.startedOn),
      is_real: owner.isReal,
      job_status_views: jobStatusTexts[resume.jobStatus],
      ...(resume.strengths && { strengths: resume.strengths }),
      mobile: unlocked ? owner.mobile : maskMobile(owner.mobile),
      ...(scoring && { scoring }),
    },
  }
}

/** What a user has told of himself. `viewer` reads how to reach him once he has paid for that. */
export function personalInfo(store: Store, user: User, viewer?: User): PersonalInfo {
  const { startedOn, jobStatus, strengths, workId } = resumeOf(store, user)
  // The same answer decides on mobile and WeChat, so they are unlocked together.
  const unlocked = isUnlocked(store, viewer, user.id)
  return {
    ...face(store, user),
    join_web_time: startedOn,
    job_status: jobStatus,
    strengths,
    work_id: workId,
    work_name: workName(store, workId),
    mobile: unlocked ? user.mobile : maskMobile(user.mobile),
    wx: unlocked ? user.wechat : maskWechat(user.wechat),
  }
}

/** A user's resume as others see it. */
export function publicProfile(store: Store, user: User, viewer?: User): Required<PublicProfile> {
  // The viewer is passed on because `personalInfo` does the masking. Without him here, somebody
  // who has unlocked the worker would lose the full number on this page.
  const info = personalInfo(store, user, viewer)
  return {
    user_id: user.id,
    real_name: user.realName,
    avatar: user.avatar,
    user_info: {
      ...info,
      join_web_years: yearsSince(store.now(), info.join_web_time),
      rate: ratingText(store, user.role === BOSS ? 'qz' : 'zp', user.id),
    },
    jobs: store.seekerPosts
      .filter(({ userId }) => userId === user.id)
      .map((post) => {
        // `expectation` has neither of these two, so they are added to it. `habit` is the first
        // tag alone, and undefined for a post without tags.
        const { wages_desc, is_interview } = wageView(post)
        return {
          ...expectation(store, post),
          habit: tagNames(store, post.tagIds)[0],
          wages_desc,
          is_interview,
        }
      }),
    projects: projects(store, user),
  }
}

/** What a worker has built, as others read it. */
export const pastWork = (store: Store, user: User) =>
  projects(store, user).map(({ title, start_time, end_time, job_name, desc, files_url }) => ({
    title,
    start_time,
    end_time,
    job: job_name,
    desc,
    imgs: files_url,
  }))

/** The same for who considers the worker for a job. */
export function publicResume(store: Store, user: User): PublicResume {
  // Takes no viewer, and so it must not hand out mobile or WeChat in any form. `person` gives an
  // id and a nickname as well, which are left out on purpose of the fields picked below.
  const { startedOn, jobStatus, strengths, workId } = resumeOf(store, user)
  const { avatar, real_name, age, ethnic, sex } = person(store, user)
  return {
    real_name,
    work_name: workName(store, workId),
    avatar,
    job_status: jobStatusTexts[jobStatus],
    sex: sexTexts[sex],
    age,
    ethnic,
    job_web_years: yearsSince(store.now(), startedOn),
    strengths,
    jobs: store.seekerPosts
      .filter(({ userId }) => userId === user.id)
      .map((post) => ({
        work: workName(store, post.workId),
        wages: wageView(post).wages,
        wages_view: wageView(post).wages_view,
        is_fee: post.isFee,
        city: cityName(post.cityId),
        type: post.type === 1 ? '全职' : '兼职',
      })),
    pj: pastWork(store, user),
  }
}

/** Takes a post back. Chats about it go on about something else. */
export function removeSeekerPost(store: Store, id: number) {
  // Only the post and the subjects of rooms are touched. Views and unlocks that name the post
  // stay, and the record pages then show the worker's latest other post, or leave him out if he
  // has none.
  store.seekerPosts.remove(id)
  // The list type has to match along with the id: postings are numbered in a table of their own,
  // so a room about posting 7 must keep its subject when seeker post 7 goes.
  for (const room of store.rooms.all)
    if (room.subject?.listType === 2 && room.subject.listId === id) room.subject = undefined
}

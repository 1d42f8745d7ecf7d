import type { Id, Path } from '../answer'
import type { ContactRecordItem, ContactRecordType } from '../contact'
import type {
  JobEditBody,
  JobPostingDetail,
  JobPostingEditInfo,
  JobPostingItem,
  JobReleaseBody,
  ListedPosting,
  MyPostingItem,
  PublisherInfo,
} from '../jobs'
import type { Area, PlaceFilter, UsedAddress, WorkAddress } from '../places'
import type { FoundSeeker, JobSeekerDetail, JobSeekerItem } from '../seekers'
import type { MyWorkExpectation, ScreeningWorkType } from '../work'

/** 0 recommended, 1 latest first, 2 nearest first. */
type ListOrder = 0 | 1 | 2

/** Filters of both kinds of lists. An empty text or 0 filters nothing. Ten rows a page. */
interface ListQuery<Order> extends PlaceFilter {
  page: number
  keyword?: string
  /** A work type of the last level, as offers carry it. */
  work_id?: Id
  order?: Order
  /** 1 with an introduction fee, 2 without. */
  introductionFee?: Id
  /** 1 monthly, 2 daily: the unit of `wages`. */
  wages_unit?: Id
  /** "3-5" or "15" and more: monthly in thousands of yuan, daily in yuan. */
  wages?: string
}

/** The keys of the job screening's `selectionList` as they are. */
interface PostingQuery extends ListQuery<ListOrder> {
  /** 1 "日结", 2 "月结", 3 "周结", 4 "工期完结", 5 "现结": the filter's own order. */
  settlement?: Id
  /** "11_20"; "30_30" thirty and more; "0_30" any. */
  people_num?: Id
}

/** The keys of the job-seeker screening's `selectionList` as they are. */
interface SeekerQuery extends ListQuery<ListOrder> {
  /** A `JobStatus`. */
  type?: Id
  sex?: Id
  /** "25-40" */
  age?: string
}

interface SearchQuery extends PlaceFilter {
  keyword: string
  page: number
  type: 1
  work_id: Id
  /** "1" with an introduction fee, "0" without. */
  is_fee: string
  /** Empty recommended, "hot" most viewed first. */
  order: '' | 'distance' | 'new' | 'hot'
  searchOrder: 0
}

type PostingChange = Path<{ zp_id: Id; is_gyq_type?: Id }, null>

/** Postings and job-seeker posts. */
export interface JobPaths {
  '/zp/get_list_v2': Path<PostingQuery, JobPostingItem[]>
  /** With a circle only the jobs that are offered there. */
  '/zp/get_list': Path<{ page: number; publisher_id?: Id; gyq_id?: Id }, ListedPosting[]>
  /** The postings of the signed-in user that are open. */
  '/zp/get_oneself_list': Path<{ publisher_id: Id; page?: number }, JobPostingItem[]>
  '/zp/detail': Path<{ id: Id; is_gyq_type?: Id }, JobPostingDetail>

  '/qz/get_list_v2': Path<SeekerQuery, JobSeekerItem[]>
  '/qz/get_list': Path<{ page: number }, JobSeekerItem[]>
  '/qz/detail': Path<{ id: Id }, JobSeekerDetail>
  '/Qz/publisher_info': Path<{ user_id: Id }, PublisherInfo>

  /** Workers and visitors find postings, recruiters find job-seeker posts. */
  '/home/search': Path<SearchQuery, (JobPostingItem | FoundSeeker)[]>
  '/index/getAreaList': Path<object, Area[]>

  '/zp/release': Path<JobReleaseBody, null>
  /** Offers a job to the members of a circle of the user's, and to nobody else. */
  '/gyq/release_zp': Path<
    Omit<JobReleaseBody, 'is_release' | 'release_type' | 'gyq_ids'> & { gyq_id: Id },
    null
  >
  '/zp/get_zp_info': Path<{ zp_id: Id; is_gyq_type?: Id }, JobPostingEditInfo>
  '/zp/edit_zp_info': Path<JobEditBody, null>
  '/zp/delete_release': Path<{ id: Id; is_gyq_type?: Id }, null>
  '/my/close_zp': PostingChange
  '/my/open_zp': PostingChange
  '/my/republish_zp': PostingChange
  /** `status_type`: 0 all, 1 open, 5 waiting, 4 closed. `type`: 1 all, 2 ordinary, 3 of a circle. */
  '/my/my_release_list': Path<{ status_type: Id; type: Id; page: number }, MyPostingItem[]>
  '/my/getHistoricalAddressList': Path<object, UsedAddress[]>
  '/my/getNearbylAddressList': Path<{ latitude: Id; longitude: Id }, WorkAddress[]>

  '/my/contact_history': Path<{ type: ContactRecordType; page: number }, ContactRecordItem[]>
  '/my/get_my_work_id': Path<{ type: 'qz' }, MyWorkExpectation[]>
  '/user/get_type_of_job_screening': Path<object, ScreeningWorkType[]>
  /** Ids, each followed by ",". */
  '/user/add_type_of_job_screening': Path<{ work_id: string }, null>
}

import type { Settings } from './account/records'
import type { SkillCertificate, Team } from './certificates/records'
import type * as boosts from './boosts/records'
import type { Phrase, ResumeRequest, Room } from './chat/records'
import type * as distribution from './distribution/records'
import { Live } from './live'
import type { Feedback } from './help/records'
import type { Notice } from './notices/records'
import type * as posts from './posts/records'
import type * as payment from './payment/records'
import type { CustomerOrder, Rating } from './ratings/records'
import type { Cancellation, EntryCertificate, Order } from './orders/records'
import type * as records from './records'
import type * as contact from './contact/records'
import type * as jobs from './jobs/records'
import type * as profile from './profile/records'
import type * as circles from './circles/records'
import type * as maintenance from './maintenance/records'
import type { Equipment } from './equipment/records'
import type { Opportunity } from './opportunities/records'
import type { Report } from './reports/records'
import { Table } from './table'
import type * as tasks from './tasks/records'
import type * as wallet from './wallet/records'

/** Everything the backend knows. It lives as long as the process and starts from the seed. */
export class Store {
  readonly users = new Table<records.User>()
  readonly sessions = new Table<records.Session>()
  readonly smsCodes = new Table<records.SmsCode>()
  readonly passes = new Table<records.Pass>()
  readonly uploads = new Table<records.Upload>()

  readonly workTypes = new Table<jobs.WorkType>()
  readonly tags = new Table<jobs.Tag>()
  readonly postings = new Table<jobs.Posting>()
  readonly seekerPosts = new Table<jobs.SeekerPost>()
  readonly resumes = new Table<profile.Resume>()
  readonly projects = new Table<profile.Project>()
  readonly companies = new Table<profile.Company>()
  readonly certificates = new Table<SkillCertificate>()
  readonly teams = new Table<Team>()
  readonly favourites = new Table<contact.Favourite>()
  readonly views = new Table<contact.View>()
  readonly unlocks = new Table<contact.Unlock>()
  readonly sentResumes = new Table<jobs.SentResume>()
  readonly entries = new Table<payment.Entry>()
  readonly purchases = new Table<boosts.Purchase>()
  readonly rights = new Table<boosts.Right>()
  readonly payOrders = new Table<payment.PayOrder>()
  readonly bills = new Table<payment.Bill>()
  readonly orders = new Table<Order>()
  readonly entryCertificates = new Table<EntryCertificate>()
  readonly cancellations = new Table<Cancellation>()
  readonly settled = new Table<wallet.Settled>()
  readonly storePurchases = new Table<wallet.StorePurchase>()
  readonly payoutAccounts = new Table<wallet.PayoutAccount>()
  readonly withdrawals = new Table<wallet.Withdrawal>()
  readonly invitations = new Table<distribution.Invitation>()
  readonly commissions = new Table<distribution.Commission>()
  readonly taskClaims = new Table<tasks.TaskClaim>()
  readonly reports = new Table<Report>()
  readonly circles = new Table<circles.Circle>()
  readonly memberships = new Table<circles.Membership>()
  readonly rooms = new Table<Room>()
  readonly ratings = new Table<Rating>()
  readonly customerOrders = new Table<CustomerOrder>()
  readonly resumeRequests = new Table<ResumeRequest>()
  readonly phrases = new Table<Phrase>()
  readonly notices = new Table<Notice>()
  readonly circleInvites = new Table<circles.CircleInvite>()
  readonly circlePosts = new Table<posts.CirclePost>()
  readonly comments = new Table<posts.Comment>()
  readonly follows = new Table<posts.Follow>()
  readonly topics = new Table<posts.Topic>()
  readonly topicFollows = new Table<posts.TopicFollow>()
  readonly settings = new Table<Settings>()
  readonly feedback = new Table<Feedback>()
  readonly equipment = new Table<Equipment>()
  readonly providers = new Table<maintenance.Provider>()
  readonly services = new Table<maintenance.Service>()
  readonly opportunities = new Table<Opportunity>()

  readonly live = new Live(this.sessions)

  /** The operator can move the clock, so that weeks pass in a moment. */
  clockOffset = 0
  now = () => Date.now() + this.clockOffset
}

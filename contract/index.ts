import type { AccountPaths } from './paths/account'
import type { AssistantPaths } from './paths/assistant'
import type { CertificatePaths } from './paths/certificates'
import type { CancellationPaths } from './paths/cancellation'
import type { CertificationPaths } from './paths/certification'
import type { BoostPaths } from './paths/boosts'
import type { ChatPaths } from './paths/chat'
import type { CirclePaths } from './paths/circles'
import type { ComplaintPaths } from './paths/complaints'
import type { ContactPaths } from './paths/contact'
import type { DistributionPaths } from './paths/distribution'
import type { DraftPaths } from './paths/drafts'
import type { EquipmentPaths } from './paths/equipment'
import type { HelpPaths } from './paths/help'
import type { HomePaths } from './paths/home'
import type { JobPaths } from './paths/jobs'
import type { MaintenancePaths } from './paths/maintenance'
import type { MapPaths } from './paths/maps'
import type { OpportunityPaths } from './paths/opportunities'
import type { NoticePaths } from './paths/notices'
import type { PaymentPaths } from './paths/payment'
import type { PostPaths } from './paths/posts'
import type { ProfilePaths } from './paths/profile'
import type { RatingPaths } from './paths/ratings'
import type { OrderPaths } from './paths/orders'
import type { StaffPaths } from './paths/staff'
import type { TaskPaths } from './paths/tasks'
import type { TenderPaths } from './paths/tenders'
import type { ToolPaths } from './paths/tools'
import type { WalletPaths } from './paths/wallet'

export * from './account'
export * from './answer'
export * from './assistant'
export * from './certificates'
export * from './cancellation'
export * from './certification'
export * from './boosts'
export * from './chat'
export * from './chatLines'
export * from './circles'
export * from './complaints'
export * from './contact'
export * from './distribution'
export * from './drafts'
export * from './equipment'
export * from './favourites'
export * from './groupCards'
export * from './help'
export * from './home'
export * from './jobs'
export * from './maintenance'
export * from './maps'
export * from './notices'
export * from './opportunities'
export * from './orders'
export * from './orderSteps'
export * from './outside'
export * from './payment'
export * from './people'
export * from './places'
export * from './points'
export * from './posts'
export * from './profile'
export * from './ratings'
export * from './reports'
export * from './resume'
export * from './rules'
export * from './seekers'
export * from './session'
export * from './staff'
export * from './settings'
export * from './tasks'
export * from './tenders'
export * from './tips'
export * from './version'
export * from './wallet'
export * from './work'

/** Every path of the backend, with its body and its answer. */
export interface Api
  extends
    AccountPaths,
    AssistantPaths,
    CertificatePaths,
    CancellationPaths,
    CertificationPaths,
    BoostPaths,
    ChatPaths,
    CirclePaths,
    ComplaintPaths,
    ContactPaths,
    DistributionPaths,
    DraftPaths,
    EquipmentPaths,
    HelpPaths,
    HomePaths,
    JobPaths,
    MaintenancePaths,
    MapPaths,
    NoticePaths,
    OpportunityPaths,
    PaymentPaths,
    PostPaths,
    ProfilePaths,
    RatingPaths,
    OrderPaths,
    StaffPaths,
    TaskPaths,
    TenderPaths,
    ToolPaths,
    WalletPaths {}

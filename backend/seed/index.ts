/*
 * Runs the seeders one after another on a single store, which is all that passes between them, and
 * hands that store back. The order matters: later seeders look up by id, name or state what
 * earlier ones added, and some fail on a missing record.
 */
import type { Store } from '../store'
import { seedAssistant } from './assistant'
import { seedCertificates } from './certificates'
import { seedEquipment } from './equipment'
import { seedBoosts } from './boosts'
import { seedChats } from './chats'
import { seedCircles, seedCircleJobs } from './circles'
import { seedComplaints } from './complaints'
import { seedGroupChats } from './groupChats'
import { seedCompanies, seedDealings } from './dealings'
import { seedOpportunities } from './opportunities'
import { seedOrders } from './orders'
import { seedMaintenance } from './maintenance'
import { seedNotices } from './notices'
import { seedPeople } from './people'
import { seedPersonal } from './personal'
import { seedPostings } from './postings'
import { seedPosts } from './posts'
import { seedRatings } from './ratings'
import { seedSeekers } from './seekers'
import { seedTakenJobs } from './takenJobs'
import { seedTenders } from './tenders'
import { seedWallet } from './wallet'
import { seedWorkTypes } from './workTypes'

/** Fills an empty store with the same town at every start. */
export function seed(store: Store) {
  seedWorkTypes(store)
  seedPeople(store)
  seedPostings(store)
  seedSeekers(store)
  seedCompanies(store)
  seedCircles(store)
  // Needs the work types and people from above: machines are found by name, and the deposit is
  // booked on the user.
  seedMaintenance(store)
  seedOpportunities(store)
  seedTenders(store)
  seedEquipment(store)
  seedCertificates(store)
  seedComplaints(store)
  seedDealings(store)
  seedRatings(store)
  seedOrders(store)
  seedTakenJobs(store)
  seedPosts(store)
  seedPersonal(store)
  // Reads the comments, orders and repairs already in the store, so moving it further up would
  // lose those notices.
  seedNotices(store)
  seedChats(store)
  seedWallet(store)
  seedBoosts(store)
  seedCircleJobs(store)
  seedAssistant(store)
  seedGroupChats(store)
  return store
}

/*
 * Joins the tables of each part of the backend into one object, together with the live connections
 * and the clock. Each call builds fresh tables, so two stores share no rows. Code that needs the
 * time asks `now`, which adds `clockOffset` to the real time; the seed shifts that offset to date
 * things in the past.
 */
import { accountTables } from './account/records'
import { assistantTables } from './assistant/records'
import { boostTables } from './boosts/records'
import { certificateTables } from './certificates/records'
import { chatTables } from './chat/records'
import { circleTables } from './circles/records'
import { complaintTables } from './complaints/records'
import { contactTables } from './contact/records'
import { distributionTables } from './distribution/records'
import { draftTables } from './drafts/records'
import { equipmentTables } from './equipment/records'
import { helpTables } from './help/records'
import { jobTables } from './jobs/records'
import { maintenanceTables } from './maintenance/records'
import { noticeTables } from './notices/records'
import { opportunityTables } from './opportunities/records'
import { orderTables } from './orders/records'
import { paymentTables } from './payment/records'
import { peopleTables } from './records'
import { postTables } from './posts/records'
import { profileTables } from './profile/records'
import { ratingTables } from './ratings/records'
import { reportTables } from './reports/records'
import { taskTables } from './tasks/records'
import { tenderTables } from './tenders/records'
import { walletTables } from './wallet/records'
import { Live } from './live'

/** Everything the backend knows. It lives as long as the process and starts from the seed. */
export function createStore() {
  // Built ahead of the rest because `Live` takes the sessions table. It has to be the same table
  // that the store holds, or the two would see different sessions.
  const people = peopleTables()
  // The tables lie side by side under their own names. Should two parts use the same name, the
  // later spread silently replaces the earlier.
  const store = {
    ...people,
    ...jobTables(),
    ...profileTables(),
    ...certificateTables(),
    ...complaintTables(),
    ...contactTables(),
    ...paymentTables(),
    ...boostTables(),
    ...orderTables(),
    ...walletTables(),
    ...distributionTables(),
    ...taskTables(),
    ...reportTables(),
    ...circleTables(),
    ...chatTables(),
    ...ratingTables(),
    ...noticeTables(),
    ...postTables(),
    ...draftTables(),
    ...accountTables(),
    ...helpTables(),
    ...equipmentTables(),
    ...maintenanceTables(),
    ...opportunityTables(),
    ...tenderTables(),
    ...assistantTables(),
    live: new Live(people.sessions),
    /** The operator can move the clock, so that weeks pass in a moment. */
    clockOffset: 0,
    // The offset is read at each call, so a shift takes effect at once. The written return type is
    // needed: `store` refers to itself here, and its type could not be inferred otherwise.
    now: (): number => Date.now() + store.clockOffset,
  }
  return store
}

export type Store = ReturnType<typeof createStore>

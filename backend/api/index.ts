import type { Api } from '@contract'
import type { Answers } from '../answering'
import { account } from './account'
import { assistant } from './assistant'
import { certificates } from './certificates'
import { cancellation } from './cancellation'
import { certification } from './certification'
import { boosts } from './boosts'
import { chat } from './chat'
import { circles } from './circles'
import { comments } from './comments'
import { complaints } from './complaints'
import { contact } from './contact'
import { distribution } from './distribution'
import { drafts } from './drafts'
import { equipment } from './equipment'
import { favourites } from './favourites'
import { following } from './following'
import { help } from './help'
import { home } from './home'
import { jobs } from './jobs'
import { maintenance } from './maintenance'
import { maps } from './maps'
import { notices } from './notices'
import { opportunities } from './opportunities'
import { ownOpportunities } from './ownOpportunities'
import { ownServices } from './ownServices'
import { payment } from './payment'
import { orders } from './orders'
import { places } from './places'
import { posting } from './posting'
import { posts } from './posts'
import { personalLists } from './personalLists'
import { profile } from './profile'
import { ratings } from './ratings'
import { repairs } from './repairs'
import { seekers } from './seekers'
import { staff } from './staff'
import { tasks } from './tasks'
import { tenders } from './tenders'
import { tools } from './tools'
import { topics } from './topics'
import { trades } from './trades'
import { wallet } from './wallet'

/** The function behind every path of the contract. */
export const answers: Answers<Api> = {
  ...account,
  ...assistant,
  ...certificates,
  ...cancellation,
  ...certification,
  ...boosts,
  ...chat,
  ...circles,
  ...comments,
  ...complaints,
  ...contact,
  ...distribution,
  ...drafts,
  ...equipment,
  ...favourites,
  ...following,
  ...help,
  ...home,
  ...jobs,
  ...maintenance,
  ...maps,
  ...notices,
  ...opportunities,
  ...ownOpportunities,
  ...ownServices,
  ...payment,
  ...orders,
  ...places,
  ...posting,
  ...posts,
  ...profile,
  ...personalLists,
  ...ratings,
  ...repairs,
  ...seekers,
  ...staff,
  ...tasks,
  ...tenders,
  ...tools,
  ...topics,
  ...trades,
  ...wallet,
}

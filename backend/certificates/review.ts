import type { ReviewState } from '@contract'
import { notify } from '../notices/notify'
import type { Store } from '../store'
import { companyPageState } from './company'

export type Outcome = Extract<ReviewState, 1 | 3>

/** What somebody at the platform looks at before it counts. */
interface Filing {
  id: number
  userId: number
  name: string
  /** Sets the state, and names the page that shows it with the state in that page's numbers. */
  settle: (outcome: Outcome) => { page: string; state: number }
}

const underReview = 2

/** Everything under review, by its kind. */
export const filings = {
  company: {
    title: '企业认证',
    waiting: (store: Store): Filing[] =>
      store.companyFilings
        .filter(({ state }) => state === underReview)
        .map((filing) => ({
          id: filing.id,
          userId: filing.id,
          name: filing.name,
          settle(outcome) {
            filing.state = outcome
            const owner = store.users.get(filing.id)!
            // A refusal leaves an earlier certificate as it is.
            if (owner.company !== 1) owner.company = outcome
            return { page: '/pagesMyCircle/qyRenZhengZhuangTai', state: companyPageState[outcome] }
          },
        })),
  },
  certificate: {
    title: '维修人员认证',
    waiting: (store: Store): Filing[] =>
      store.certificates
        .filter(({ state }) => state === underReview)
        .map((certificate) => ({
          id: certificate.id,
          userId: certificate.userId,
          name: certificate.name,
          settle(outcome) {
            certificate.state = outcome
            return { page: '/pagesUtils/weiXiuRenYuanRenZheng', state: outcome }
          },
        })),
  },
  team: {
    title: '班组认证',
    waiting: (store: Store): Filing[] =>
      store.teams
        .filter(({ state }) => state === underReview)
        .map((team) => ({
          id: team.id,
          userId: team.id,
          name: team.name,
          settle(outcome) {
            team.state = outcome
            if (outcome === 1) team.certified = true
            return { page: '/pagesUtils/authentication', state: outcome }
          },
        })),
  },
}

export type FilingKind = keyof typeof filings

/** Ends a review and tells the user. Answers whether there was one. */
export function settle(store: Store, kind: FilingKind, id: number, outcome: Outcome) {
  const filing = filings[kind].waiting(store).find((each) => each.id === id)
  if (!filing) return false
  const { title } = filings[kind]
  const words =
    outcome === 1
      ? { title: `${title}通过`, desc: `您提交的“${filing.name}”已通过审核。` }
      : { title: `${title}未通过`, desc: `您提交的“${filing.name}”未通过审核，请核对资料后重新提交。` }
  notify(store, filing.userId, { kind: 'system', ...words, ...filing.settle(outcome) })
  return true
}

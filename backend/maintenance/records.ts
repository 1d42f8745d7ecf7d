import type { WorkAddress } from '@contract'
import type { Money } from '../money'
import { Table } from '../table'

/** When and where somebody works. */
export interface Terms {
  cityId: number
  /** Those that are served; none for the whole city. */
  districtIds: number[]
  /** 1 to 7, from Monday on. */
  days: number[]
  /** "08:00" */
  opens: string
  closes: string
}

export interface HomePage extends Terms {
  desc: string
  place: WorkAddress
  /** New services begin with these times and this area. */
  fillsIn: boolean
}

/** Somebody who repairs machines, from his first service or home page on. */
export interface Provider {
  id: number
  userId: number
  /** The name of the business; may be empty. */
  name: string
  homePage?: HomePage
}

/** What a provider offers. A deleted one is still read by its orders and ratings. */
export interface Service extends Terms {
  id: number
  providerId: number
  name: string
  desc: string
  pictures: string[]
  place: WorkAddress
  /** The machines that are repaired. */
  workIds: number[]
  /** Nothing when it is negotiable. */
  price: Money
  state: 'offered' | 'closed' | 'deleted'
  releasedAt: number
}

export type RepairStep = 'invited' | 'agreed' | 'refused' | 'finished' | 'cancelled'

/** A customer invites a provider to repair something. */
export interface Repair {
  id: number
  customerId: number
  /** As it stood when the customer asked for it. */
  service: Service
  step: RepairStep
  at: number
  agreedAt?: number
  /** Refused, finished or cancelled. */
  endedAt?: number
  cancelledBy?: number
  /** Who took it off his list. */
  deletedBy: number[]
}

export const maintenanceTables = () => ({
  providers: new Table<Provider>(),
  services: new Table<Service>(),
  repairs: new Table<Repair>(),
})

import type { Money } from '../money'
import { Table } from '../table'

/** Somebody who repairs machines. */
export interface Provider {
  id: number
  userId: number
  /** The name of the business; may be empty. */
  name: string
  skill: string
  days: string
  hours: [opens: string, closes: string]
  cityId: number
  wholeCity: boolean
  orders: number
}

/** What a provider offers. */
export interface Service {
  id: number
  providerId: number
  name: string
  desc: string
  workIds: number[]
  /** 0 "面议". */
  price: Money
  invitations: number
}

export const maintenanceTables = () => ({
  providers: new Table<Provider>(),
  services: new Table<Service>(),
})

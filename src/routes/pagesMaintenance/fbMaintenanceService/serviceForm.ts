/*
 * Converts a maintenance service between the server's fields and its form, and finds the phone's
 * place to go with it. readForm and toBody mirror each other: lists of works travel as
 * comma-joined text, and the unit as a string. The terms are left to their own helpers.
 */
import {
  placeFields,
  type MaintenanceServiceForm,
  type MaintenanceServicePrefill,
  type PlaceFields,
  type ServicePriceUnit,
} from '@contract'
import { placeAt } from '@/app/placeAt'
import { knownPosition } from '@/app/position'
import { emptyTerms, isWhole, readTerms, toTermsForm, type Terms } from '@/features/maintenance/terms'

/** A machine that is repaired. */
export interface Work {
  id: number
  name: string
}

/** A service as its form holds it. */
export interface ServiceForm {
  name: string
  desc: string
  works: Work[]
  terms: Terms
  unit: ServicePriceUnit
  /**
   * Used with unit 1 alone. For unit 2 it may stay empty, and isFull accepts that.
   */
  amount: string
}

/**
 * A function, so that each form gets a works array of its own.
 */
export const emptyForm = (): ServiceForm => ({
  name: '',
  desc: '',
  works: [],
  terms: emptyTerms(),
  unit: 1,
  amount: '',
})

/**
 * Names are matched to ids by place, and an id without a name gets ''. A fixed price loses its
 * decimals, so '120.50' becomes '120'; a unit other than 1 reads as 2 and drops the amount.
 */
export function readForm(known: MaintenanceServicePrefill): ServiceForm {
  const names = known.work_name.split(',')
  const isFixed = Number(known.amount_unit) === 1
  return {
    name: known.name,
    desc: known.desc,
    works: known.work_id.split(',').map((id, place) => ({ id: Number(id), name: names[place] ?? '' })),
    terms: readTerms(known),
    unit: isFixed ? 1 : 2,
    amount: isFixed ? String(Math.floor(Number(known.amount))) : '',
  }
}

/** Whether it can be sent. */
export const isFull = ({ name, desc, works, terms, unit, amount }: ServiceForm) =>
  !!name && !!desc && works.length > 0 && isWhole(terms) && (unit === 2 || amount !== '')

export const toBody = (
  { name, desc, works, terms, unit, amount }: ServiceForm,
  imgs: string[],
): MaintenanceServiceForm => ({
  name,
  desc,
  imgs: imgs.join(),
  work_id: works.map(({ id }) => id).join(),
  ...toTermsForm(terms),
  amount_unit: String(unit),
  amount,
})

/** Where the phone is, as a service carries it: all empty when nobody knows. */
export async function placeOfPhone(): Promise<PlaceFields> {
  const position = await knownPosition()
  if (!position) return { position: '', position_name: '', lat: '', lng: '' }
  // When the address can't be found the coordinates are still kept, with name and address empty.
  return placeFields((await placeAt(position)) ?? { ...position, name: '', address: '' })
}

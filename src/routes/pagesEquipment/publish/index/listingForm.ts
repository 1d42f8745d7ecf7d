import {
  noFacts,
  placeFields,
  toPlace,
  type EquipmentEditPrefill,
  type EquipmentPriceUnit,
  type EquipmentReleaseBody,
  type EquipmentReleaseType,
  type EquipmentStatusConfig,
  type EquipmentTradeType,
  type WorkAddress,
  type WorkTypeChoice,
} from '@contract'
import { me } from '@/app/me'
import type { WithPlace } from '@/features/listings/withPlace'
import { asList, textsOf } from '@/tool'

/** How old a wanted machine may be, in years. */
export const ages = ['不限', '1年', '2年', '3年', '4年', '5年'].map((text, years) => ({
  text,
  value: String(years),
}))

export const priceUnits: { text: string; value: EquipmentPriceUnit }[] = [
  { text: '元 / 月', value: 2 },
  { text: '元 / 年', value: 3 },
  { text: '元 / 天', value: 1 },
]

/** What the form holds as it is sent. */
const texts = { ...noFacts, title: '', content: '', price: '', contact_number: '', fee: '', gyq_ids: '' }

/** A listing as its form holds it: what was filled in for one kind is still there when the user comes back to it. */
export const emptyForm = () => ({
  ...texts,
  contact_number: me()?.mobile ?? '',
  type: 1 as EquipmentTradeType,
  place: undefined as WorkAddress | undefined,
  /** The kind of machine. */
  device: undefined as WorkTypeChoice | undefined,
  condition: '',
  works: '',
  /** Of a rent. */
  price_unit: 2 as EquipmentPriceUnit,
  isFee: false,
  release_type: 1 as EquipmentReleaseType,
})
export type ListingForm = ReturnType<typeof emptyForm>

export function readForm(known: WithPlace<EquipmentEditPrefill>): ListingForm {
  const status = (key: keyof EquipmentStatusConfig) =>
    asList(known.device_status_config).find((entry) => entry.key === key)?.value ?? ''
  return {
    ...textsOf(texts, known),
    type: known.type,
    place: toPlace(known.place ?? { position: '', position_name: known.position_name, lat: '', lng: '' }),
    device: { id: known.device_id, text: known.device_name },
    condition: status('cs_status'),
    works: status('gn_status'),
    price_unit: (Number(known.price_unit) || 2) as EquipmentPriceUnit,
    isFee: known.is_fee === 1,
    release_type: known.release_type,
  }
}

/** Whether the listing can be sent. */
export const isFull = (form: ListingForm) =>
  [form.title, form.content, form.place, form.device, form.price, form.contact_number].every(Boolean) &&
  (!form.isFee || form.fee !== '')

export const toBody = (
  { type, place, device, condition, works, isFee, ...written }: ListingForm,
  imgs: string[],
  config?: EquipmentStatusConfig,
): Omit<EquipmentReleaseBody, 'id'> => ({
  ...written,
  sub_type: '1',
  type: String(type),
  device_id: device!.id,
  price_unit: type === 2 || type === 4 ? written.price_unit : '0',
  imgs,
  ...placeFields(place!),
  // What isn't known of the place stays empty.
  lat: place!.latitude || '',
  lng: place!.longitude || '',
  is_fee: isFee ? 1 : 0,
  device_status_config: [
    { key: 'cs_status', value: condition || null, name: config?.cs_status.title ?? '' },
    { key: 'gn_status', value: works || null, name: config?.gn_status.title ?? '' },
  ],
})

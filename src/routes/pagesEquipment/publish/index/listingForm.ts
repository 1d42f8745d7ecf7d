import type {
  EquipmentEditPrefill,
  EquipmentPriceUnit,
  EquipmentReleaseBody,
  EquipmentReleaseType,
  EquipmentStatusConfig,
  EquipmentTradeType,
  WorkAddress,
  WorkTypeChoice,
} from '@contract'
import { storage } from '@/runtime/storage'

/** How old a wanted machine may be, in years. */
export const ages = ['不限', '1年', '2年', '3年', '4年', '5年'].map((text, value) => ({ text, value }))

export const priceUnits: { text: string; value: EquipmentPriceUnit }[] = [
  { text: '元 / 月', value: 2 },
  { text: '元 / 年', value: 3 },
  { text: '元 / 天', value: 1 },
]

/** A listing as its form holds it: what was filled in for one kind is still there when the user comes back to it. */
export interface ListingForm {
  type: EquipmentTradeType
  title: string
  content: string
  place?: WorkAddress
  /** The kind of machine. */
  work?: WorkTypeChoice
  brand: string
  model: string
  condition: string
  works: string
  madeOn: string
  hours: string
  age?: number
  count: string
  days: string
  price: string
  /** Of a rent. */
  unit: EquipmentPriceUnit
  mobile: string
  isFee: boolean
  fee: string
  releaseType: EquipmentReleaseType
  circleIds: string
}

const ownMobile = () => {
  const user = storage.get('userInfo')
  return user && user.mobile
}

export const emptyForm = (): ListingForm => ({
  type: 1,
  title: '',
  content: '',
  brand: '',
  model: '',
  condition: '',
  works: '',
  madeOn: '',
  hours: '',
  count: '',
  days: '',
  price: '',
  unit: 2,
  mobile: ownMobile(),
  isFee: false,
  fee: '',
  releaseType: 1,
  circleIds: '',
})

export function readForm(known: EquipmentEditPrefill): ListingForm {
  const status = (key: keyof EquipmentStatusConfig) =>
    known.device_status_config.find((entry) => entry.key === key)?.value ?? ''
  return {
    type: known.type,
    title: known.title,
    content: known.content,
    place: {
      name: known.position_name,
      address: known.position,
      latitude: Number(known.lat),
      longitude: Number(known.lng),
    },
    work: { id: known.device_id, text: known.device_name },
    brand: known.mechanical_brand,
    model: known.mechanical_model,
    condition: status('cs_status'),
    works: status('gn_status'),
    madeOn: known.date_of_manufacture,
    hours: String(known.working_hours),
    age: known.age_of_manufacture === '' ? undefined : Number(known.age_of_manufacture),
    count: String(known.quantity_of_hire),
    days: String(known.duration_of_tenancy),
    price: String(known.price),
    unit: (Number(known.price_unit) || 2) as EquipmentPriceUnit,
    mobile: known.contact_number,
    isFee: known.is_fee === 1,
    fee: String(known.fee),
    releaseType: known.release_type,
    circleIds: known.gyq_ids,
  }
}

/** Whether the listing can be sent. */
export const isFull = (form: ListingForm) =>
  [form.title, form.content, form.place, form.work, form.price, form.mobile].every(Boolean) &&
  (!form.isFee || form.fee !== '')

export const toBody = (
  form: ListingForm,
  imgs: string[],
  config?: EquipmentStatusConfig,
): Omit<EquipmentReleaseBody, 'id'> => ({
  sub_type: '1',
  type: String(form.type),
  device_id: form.work!.id,
  price: form.price,
  price_unit: form.type === 2 || form.type === 4 ? form.unit : 0,
  title: form.title,
  content: form.content,
  imgs,
  position: form.place!.address,
  position_name: form.place!.name,
  lat: form.place!.latitude,
  lng: form.place!.longitude,
  is_fee: form.isFee ? 1 : 0,
  fee: form.fee,
  mechanical_brand: form.brand,
  mechanical_model: form.model,
  working_hours: form.hours,
  date_of_manufacture: form.madeOn,
  age_of_manufacture: form.age ?? '',
  contact_number: form.mobile,
  quantity_of_hire: form.count,
  duration_of_tenancy: form.days,
  device_status_config: [
    { key: 'cs_status', value: form.condition || null, name: config?.cs_status.title ?? '' },
    { key: 'gn_status', value: form.works || null, name: config?.gn_status.title ?? '' },
  ],
  gyq_ids: form.circleIds,
  release_type: form.releaseType,
})

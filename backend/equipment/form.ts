/*
 * Checks what somebody typed into the listing form and turns it into the fields to store.
 * `readListing` refuses a wrong type of machine, number, picture list or price, while the small
 * readers above it turn optional answers that they can't use into an empty value. What the form
 * doesn't decide, such as the owner and the shelf state, is left to the caller.
 */
import { isAmount, isMobile, type MachineFacts } from '@contract'
import type { EquipmentPaths } from '@contract/paths/equipment'
import type { Unchecked } from '../answering'
import { readLinks } from '../circles/linking'
import { readPlace } from '../jobs/form'
import { nothing, readYuan, yuan } from '../money'
import { choice, day, filled, list, number, record, text } from '../read'
import type { User } from '../records'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { uploadPath } from '../uploads'
import { statusConfig } from './facts'
import type { Equipment } from './records'

type Body = Unchecked<EquipmentPaths['/device/edit']['body']>

/** Nothing is an amount too, for who gives a machine away. */
function readPrice(value: unknown) {
  // `Number` only sees text that `isAmount` has accepted, so nothing unreadable reaches `yuan`.
  const typed = text(value)
  return isAmount(typed) ? yuan(Number(typed)) : refuse('请输入正确的价格')
}

/** What was typed before the fee was switched off doesn't matter, and a fee of 0 is none. */
const readFee = ({ is_fee, fee }: Body) =>
  number(is_fee) === 1 && Number(text(fee)) !== 0 ? readYuan(fee) : nothing

/** One of the states that the form offers; empty for none. */
function readStatus(entries: unknown, key: keyof typeof statusConfig) {
  // Only a text from `statusConfig` is ever stored: an unknown value, or no entry for the key,
  // gives the empty string.
  const entry = list(entries, record).find((each) => each.key === key)
  return statusConfig[key].list.find((status) => status === entry?.value) ?? ''
}

/** What wasn't filled in is empty, never 0. */
const amount = (value: unknown) => number(value) || ''

/** Years, of which 0 doesn't matter. */
function readAge(value: unknown) {
  // The pattern keeps an empty answer apart from 0, which stands for 不限; `Number('')` alone would
  // merge the two. So '3' gives 3, and both '' and '6' give ''.
  const years = text(value)
  return /^[0-5]$/.test(years) ? Number(years) : ''
}

/**
 * All facts are read whatever the type, so those that a kind doesn't show are kept; `tagsOf` and
 * `linesOf` choose among them.
 */
const readFacts = (body: Body): MachineFacts => ({
  mechanical_brand: text(body.mechanical_brand, 50),
  mechanical_model: text(body.mechanical_model, 50),
  date_of_manufacture: day(body.date_of_manufacture),
  working_hours: amount(body.working_hours),
  age_of_manufacture: readAge(body.age_of_manufacture),
  quantity_of_hire: amount(body.quantity_of_hire),
  duration_of_tenancy: amount(body.duration_of_tenancy),
})

/**
 * A field added to `Equipment` must be read in `readListing` or be listed here, or the types no
 * longer fit.
 */
type Form = Omit<Equipment, 'id' | 'userId' | 'onShelf' | 'releasedAt' | 'deleted'>

export function readListing(store: Store, user: User, body: Body, earlier?: Equipment): Form {
  const type = choice(body.type, [1, 2, 3, 4])
  const workId = number(body.device_id)
  const mobile = text(body.contact_number)
  const pictures = list(body.imgs, uploadPath)
  // An unknown id finds no work type, and so is refused like one of another kind.
  if (store.workTypes.get(workId)?.kind !== 2) refuse('请选择设备类型')
  if (!isMobile(mobile)) refuse('请输入正确的联系电话')
  if (!pictures.length) refuse('请上传设备图片')
  // Types 1 and 3 store the unit 0, which shows no text; 2 and 4 take one of 1 to 3. `earlier`
  // matters to `readLinks` alone.
  return {
    type,
    title: filled(body.title, 100, '请输入标题'),
    content: filled(body.content, 500, '请输入设备描述'),
    pictures,
    place: readPlace(body, '请选择设备地址').place,
    workId,
    price: readPrice(body.price),
    priceUnit: type === 1 || type === 3 ? 0 : choice(body.price_unit, [2, 1, 3]),
    fee: readFee(body),
    facts: readFacts(body),
    condition: readStatus(body.device_status_config, 'cs_status'),
    works: readStatus(body.device_status_config, 'gn_status'),
    mobile,
    ...readLinks(store, user, body, earlier),
  }
}

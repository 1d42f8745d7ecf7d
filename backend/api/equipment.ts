/*
 * Serves the market of machines, from searching and viewing to releasing, editing and deleting.
 * Changes to a listing start from the owner's own record, and shelve and edit then decide whether
 * circles are told of it. A listing carries two flags, onShelf and deleted, and its record stays
 * in the store after deletion. releasedAt is the time it last came onto the shelf and orders the
 * owner's list.
 */
import type { Api, EquipmentEditPrefill, EquipmentStatusEntry } from '@contract'
import type { Answers, Call } from '../answering'
import { showMachine } from '../circles/cards'
import { ageText, statusConfig } from '../equipment/facts'
import { readListing } from '../equipment/form'
import { listingFor, ownListing } from '../equipment/listings'
import { findEquipment, findNearbyEquipment } from '../equipment/lists'
import type { Equipment } from '../equipment/records'
import { equipmentDetail, equipmentRow, nearbyRow, ownRow } from '../equipment/rows'
import { workName } from '../jobs/workTypes'
import { originOf, pageOf } from '../lists'
import { inYuan, nothing } from '../money'
import { idList, number } from '../read'
import type { Store } from '../store'
import { flag } from '../wording'

/** Puts a listing on the shelf, before the others, or takes it off. */
function shelve(store: Store, machine: Equipment, onShelf: boolean) {
  // Worked out before onShelf is overwritten, as afterwards the two couldn't be told apart.
  // Shelving a machine that is already on the shelf leaves its time alone and doesn't show it to
  // the circles again.
  const isNew = onShelf && !machine.onShelf
  machine.onShelf = onShelf
  if (!isNew) return
  machine.releasedAt = store.now()
  showMachine(store, machine, machine.circleIds)
}

/** Circles that a listing on the shelf comes to by a change see it. */
function edit(store: Store, machine: Equipment, form: Partial<Equipment>) {
  // Must be read before the assignment replaces it. With circles 3 and 5 before and 5 and 8 after,
  // only 8 is shown the machine.
  const before = machine.circleIds
  Object.assign(machine, form)
  // Off the shelf, the new circles are just stored. They see the machine when shelve puts it back,
  // since that goes to all of its circles.
  if (!machine.onShelf) return
  const added = machine.circleIds.filter((id) => !before.includes(id))
  showMachine(store, machine, added)
}

/**
 * An empty value goes out as null.
 */
const status = (key: EquipmentStatusEntry['key'], value: string) => ({ key, value: value || null })

/**
 * Turns a listing back into the fields of the form, with amounts in yuan and circles joined by
 * commas. The facts are spread first, so a field named below wins over one of the same name. A
 * listing without a fee gets an empty text and not a zero.
 */
function prefill({ store }: Call, machine: Equipment): EquipmentEditPrefill {
  const { place, facts } = machine
  return {
    ...facts,
    id: machine.id,
    type: machine.type,
    title: machine.title,
    content: machine.content,
    imgs: machine.pictures,
    position_name: place.name,
    device_id: machine.workId,
    device_name: workName(store, machine.workId),
    price: inYuan(machine.price),
    price_unit: machine.priceUnit,
    is_fee: flag(machine.fee > nothing),
    fee: machine.fee > nothing ? inYuan(machine.fee) : '',
    device_status_config: [status('cs_status', machine.condition), status('gn_status', machine.works)],
    age_of_manufacture_name: ageText(facts),
    contact_number: machine.mobile,
    release_type: machine.releaseType,
    gyq_ids: machine.circleIds.join(),
    gyq_names: machine.circleIds.map((id) => store.circles.get(id)?.title).join(),
  }
}

/** Machines that people sell, let and look for. */
export const equipment = {
  '/device/get_list': (query, call) =>
    pageOf(findEquipment(query, call), query.page).map((machine) => equipmentRow(machine, call.position)),
  '/device/get_nearby_equipment_list': ({ keyword, page, range, latitude, longitude }, call) => {
    // The place that the search is made around, from the coordinates sent along and the call.
    const from = originOf({ userLatLng: { latitude, longitude } }, call)
    const found = findNearbyEquipment(call.store, keyword, number(range), from)
    // Rows are reckoned from where the user is, if that is known, and from the centre of the
    // search otherwise.
    return pageOf(found, page).map((machine) => nearbyRow(call.store, machine, call.position ?? from))
  },
  '/device/detail': ({ id }, { store, user, position }) =>
    equipmentDetail(store, listingFor(store, user, id), user, position),

  '/device/get_config': () => statusConfig,
  '/device/release': (body, { store, me }) => {
    // The form is read in full before anything is stored, so a refused one leaves no listing
    // behind.
    const form = readListing(store, me, body)
    // Starts off the shelf on purpose: shelve takes it as new only then, and sets the time and
    // shows it to the circles. With onShelf true here, releasedAt would stay 0.
    const listing = { ...form, userId: me.id, onShelf: false, releasedAt: 0, deleted: false }
    shelve(store, store.equipment.add(listing), true)
    return null
  },
  '/device/edit': (body, { store, me }) => {
    const machine = ownListing(store, me, body.id)
    // The present machine goes along to the reader, unlike in a release. This lets an owner keep a
    // circle that he has since left.
    edit(store, machine, readListing(store, me, body, machine))
    return null
  },
  '/device/echo_back': ({ id }, call) => prefill(call, ownListing(call.store, call.me, id)),

  '/device/my_release': ({ page, type }, { store, me }) => {
    const own = store.equipment.filter(
      (machine) => machine.userId === me.id && machine.type === number(type) && !machine.deleted,
    )
    // Listings released at the same moment go by the higher id, so the order doesn't change
    // between pages.
    own.sort((one, other) => other.releasedAt - one.releasedAt || other.id - one.id)
    return pageOf(own, page).map((machine) => ownRow(store, machine))
  },
  '/device/edit_release_status': ({ id, is_release }, { store, me }) => {
    // Any number but 1 takes the listing off the shelf.
    shelve(store, ownListing(store, me, id), number(is_release) === 1)
    return null
  },
  /** Those that are gone already stay so: the answer may have got lost. */
  '/device/delete': ({ ids }, { store, me }) => {
    // Ids that are unknown or belong to others are skipped, and the rest are still deleted. The
    // records are flagged and not removed, so a trade that is under way can still find its
    // machine.
    for (const machine of idList(ids).map((id) => store.equipment.get(id)))
      if (machine?.userId === me.id) Object.assign(machine, { deleted: true, onShelf: false })
    return null
  },
} satisfies Partial<Answers<Api>>

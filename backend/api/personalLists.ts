/*
 * Keeps and lists what a user did with others: whom he contacted, what he saved and what he
 * reported. Saving and removing a favourite take the same way and differ in one flag. Both report
 * paths end in one function, which files the report under the user and the current time, and the
 * report list reads those records back.
 */
import type { Api } from '@contract'
import { Reply, type Answers, type Call } from '../answering'
import { refuse } from '../refusal'
import { keepFavourite } from '../contact/favourites'
import { readItem } from '../contact/items'
import { contactRecords } from '../jobs/encounters'
import { pageOf } from '../lists'
import { choice, list, number, text } from '../read'
import { reportRow } from '../reports/rows'

type ReportBody = Partial<Record<'people' | 'whys' | 'desc' | 'imgs', unknown>>

/**
 * A report on an item takes its kind from mode_type, from type when that is zero, and is 1 when
 * both are. So mode_type 0 with type 3 files kind 3.
 */
function report({ store, me }: Call, kind: number, listId: number, body: ReportBody) {
  const desc = text(body.desc, 1500)
  if (!desc) refuse('请输入举报描述')
  // Each text has its own limit, and at most 6 is passed for the pictures.
  const filed = {
    userId: me.id,
    kind,
    listId,
    people: text(body.people, 100),
    whys: text(body.whys, 100),
    desc,
    pictures: list(body.imgs, (address) => text(address, 500), 6),
  }
  store.reports.add({ ...filed, at: store.now() })
  return new Reply(200, null, '举报成功，我们会尽快核实')
}

/** What the app remembers of a user's dealings: contacts, favourites, reports. */
export const personalLists = {
  '/my/contact_history': ({ type, page }, { store, me }) =>
    pageOf(contactRecords(store, me, choice(type, [1, 2, 3, 4, 5, 6])), page),

  '/tool/join_collection': ({ list_id, list_type }, { store, me }) => {
    // The item is read from its type and id first, so the favourite is kept for what the store
    // knows and not for the bare request.
    keepFavourite(store, me, readItem(store, list_type, list_id), true)
    return new Reply(1, null, '收藏成功')
  },
  '/tool/delete_collection': ({ list_id, list_type }, { store, me }) => {
    keepFavourite(store, me, readItem(store, list_type, list_id), false)
    return new Reply(1, null, '已取消收藏')
  },

  '/tool/report': ({ list_id, type, mode_type, ...body }, call) =>
    report(call, number(mode_type) || number(type) || 1, number(list_id), body),
  '/tool/report_people': (body, call) => {
    // A report on a person has no item, so the name is required here and kind and list id are both
    // 0.
    if (!text(body.people)) refuse('请输入被举报人')
    return report(call, 0, 0, body)
  },
  '/my/report_list': ({ page }, { store, me }) => {
    // Sorted newest first before it is cut into pages, and rows are made just for the page asked
    // for.
    const filed = store.reports.filter(({ userId }) => userId === me.id).sort((a, b) => b.at - a.at)
    return pageOf(filed, page).map((each) => reportRow(store, each))
  },
} satisfies Partial<Answers<Api>>

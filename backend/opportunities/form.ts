/*
 * Turns what a publisher submits into a WrittenOpportunity, and turns one back into the fields
 * that the form begins with. readOpportunity converts field by field while it builds its result,
 * so the first refusal ends the reading and no half-read record gets out; storing it is left to
 * the caller. Both directions have to agree: the unit and the attachment paths that are read one
 * way are undone by echo and sentFrom.
 */
import { placeFields, type BusinessOpportunityEcho, type OpportunityAttachment } from '@contract'
import type { OpportunityPaths } from '@contract/paths/opportunities'
import type { Call, Unchecked } from '../answering'
import { readLinks } from '../circles/linking'
import { readPlace } from '../jobs/form'
import { workName } from '../jobs/workTypes'
import { cents, inCents, inYuan, nothing, readYuan } from '../money'
import { day, filled, idList, list, number, record, text } from '../read'
import { refuse } from '../refusal'
import type { Store } from '../store'
import { uploadPath } from '../uploads'
import { flag } from '../wording'
import { budgetText, configs, kinds, nameIn, projects, typedAmount } from './kinds'
import type { Budget, Opportunity, WrittenOpportunity } from './records'

type Body = Unchecked<OpportunityPaths['/bus_oppor/edit']['body']>

const mostPictures = 8
const mostQualifications = 5

/**
 * An id passes only if its numbered list has a name for it, so an unknown id is refused just like
 * a missing one. In list 1, id 3 finds 材料供应 and passes, while 9 is past the last of the eight
 * kinds.
 */
function chosenIn(config: keyof typeof configs, value: unknown, missing: string) {
  const id = number(value)
  return nameIn(configs[config], id) ? id : refuse(missing)
}

function readBudget(body: Body): Budget {
  if (number(body.project_budget_type) === 1)
    return { rangeId: chosenIn(3, body.pre_selection_id, '请设置项目预算') }
  const typed = readYuan(body.project_budget)
  // The amount is kept in yuan whatever the unit, so that rangeOf can compare it directly. 12.5
  // typed with unit 1 becomes 125,000 yuan, which falls in range 2; the unit is kept beside it so
  // that typedAmount can divide by 10,000 and show 12.5 again.
  return number(body.project_budget_unit) === 1
    ? { amount: cents(inCents(typed) * 10_000), unit: '万元' }
    : { amount: typed, unit: '元' }
}

function readAttachment(value: unknown): OpportunityAttachment {
  const { file_name, file_type, file_url } = record(value)
  // Only these three fields are taken over from what was sent. The path is stored without an
  // origin, because sentFrom puts one in front.
  return {
    file_name: text(file_name, 200),
    file_type: text(file_type, 20),
    file_url: uploadPath(file_url),
  }
}

export function readOpportunity({ store, me }: Call, body: Body, earlier?: Opportunity): WrittenOpportunity {
  // Unknown ids count as kind 0 and drop out along with the kinds below 4. This comes before the
  // limit, so dropped ids don't use up any of the five places, and qualificationText can rely on
  // finding each id.
  const qualificationIds = idList(body.qualification).filter(
    (id) => (store.workTypes.get(id)?.kind ?? 0) >= 4,
  )
  if (qualificationIds.length > mostQualifications) refuse(`最多选${mostQualifications}个资质`)
  // The fields are read in the order written here, which decides the message somebody sees first
  // when several are wrong. The two spreads supply the place, region, release type and circles.
  return {
    title: filled(body.title, 100, '请输入商机名称'),
    kindId: chosenIn(1, body.bo_id, '请选择商机类型'),
    projectId: chosenIn(2, body.project_type_id, '请选择项目类型'),
    budget: readBudget(body),
    untaxed: number(body.is_included) === 1,
    until: day(body.validity_period) || refuse('请选择有效期'),
    content: filled(body.content, 1500, '请输入项目描述'),
    workContent: filled(body.work_content, 1500, '请输入工作内容'),
    qualificationIds,
    requirements: text(body.other_requirements, 1500),
    ...readPlace(body, '请选择项目地址'),
    pictures: list(body.attachments_img, readAttachment, mostPictures),
    files: list(body.attachments, readAttachment),
    person: filled(body.contact_person, 50, '请输入联系人'),
    mobile: filled(body.contact_telephone, 50, '请输入联系电话'),
    email: text(body.contact_email, 100),
    // What was typed before the fee was switched off doesn't matter.
    fee: number(body.is_fee) === 1 ? readYuan(body.fee) : nothing,
    ...readLinks(store, me, body, earlier),
  }
}

/** The names as the form shows them, each after what it stands under. */
export const qualificationText = (store: Store, ids: number[]) =>
  ids.map((id) => `${workName(store, store.workTypes.get(id)!.parent)}-${workName(store, id)}`).join()

/** Nothing where nothing is attached. */
export const sentFrom = (origin: string, attachments: OpportunityAttachment[]) =>
  attachments.length ? attachments.map((each) => ({ ...each, file_url: origin + each.file_url })) : undefined

/** What the form begins with. */
export function echo(
  { store, origin }: Call,
  { closed = false, ...written }: WrittenOpportunity & { closed?: boolean },
): BusinessOpportunityEcho {
  const { budget, place, fee } = written
  return {
    title: written.title,
    bo_id: written.kindId,
    bo_name: nameIn(kinds, written.kindId),
    project_type_id: written.projectId,
    project_type_name: nameIn(projects, written.projectId),
    project_budget: typedAmount(budget) || undefined,
    project_budget_unit: flag('unit' in budget && budget.unit === '万元'),
    pre_selection_id: 'rangeId' in budget ? budget.rangeId : undefined,
    pre_selection_name: budgetText(budget),
    is_included: flag(written.untaxed),
    validity_period: written.until,
    content: written.content,
    work_content: written.workContent,
    qualification: written.qualificationIds.join() || undefined,
    qualification_view: qualificationText(store, written.qualificationIds) || undefined,
    other_requirements: written.requirements,
    ...placeFields(place),
    attachments: sentFrom(origin, written.files),
    attachments_img: sentFrom(origin, written.pictures),
    contact_person: written.person,
    contact_telephone: written.mobile,
    contact_email: written.email,
    is_fee: flag(fee > nothing),
    fee: fee > nothing ? inYuan(fee) : '',
    release_type: written.releaseType,
    gyq_ids: written.circleIds.join(),
    is_release: closed ? 2 : 1,
  }
}

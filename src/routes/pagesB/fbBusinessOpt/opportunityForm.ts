import { me } from '@/app/me'
import type {
  BusinessConfigEntry,
  BusinessOpportunityEcho,
  BusinessOpportunitySave,
  EquipmentReleaseType,
  OpportunityAttachment,
  WorkAddress,
  WorkTypeChoice,
} from '@contract'

/** An amount of its own, or one of the ranges. */
export interface Budget {
  amount: string
  unit: '元' | '万元'
  range?: BusinessConfigEntry
  untaxed: boolean
}

export const budgetText = ({ amount, unit, range }: Budget) => (amount ? amount + unit : (range?.name ?? ''))

/** A project as its form holds it. */
export interface OpportunityForm {
  title: string
  /** What is looked for. */
  kind?: BusinessConfigEntry
  /** What is built. */
  project?: BusinessConfigEntry
  budget: Budget
  /** "2025-6-9" */
  until: string
  desc: string
  jobContent: string
  qualifications: WorkTypeChoice[]
  place?: WorkAddress
  other: string
  person: string
  mobile: string
  email: string
  isFee: boolean
  fee: string
  releaseType: EquipmentReleaseType
  circleIds: string
  state: 1 | 2
}

export function emptyForm(): OpportunityForm {
  const user = me()
  return {
    title: '',
    budget: { amount: '', unit: '元', untaxed: false },
    until: '',
    desc: '',
    jobContent: '',
    qualifications: [],
    other: '',
    person: user?.real_name ?? '',
    mobile: user?.mobile ?? '',
    email: '',
    isFee: false,
    fee: '',
    releaseType: 1,
    circleIds: '',
    state: 1,
  }
}

const entry = (id: unknown, name: string) => (id && name ? { id: Number(id), name } : undefined)

function readQualifications({ qualification, qualification_view }: BusinessOpportunityEcho) {
  const texts = qualification_view.split(',')
  return qualification
    .split(',')
    .filter(Boolean)
    .map((id, place) => ({ id: Number(id), text: texts[place] ?? '' }))
}

export const readForm = (known: BusinessOpportunityEcho): OpportunityForm => ({
  title: known.title,
  kind: entry(known.bo_id, known.bo_name),
  project: entry(known.project_type_id, known.project_type_name),
  budget: {
    amount: String(known.project_budget),
    unit: known.project_budget_unit ? '万元' : '元',
    range: entry(known.pre_selection_id, known.pre_selection_name),
    untaxed: known.is_included !== 0,
  },
  until: known.validity_period,
  desc: known.content,
  jobContent: known.work_content,
  qualifications: readQualifications(known),
  place: {
    name: known.position_name,
    address: known.position,
    latitude: Number(known.lat),
    longitude: Number(known.lng),
  },
  other: known.other_requirements,
  person: known.contact_person,
  mobile: known.contact_telephone,
  email: known.contact_email,
  isFee: Number(known.is_fee) === 1,
  fee: String(known.fee),
  releaseType: known.release_type,
  circleIds: known.gyq_ids,
  state: known.is_release,
})

/** Whether it can be sent. */
export const isFull = (form: OpportunityForm) =>
  [
    form.title,
    form.kind,
    form.project,
    budgetText(form.budget),
    form.until,
    form.desc,
    form.jobContent,
    form.place?.name,
    form.person,
    form.mobile,
  ].every(Boolean)

export const toBody = (
  form: OpportunityForm,
  attachments: OpportunityAttachment[],
  attachments_img: OpportunityAttachment[],
): Omit<BusinessOpportunitySave, 'id' | 'cg_id' | 'draft_flag'> => ({
  title: form.title,
  work_content: form.jobContent,
  content: form.desc,
  bo_id: form.kind!.id,
  project_type_id: form.project!.id,
  is_fee: form.isFee ? '1' : '0',
  fee: form.fee,
  position: form.place!.address,
  position_name: form.place!.name,
  lat: form.place!.latitude,
  lng: form.place!.longitude,
  is_release: form.state,
  qualification: form.qualifications.map(({ id }) => id).join(),
  release_type: form.releaseType,
  gyq_ids: form.circleIds,
  contact_email: form.email,
  contact_telephone: form.mobile,
  contact_person: form.person,
  validity_period: form.until,
  other_requirements: form.other,
  is_included: form.budget.untaxed ? '1' : '0',
  project_budget_type: form.budget.amount ? '0' : '1',
  project_budget: form.budget.amount,
  project_budget_unit: form.budget.unit === '万元' ? '1' : '0',
  pre_selection_id: form.budget.amount ? '' : (form.budget.range?.id ?? ''),
  attachments,
  attachments_img,
})

/*
 * Holds a business opportunity while it is edited: emptyForm starts one, readForm fills one from
 * the server's echo, and toBody turns it into the fields to send. In between, isFull tells whether
 * the required parts are there. The budget is either a typed amount or a chosen range, and
 * hasAmount decides between them wherever the budget is shown or sent.
 */
import {
  isMobile,
  placeFields,
  toPlace,
  type BusinessConfigEntry,
  type BusinessOpportunityEcho,
  type BusinessOpportunitySave,
  type EquipmentReleaseType,
  type OpportunityAttachment,
  type WorkAddress,
  type WorkTypeChoice,
} from '@contract'
import { me } from '@/app/me'
import { cleanPhone } from '@/components/typed'
import { textsOf } from '@/tool'

/** An amount of its own, or one of the ranges. */
export interface Budget {
  /**
   * Kept as text, as typed. Both '' and '0.00' count as no amount.
   */
  amount: string
  unit: '元' | '万元'
  /**
   * May stay set beside an amount; it is then ignored, in the text as in the body.
   */
  range?: BusinessConfigEntry
  /**
   * Travels as is_included: any value but 0 reads as true, and true is sent as '1'.
   */
  untaxed: boolean
}

/** What is typed counts once it is more than nothing. */
export const hasAmount = ({ amount }: Pick<Budget, 'amount'>) => Number(amount) > 0

/**
 * The amount wins over the range: '80' with 万元 gives "80万元", while '0.00' gives the range's name.
 * With neither the text is empty, which is how isFull notices a missing budget.
 */
export const budgetText = (budget: Budget) =>
  hasAmount(budget) ? budget.amount + budget.unit : (budget.range?.name ?? '')

/** What the form holds as it is sent. */
const texts = {
  title: '',
  /** "2025-6-9" */
  validity_period: '',
  content: '',
  work_content: '',
  other_requirements: '',
  contact_person: '',
  contact_telephone: '',
  contact_email: '',
  fee: '',
  gyq_ids: '',
}

/** A project as its form holds it. */
export function emptyForm() {
  const user = me()
  // The contact fields stand after the spread, so the user's own data replace its empty strings.
  // Who has no profile gets empty ones.
  return {
    ...texts,
    contact_person: user?.real_name ?? '',
    contact_telephone: user?.mobile ?? '',
    /** What is looked for. */
    kind: undefined as BusinessConfigEntry | undefined,
    /** What is built. */
    project: undefined as BusinessConfigEntry | undefined,
    budget: { amount: '', unit: '元', untaxed: false } as Budget,
    qualifications: [] as WorkTypeChoice[],
    place: undefined as WorkAddress | undefined,
    isFee: false,
    release_type: 1 as EquipmentReleaseType,
    is_release: 1 as BusinessOpportunityEcho['is_release'],
  }
}
export type OpportunityForm = ReturnType<typeof emptyForm>

/**
 * Needs both halves: an id of 0, an empty id or an empty name gives undefined, so isFull treats
 * the choice as not made.
 */
const entry = (id: unknown, name: string) => (id && name ? { id: Number(id), name } : undefined)

function readQualifications({ qualification = '', qualification_view = '' }: BusinessOpportunityEcho) {
  const names = qualification_view.split(',')
  // Ids and names are two comma lists matched by place. Splitting an empty string gives one empty
  // piece, which the filter drops; otherwise it would become a choice with id 0.
  return qualification
    .split(',')
    .filter(Boolean)
    .map((id, place) => ({ id: Number(id), text: names[place] ?? '' }))
}

/**
 * Amount and range are both read as they come, with a missing amount as ''. An amount of 0 becomes
 * '0', which hasAmount refuses, so the range still counts.
 */
export const readForm = (known: BusinessOpportunityEcho): OpportunityForm => ({
  ...textsOf(texts, known),
  kind: entry(known.bo_id, known.bo_name),
  project: entry(known.project_type_id, known.project_type_name),
  budget: {
    amount: String(known.project_budget ?? ''),
    unit: known.project_budget_unit ? '万元' : '元',
    range: entry(known.pre_selection_id, known.pre_selection_name),
    untaxed: known.is_included !== 0,
  },
  qualifications: readQualifications(known),
  place: toPlace(known),
  isFee: Number(known.is_fee) === 1,
  release_type: known.release_type,
  is_release: known.is_release,
})

/** Whether it can be sent. */
export const isFull = (form: OpportunityForm) =>
  [
    form.title,
    form.kind,
    form.project,
    budgetText(form.budget),
    form.validity_period,
    form.content,
    form.work_content,
    form.place?.name,
    form.contact_person,
    form.contact_telephone,
  ].every(Boolean)

/** A mobile number is sent as it can be dialled. A landline may have its dashes, and an extension. */
const toNumber = (typed: string) => (isMobile(cleanPhone(typed)) ? cleanPhone(typed) : typed)

/**
 * Call it once kind, project and place are set, as isFull checks; the assertions below don't test
 * that. An amount of '80' is sent as type '0' with an empty pre_selection_id, a range as type '1'
 * with an empty project_budget. The caller adds the id, the draft's id and the draft flag.
 */
export const toBody = (
  { kind, project, budget, qualifications, place, isFee, ...written }: OpportunityForm,
  attachments: OpportunityAttachment[],
  attachments_img: OpportunityAttachment[],
): Omit<BusinessOpportunitySave, 'id' | 'cg_id' | 'draft_flag'> => ({
  ...written,
  contact_telephone: toNumber(written.contact_telephone),
  bo_id: kind!.id,
  project_type_id: project!.id,
  is_fee: isFee ? '1' : '0',
  ...placeFields(place!),
  qualification: qualifications.map(({ id }) => id).join(),
  is_included: budget.untaxed ? '1' : '0',
  project_budget_type: hasAmount(budget) ? '0' : '1',
  project_budget: hasAmount(budget) ? budget.amount : '',
  project_budget_unit: budget.unit === '万元' ? '1' : '0',
  pre_selection_id: hasAmount(budget) ? '' : (budget.range?.id ?? ''),
  attachments,
  attachments_img,
})

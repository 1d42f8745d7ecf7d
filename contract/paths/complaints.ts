import type { Id, Path } from '../answer'
import type {
  ComplaintForm,
  ComplaintProgressStep,
  ComplaintRecord,
  LegalConsultant,
  SuccessCase,
} from '../complaints'

/** A worker's complaints about unpaid wages. */
export interface ComplaintPaths {
  '/unpaid_salary/add': Path<ComplaintForm, null>
  /** All of them: nobody asks for a second page. */
  '/unpaid_salary/list': Path<{ page: 1 }, ComplaintRecord[]>
  '/unpaid_salary/detail': Path<{ id: Id }, ComplaintRecord>
  '/unpaid_salary/progress_info': Path<{ complaint_id: Id }, ComplaintProgressStep[]>
  /** Answers a scheme: 1 yes, 2 no. */
  '/unpaid_salary/confirm_scheme_nr_feedback': Path<{ status: 1 | 2; complaint_id: Id }, null>

  '/legal_aid/allocation_list': Path<object, { list: LegalConsultant[] }>
  '/legal_aid/success_case_list': Path<{ page: 1 }, SuccessCase[]>
}

import type { Id, Path } from '../answer'
import type {
  AuthSummary,
  CompanyFiling,
  SkillCertificateBody,
  SkillCertificateDetail,
  SkillCertificateItem,
  TeamBasicInfo,
  TeamProjectItem,
} from '../certificates'
import type { CertifiedServiceTypes } from '../maintenance'

export interface CertificatePaths {
  '/tool/get_all_auth': Path<object, AuthSummary>

  /** Whether a name and an identity card number belong together. `msg` is for the user either way. */
  '/tool/sf_check': Path<{ name: string; id_card_num: string }, null>
  '/tool/cancel_sf_auth': Path<object, null>

  /** Waits for its review from now on, in place of an earlier filing. */
  '/user/company_auth': Path<CompanyFiling, null>

  '/weixiu/weixiu_auth_list': Path<{ page: number }, SkillCertificateItem[]>
  /** Those that have passed: what they cover can be offered. */
  '/weixiu/weixiu_success_auth_list': Path<{ page: number }, CertifiedServiceTypes[]>
  '/weixiu/get_weixiu_auth_details': Path<{ id: Id }, SkillCertificateDetail>
  /** Files a certificate for review. `msg` tells the user so. */
  '/weixiu/weixiu_auth': Path<SkillCertificateBody, null>
  /** Changed, it is reviewed anew. */
  '/weixiu/edit_weixiu_auth': Path<SkillCertificateBody & { id: Id }, null>
  '/weixiu/delete_weixiu_auth': Path<{ id: Id }, null>

  /** How far a work team's filing has come: 1 its basics are due, 2 its projects. Others tell nothing. */
  '/yzlw/get_progress': Path<object, { progress?: number }>
  '/yzlw/add_basic_info': Path<TeamBasicInfo, null>
  '/yzlw/get_my_yzlw_project': Path<object, TeamProjectItem[]>
  /** Ours: a backend has to add it. */
  '/yzlw/add_yzlw_project': Path<TeamProjectItem, null>
  /** Hands the filing in. */
  '/yzlw/yzlw_check': Path<object, null>
}

/** 0 nothing filed, 1 passed, 2 under review, 3 refused. */
export type ReviewState = 0 | 1 | 2 | 3

/** What a user has proved. */
export interface AuthSummary {
  /** 1 passed. */
  is_real: number
  /** 1 passed, 2 under review. */
  is_company: number
  /** No page shows these two. */
  is_promote: number
  is_yzlw: number
}

export const skillGrades = {
  1: '初级工（五级）',
  2: '中级工（四级）',
  3: '高级工（三级）',
  4: '技师（二级）',
  5: '高级技师（一级）',
} as const
export type SkillGrade = keyof typeof skillGrades

/** What a user files to have his company certified. */
export interface CompanyFiling {
  /** The stored path of the business licence. */
  yyzh_img: string
  name: string
  /** 18 letters and digits. */
  credit_code: string
  /** The legal person. */
  fr_name: string
  /** The same as `position_name`. */
  address: string
  position: string
  position_name: string
  lat: number
  lng: number
  /** The day on which the licence ends: "2030-05-12". */
  ex_date: string
}

export interface SkillCertificateItem {
  id: number
  /** The picture of the certificate. */
  zh_img: string
  name: string
  grade: SkillGrade
  /** 0 under review, 1 certified, any other failed. */
  status: number
  maintenance_categorys_name: string
}

/** What the form of a certificate sends. */
export interface SkillCertificateBody {
  zh_img: string
  name: string
  grade: SkillGrade
  /** The number of the certificate: 16 to 22 letters and digits. */
  credit_code: string
  /** The day that it expires: "2031-3-7". */
  ex_date: string
  /** Ids of the machines that it covers, joined by ",". */
  maintenance_categorys: string
}

export interface SkillCertificateDetail extends SkillCertificateBody {
  id: number
  /** The names of `maintenance_categorys`, in its order. */
  maintenance_categorys_name: string
}

export interface TeamBasicInfo {
  type: 2
  name: string
  /** In the user's own words. */
  people_num: string
  /** Ids joined by ",". */
  work_id: string
  city_id: number
  content: string
  imgs: string[]
}

/** What a work team has built. */
export interface TeamProjectItem {
  start_time: string
  end_time: string
  content: string
}

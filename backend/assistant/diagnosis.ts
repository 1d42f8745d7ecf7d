/*
 * Turns the facts of a user's resume into a diagnosis: a score with its band, the problems found
 * and the advice on each. Facts and `gaps` share their keys, so a new fact in `resumeFacts`
 * doesn't compile until it has its texts here.
 */
import type { ResumeDiagnosis } from '@contract'
import { completeness, resumeFacts } from '../profile/profile'
import type { User } from '../records'
import type { Store } from '../store'

type Gap = [category: string, issue: string, advice: string]

/** What to say about each thing that a resume lacks, the weightiest first. */
const gaps: Record<keyof ReturnType<typeof resumeFacts>, Gap> = {
  strengths: ['个人优势', '没有填写个人优势', '写写您的手艺、年限和证书，老板一眼就能看出您会做什么。'],
  project: ['项目经验', '没有项目经验', '添加做过的工程，写明时间和自己负责的部分，最能说明实力。'],
  expectation: ['求职期望', '没有求职期望', '选好工种、城市和薪资，合适的岗位才会推荐给您。'],
  workId: ['职业技能', '没有选择工种', '在个人信息里选择您的工种，老板按工种找人时才能看到您。'],
  startedOn: ['工作经历', '没有填写参加工作的时间', '补上参加工作的时间，工龄会自动显示在简历里。'],
  isReal: ['实名认证', '还没有实名认证', '完成实名认证，老板联系您会更放心。'],
  realName: ['基本信息', '没有填写姓名', '填写真实姓名，方便老板称呼和登记。'],
  avatar: ['基本信息', '没有上传头像', '上传一张清晰的正面照片，给老板留下好印象。'],
  sex: ['基本信息', '没有填写性别', '补充性别，方便工地安排住宿。'],
  birthday: ['基本信息', '没有填写出生日期', '补充出生日期，部分岗位对年龄有要求。'],
  ethnic: ['基本信息', '没有填写民族', '补充民族，方便工地安排伙食。'],
  wechat: ['联系方式', '没有填写微信号', '留下微信号，电话不方便时老板也能找到您。'],
  email: ['联系方式', '没有填写邮箱', '留下邮箱，方便接收合同和通知。'],
}

/**
 * Each band spans 20 points and includes its upper end: 0 to 20 is the first, 21 the second, 100
 * the last. A score above 100 would find no band.
 */
const bands = ['简历刚起步', '简历较单薄', '简历还可以', '简历良好', '简历很优秀']

/** What the resume lacks. Each thing that is added raises the score. */
export function diagnose(store: Store, user: User): ResumeDiagnosis {
  const score = completeness(store, user)
  const facts = resumeFacts(store, user)
  // A falsy fact counts as missing. The entries keep the order in which `gaps` is written, so
  // problems and advice come out in that order and match by position.
  const missing = Object.entries(gaps).filter(([name]) => !facts[name as keyof typeof facts])
  return {
    resume_score: score,
    progress_bars: { name: bands[Math.max(Math.ceil(score / 20) - 1, 0)]! },
    problem_analysis: missing.map(([, [, issue]]) => ({ issue })),
    improvement_suggestions: missing.map(([, [category, , advice]]) => ({ category, advice })),
  }
}

/*
 * Holds fixed content about legal help, built once when the module loads: consultants written out
 * in full, and success cases made from short pairs.
 */
import type { LegalConsultant, SuccessCase } from '@contract'

/** Lawyers who advise workers for free. */
export const consultants: LegalConsultant[] = [
  {
    label_name: '劳动仲裁',
    img: '/uploads/faces/m112.png',
    title: '郑律师 · 执业12年',
    desc: '擅长拖欠工资的投诉、仲裁和强制执行，帮工友算清该拿多少钱',
    consultation_num: 2318,
    consultation_mobile: '13800000061',
  },
  {
    label_name: '包工欠薪',
    img: '/uploads/faces/f125.png',
    title: '叶律师 · 执业9年',
    desc: '没有签合同也能讨薪：教您用考勤、转账和聊天记录留下证据',
    consultation_num: 1764,
    consultation_mobile: '13800000062',
  },
  {
    label_name: '工伤赔偿',
    img: '/uploads/faces/m125.png',
    title: '卢律师 · 执业15年',
    desc: '工地受伤怎么认定、怎么赔，停工期间的工资该由谁来付',
    consultation_num: 986,
    consultation_mobile: '13800000063',
  },
]

/**
 * Each pair is a face's file name without its ending, then the text: 'm104' becomes
 * "/uploads/faces/m104.png".
 */
const cases = [
  ['m104', '木工李师傅讨回工资 23600元'],
  ['m106', '钢筋班组8人拿到拖欠工资 14.2万元'],
  ['f127', '抹灰工赵大姐3天收到工资 9800元'],
  ['m119', '塔吊司机周师傅仲裁胜诉，获赔 31500元'],
  ['m108', '水电工小陈追回半年工资 42000元'],
  ['f113', '食堂吴阿姨拿回加班费 5600元'],
]
/**
 * The pairs are typed as plain string arrays; the default keeps content a string for the type
 * checker.
 */
export const successCases: SuccessCase[] = cases.map(([face, content = '']) => ({
  avatar: `/uploads/faces/${face}.png`,
  content,
}))

/** What an owner calls for, as his notices tell it. */
export interface Subject {
  /** What a plan says of it, and what is bought along with it. */
  outline: string
  extra: string
  scope: string
  /** What its period is called, and when it begins. */
  period: string
  start: string
  lots: [main: Lot, other: Lot]
  papers: string
  experience: string
  questions: [question: string, answer: string][]
}

interface Lot {
  name: string
  content: string
  days: number
}

/** By the ids of the business types: works, goods and services. */
export const subjects: Record<number, Subject> = {
  1: {
    outline:
      '已完成可行性研究与初步设计。建设内容包括主体施工、配套管线、室外总平及相关检测，施工期间须保证周边道路正常通行，并按绿色工地的标准控制扬尘与噪声。',
    extra: '配套监理与检测',
    scope: '施工图纸、工程量清单',
    period: '工期',
    start: '开工令载明之日',
    lots: [
      { name: '主体标段', content: '土建、结构及室内外装修', days: 240 },
      { name: '安装标段', content: '给排水、电气、消防与通风', days: 150 },
    ],
    papers: '营业执照与安全生产许可证',
    experience: '项目负责人持注册证书且无在建工程',
    questions: [
      [
        '现场是否具备材料堆放场地？',
        '场地东侧可提供约八百平方米，临时用电由招标人接至围墙内配电箱，水电费由中标人承担。',
      ],
      ['人工费是否随信息价调整？', '按合同专用条款执行，涨跌幅超过百分之五的部分予以调整。'],
    ],
  },
  2: {
    outline:
      '技术参数已论证完毕。采购内容包括设备供货、运输、安装调试和操作培训，设备须为全新原装产品，随货提供合格证与检测报告，质保期不少于两年。',
    extra: '到货检测与验收',
    scope: '采购清单、技术规格书',
    period: '交货期',
    start: '合同签订之日',
    lots: [
      { name: '设备标段', content: '设备供货、运输与卸货', days: 60 },
      { name: '配套标段', content: '安装调试、操作培训与备品备件', days: 30 },
    ],
    papers: '营业执照，代理商还须有制造商的授权书',
    experience: '能在两小时内响应报修',
    questions: [
      ['设备可以分批到货吗？', '可以，每批提前三天通知招标人，全部到齐后统一验收。'],
      ['质保期从哪天起算？', '自安装调试验收合格之日起算，质保期内维修与更换不另收费。'],
    ],
  },
  3: {
    outline:
      '服务需求已经确定。服务内容包括人员派驻、日常工作、定期报告与资料归档，服务人员须培训合格后上岗，服务质量按月考核，考核结果与付款挂钩。',
    extra: '年度考核与评价',
    scope: '服务需求书、考核办法',
    period: '服务期',
    start: '人员进场之日',
    lots: [
      { name: '日常标段', content: '人员派驻与日常服务', days: 730 },
      { name: '专项标段', content: '专项任务、应急响应与定期报告', days: 365 },
    ],
    papers: '营业执照',
    experience: '项目负责人从事同类服务五年以上',
    questions: [
      ['服务人员的食宿由谁安排？', '招标人提供办公用房，食宿由中标人自理。'],
      ['服务期内可以更换项目负责人吗？', '须提前十五天书面申请，接替人员的资历不低于原负责人。'],
    ],
  },
}

/*
 * Writes the HTML bodies of tender notices. Each of the five exported functions takes the same
 * Facts and returns one kind of notice, with the wording for works, goods or services coming from
 * the subject. Dates are counted from the at of the facts, and amounts are shares of the budget,
 * so notices about one project agree if they get the same budget. The small helpers build tables,
 * amounts, dates and the closing contact block.
 */
import { DAY } from '../time'
import { dateText } from '../wording'
import type { Subject } from './tenderSubjects'

/** What the notices of a project say. */
export interface Facts {
  project: string
  subject: Subject
  code: string
  place: string
  owner: string
  agency: string
  winner: string
  person: string
  mobile: string
  /** In units of ten thousand yuan. */
  budget: number
  /**
   * When this notice is published, not the tender itself: the caller sets it anew for each notice,
   * and the dates in the text move with it.
   */
  at: number
}

const rowOf = (cell: 'th' | 'td', cells: (string | number)[]) =>
  `<tr>${cells.map((text) => `<${cell}>${text}</${cell}>`).join('')}</tr>`

/**
 * Rows need as many cells as the head, in the same order; nothing here checks or fills them.
 */
const table = (head: string[], ...rows: (string | number)[][]) =>
  `<table border="1" width="960"><tbody>${rowOf('th', head)}${rows.map((row) => rowOf('td', row)).join('')}</tbody></table>`

/**
 * Rounds for display only. A budget of 608 shows 608 * 0.92 as 559.36 and 608 * 0.08 as 48.64,
 * which add up to 608 again.
 */
const wan = (amount: number) => `${amount.toFixed(2)}万元`
/**
 * Negative days give an earlier date, which progress uses for the finished stage.
 */
const daysAfter = (at: number, days: number) => dateText(at + days * DAY)

const contact = ({ owner, agency, place, person, mobile }: Facts) => `
<h2>联系方式</h2>
<p>招标人：${owner}<br>地址：${place}<br>联系人：${person}<br>电话：${mobile}</p>
<p>代理机构：${agency}</p>`

/**
 * The two purchases split the budget into 0.92 and 0.08; the shares have to add up to 1 to match
 * the amount in the call.
 */
export const plan = (facts: Facts) => `
<p>为便于供应商及时了解采购信息，现将${facts.owner}“${facts.project}”的采购安排公开如下。本次公开的内容是初步安排，具体情况以届时发布的招标公告和招标文件为准。</p>
<h2>一、项目概况</h2>
<p>项目位于${facts.place}，资金来源为自筹与财政补助，${facts.subject.outline}</p>
<h2>二、采购安排</h2>
${table(
  ['序号', '采购内容', '预算金额', '预计采购时间', '采购方式', '是否面向中小企业', '备注'],
  [1, facts.project, wan(facts.budget * 0.92), daysAfter(facts.at, 30), '公开招标', '是', '含暂列金额'],
  [2, facts.subject.extra, wan(facts.budget * 0.08), daysAfter(facts.at, 45), '竞争性磋商', '是', '另行公告'],
)}
<h2>三、意见反馈</h2>
<p>对上述安排有意见或建议的，请在${daysAfter(facts.at, 7)}前以书面形式向采购人反馈。</p>${contact(facts)}`

/**
 * The shares 0.7 and 0.3 and the two deposits are matched to the lots by place, which works
 * because a subject has exactly two lots. A third would have neither a share nor a deposit.
 * Documents can be fetched from day 1 to day 8, and bids close on day 21.
 */
export const call = (facts: Facts) => `
<h2>一、招标条件</h2>
<p>${facts.project}（编号${facts.code}）已获批准，招标人为${facts.owner}，资金已落实。项目具备招标条件，现对该项目进行公开招标，欢迎符合资格条件的单位参加投标。</p>
<h2>二、项目概况与招标范围</h2>
<p>项目地点：${facts.place}。预算金额：${wan(facts.budget)}。招标范围为${facts.subject.scope}及招标文件所载的全部内容，投标人须一次报齐，不得拆分。${facts.subject.period}自${facts.subject.start}起计算，未按期履行的按合同约定承担违约责任。</p>
${table(
  ['标段', '标段名称', '主要内容', '控制价', facts.subject.period, '投标保证金', '质量要求', '履约担保'],
  ...facts.subject.lots.map(({ name, content, days }, place) => [
    `0${place + 1}`,
    name,
    content,
    wan(facts.budget * [0.7, 0.3][place]!),
    `${days}日历天`,
    ['20万元', '10万元'][place]!,
    '合格',
    '合同价的10%',
  ]),
)}
<h2>三、投标人资格要求</h2>
<p>1. 具有独立法人资格，持有有效的${facts.subject.papers}。</p>
<p>2. 具备与招标内容相应的资质，近三年承担过不少于一项同类项目，${facts.subject.experience}。</p>
<p>3. 本项目接受联合体投标，联合体成员不超过两家，牵头人须承担${facts.subject.lots[0].name}。</p>
<h2>四、招标文件的获取</h2>
<p>请于${daysAfter(facts.at, 1)}至${daysAfter(facts.at, 8)}登录<a href="https://tenders.example.com/">公共资源交易平台</a>下载招标文件，每套售价0元。</p>
<h2>五、投标截止与开标</h2>
<p>投标文件递交的截止时间为${daysAfter(facts.at, 21)} 09:30，逾期送达或未按要求密封的投标文件不予受理。开标时间与投标截止时间相同。</p>${contact(facts)}`

/**
 * Moves the closing date from day 14 to day 21 after this notice. In a section 2 tender it comes 7
 * days after the call, so its day 14 is the same date as day 21 of the call.
 */
export const change = (facts: Facts) => `
<p>各潜在投标人：现对${facts.project}（编号${facts.code}）的招标文件作如下澄清与修改，本通知是招标文件的组成部分。</p>
<h2>一、答疑</h2>
${facts.subject.questions.map(([question, answer]) => `<p>问：${question}答：${answer}</p>`).join('\n')}
<h2>二、修改内容</h2>
${table(
  ['序号', '条款', '原内容', '现改为', '影响范围'],
  [1, '投标截止时间', daysAfter(facts.at, 14), daysAfter(facts.at, 21), '全部标段'],
  [2, '类似业绩', '近三年两项', '近三年一项', '01标段'],
)}
<p>其余内容不变。</p>`

/**
 * The winner's price stands in the text and in the table, both as 0.93 of the budget, and the
 * others bid more. Totals are typed in, not computed: 56.8 + 22.5 + 9 + 8.6 = 96.9, so a changed
 * score needs a new total.
 */
export const award = (facts: Facts) => `
<p>${facts.project}（编号${facts.code}）的评标工作已经结束，评标委员会由五名专家组成，全过程接受监督。现将结果公布如下。</p>
<h2>一、中标单位</h2>
<p>中标单位：${facts.winner}<br>中标金额：${wan(facts.budget * 0.93)}<br>${facts.subject.period}：${facts.subject.lots[0].days}日历天<br>质量承诺：合格</p>
<h2>二、评审情况</h2>
${table(
  ['排名', '投标单位', '投标报价', '报价得分', '技术得分', '商务得分', '信用得分', '总分'],
  [1, facts.winner, wan(facts.budget * 0.93), 56.8, 22.5, 9, 8.6, 96.9],
  [2, '投标人乙', wan(facts.budget * 0.95), 55.1, 21.8, 8.5, 8.2, 93.6],
  [3, '投标人丙', wan(facts.budget * 0.97), 53.4, 20.9, 8.5, 8, 90.8],
)}
<h2>三、异议与投诉</h2>
<p>投标人或者其他利害关系人对结果有异议的，应当在公示期内（至${daysAfter(facts.at, 3)}止）以书面形式向招标人提出，招标人将在三日内答复。逾期提出的异议不予受理。</p>${contact(facts)}`

/**
 * The states in the last column are fixed text that fits the dates: the first stage ended 10 days
 * before the notice, the next begins 10 days after it. Installation starts on day 180, before the
 * main structure ends on day 220.
 */
export const progress = (facts: Facts) => `
<h2>一、项目概况</h2>
<p>${facts.project}位于${facts.place}，由${facts.owner}投资建设，估算总投资${wan(facts.budget * 1.3)}。项目已取得用地与规划许可，施工图审查已通过，周边道路、给水和临时用电均已接入。</p>
<h2>二、参建单位</h2>
<p>建设单位：${facts.owner}<br>施工单位：${facts.winner}<br>项目联系人：${facts.person}（${facts.mobile}）</p>
<h2>三、进度计划</h2>
${table(
  ['阶段', '开始时间', '完成时间', '主要工作', '需要的分包与材料', '状态'],
  [
    '前期准备',
    daysAfter(facts.at, -60),
    daysAfter(facts.at, -10),
    '勘察、设计与报批',
    '临时设施、围挡',
    '已完成',
  ],
  [
    '基础施工',
    daysAfter(facts.at, 10),
    daysAfter(facts.at, 70),
    '土方、桩基与地下室',
    '土方、桩基、防水',
    '待开始',
  ],
  [
    '主体施工',
    daysAfter(facts.at, 71),
    daysAfter(facts.at, 220),
    '主体结构与砌筑',
    '模板、钢筋、混凝土、脚手架',
    '待开始',
  ],
  [
    '安装装修',
    daysAfter(facts.at, 180),
    daysAfter(facts.at, 320),
    '机电安装与内外装修',
    '水电、消防、幕墙、涂料',
    '待开始',
  ],
)}
<p>有意参与的分包单位和材料商可与项目联系人沟通，进场前须提供资质、业绩与人员证书。</p>`

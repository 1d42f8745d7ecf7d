import type { Store } from '../store'
import { dateText } from '../wording'
import type { ToldParts, ToldProject } from './records'

const aboutWork = /工|活|项目|经验|手艺|技术|证书|薪|负责|带班|班组|图纸|施工|司机/

/** "2021年3月到2023年6月", "2021年3月到6月", "2021年3月至今" */
const period = /(\d{4})年(\d{1,2})月份?[到至~-](?:(?:(\d{4})年)?(\d{1,2})月份?|今|现在)/
/** Where somebody worked, up to what he did there. */
const place = /在([^，,]{3,40}?)((?<=项目)(?!部)|(?=做|干|负责|带|当|担任|施工|[，,]|$))/
/** "做过翔安机场项目", but not "做过很多项目" */
const named = /[做干]过(?!.{0,2}[多少几个种])([^，,]{2,40}项目)(?=[，,]|$)/

/** What somebody did on a site. */
const aboutTask = /负责|做|干|管|带|工|活|层|楼|墙|梁|板|砖|筋|模|灰|漆|水电/
/** The name of a site. */
const site = /^[^，,]{2,40}(项目|工程|花园|小区|大厦|广场|中心|城|楼|厂|桥|路|期|标段|站|府|苑)$/
/** The same where nobody has asked for it, but not "做过很多项目". */
const unaskedSite = /^[^过多少]{2,40}(项目|工程)$/

/** What he wishes. The words also stand in names, such as "理想城" and "希望小学". */
const wish = /(?<![理梦联思])想|(?<!新)希望(?!小学|中学|学校|工程|大厦|花园|广场|城|之|路)/
/** What he is, can and asks for. */
const ofHimself =
  /^(?:我是|(?:我|也|还|都)*(?:[会能](?![展堂源])|[懂熟有]))|[\d百千](?:元|块|一天)|一天.?[\d百千]|薪|工资|工龄|经验|手艺|吃苦|踏实/

/** Words before what is told. */
const filler = /^(?:我|项目|名称|职位|时间|叫|是|[，,：:\s])+/

const noParts: ToldParts = { strengths: '', workName: '', projects: [] }

/** The type that was named, of several the longest name; "做钢筋" will do for 钢筋工. */
function findWork(store: Store, said: string) {
  const types = store.workTypes
    .filter(({ kind }) => kind === 1)
    .sort((one, other) => other.name.length - one.name.length || other.id - one.id)
  return (
    types.find(({ name }) => said.includes(name)) ??
    types.find(({ name }) => /..工$/.test(name) && said.includes(name.slice(0, -1)))
  )
}

function readPeriod(sentence: string, now: number) {
  const [found, year, month, endYear = year, endMonth] = period.exec(sentence) ?? []
  if (!found) return { start_time: '', end_time: '' }
  // The last day of the month that he named.
  const end = endMonth ? new Date(Number(endYear), Number(endMonth), 0).getTime() : now
  return {
    start_time: dateText(new Date(Number(year), Number(month) - 1).getTime()),
    end_time: dateText(end),
  }
}

type Told = Omit<ToldProject, 'id' | 'job'>

/** What was taken out of a sentence leaves its commas. */
const tidyCommas = (text: string) =>
  text
    .split(/[，,]/)
    .map((part) => part.trim())
    .filter(Boolean)
    .join('，')

/** What a sentence tells, as far as it is about a project. */
function readSentence(sentence: string, now: number): Told {
  const rest = sentence.replace(period, '')
  const [where = '', title = ''] = place.exec(rest) ?? named.exec(rest) ?? []
  return {
    title,
    ...readPeriod(sentence, now),
    desc: tidyCommas(rest.replace(where, '').replace(filler, '')),
  }
}

const tellsProject = ({ title, start_time }: Told) => !!start_time || /项目|工程$/.test(title)

/**
 * Divides a sentence at its commas. About a project is what names a site or a time, and what he did there, which comes
 * after that. Only an answer may begin with it. The rest is about himself.
 */
function divide(sentence: string, now: number, isAnswer: boolean) {
  const parts = sentence.split(/[，,]/).map((part) => {
    const text = part.trim()
    const told = readSentence(text, now)
    const isWish = wish.test(text)
    const isOwn = isWish || ofHimself.test(text)
    const isSite = !isOwn && (isAnswer ? site : unaskedSite).test(text)
    const hasName = isSite || !!told.title
    return { text, isWish, isOwn, hasName, isNamed: !isWish && (isSite || tellsProject(told)) }
  })
  const first = parts.findIndex(({ isNamed }) => isNamed)
  // The name of the site may stand before the time.
  const lacksName = !parts.some(({ isNamed, hasName }) => isNamed && hasName)
  const isOfProject = ({ isWish, isOwn, hasName, isNamed }: (typeof parts)[number], at: number) =>
    first < 0 ? !isWish : isNamed || (!isOwn && (at > first || (lacksName && (isAnswer || hasName))))
  const join = (belongs: boolean) =>
    parts
      .filter((part, at) => isOfProject(part, at) === belongs)
      .map(({ text }) => text)
      .join('，')
  return { ofProject: join(true), rest: join(false) }
}

/** The known project that a sentence goes on about, unless it tells of another or of the man himself. */
function projectOf(known: ToldProject[], { title, start_time, desc }: Told) {
  if (title)
    return known.find((project) => project.title === title) ?? known.find((project) => !project.title)
  // The time alone may also correct the last one.
  if (start_time) return known.find((project) => !project.start_time) ?? known.at(-1)
  return aboutTask.test(desc) ? known.find((project) => !project.desc) : undefined
}

function complete(project: ToldProject, { title, start_time, end_time, desc }: Told) {
  project.title ||= title
  if (start_time) Object.assign(project, { start_time, end_time })
  project.desc = [project.desc, desc].filter(Boolean).join('，')
}

/**
 * Puts into the parts of a resume what a user says about his work, and nothing else. Nothing when it isn't about work.
 * What he says after an answer completes the `known` parts of it. `name` tells the projects of one question from others.
 */
export function readWords(store: Store, said: string, known?: ToldParts, name = '') {
  const work = findWork(store, said)
  const { strengths, workName, projects } = structuredClone(known ?? noParts)
  const before = [...projects]
  const asksName = !!known && (!before.length || before.some(({ title }) => !title))
  let isAbout = !!work || aboutWork.test(said)
  const words = [strengths]
  for (const sentence of said.split(/[。！？；!?;\n]+/).map((each) => each.trim())) {
    const { ofProject, rest } = divide(sentence, store.now(), !!known)
    const told = readSentence(ofProject, store.now())
    // He names his work alone, or the site, as he was asked to.
    const isWork = !!known && told.desc === work?.name
    if (isWork) told.desc = ''
    else if (asksName && !told.title && site.test(told.desc))
      Object.assign(told, { title: told.desc, desc: '' })
    const project = projectOf(before, told)
    isAbout ||= !!project || (!!known && tellsProject(told))
    if (project) complete(project, told)
    else if (tellsProject(told)) projects.push({ id: `${name}-${projects.length}`, ...told })
    const own = project || isWork || tellsProject(told) ? rest : sentence
    if (own) words.push(`${own.replace(/^(我是|我|本人)/, '')}。`)
  }
  if (!isAbout) return
  const [first] = projects
  if (first && work) first.job ??= work.id
  return { strengths: words.join(''), workName: workName || (work?.name ?? ''), projects }
}

const projectText = ({ title, start_time, end_time, desc }: ToldProject, workName: string) =>
  [
    `**${title || '项目'}**`,
    start_time && `- 时间：${start_time} 至 ${end_time}`,
    workName && `- 职位：${workName}`,
    desc && `- 内容：${desc}`,
  ]
    .filter(Boolean)
    .join('\n')

/** What he hasn't said, though a project needs it. */
function missing({ workName, projects }: ToldParts) {
  if (!projects.length) return ['做过的项目']
  return [
    !workName && '职位',
    projects.some(({ title }) => !title) && '项目名称',
    projects.some(({ start_time }) => !start_time) && '项目时间',
    projects.some(({ desc }) => !desc) && '负责的内容',
  ].filter((part) => part !== false)
}

/** The parts as the assistant writes them. */
export function writeParts(parts: ToldParts) {
  const { strengths, workName, projects } = parts
  const gaps = missing(parts)
  return [
    strengths && `### 个人优势\n\n${strengths}`,
    projects.length && '### 项目经验',
    ...projects.map((project) => projectText(project, workName)),
    gaps.length && `> 您还没有说到${gaps.join('、')}，补充以后简历会更完整。`,
  ]
    .filter(Boolean)
    .join('\n\n')
}

import type { GeneratedProject, GeneratedResumeParts } from '@contract'
import type { Store } from '../store'
import { dateText } from '../wording'

const aboutWork = /工|活|项目|经验|手艺|技术|证书|薪|班组|图纸|施工|司机/

/** "2021年3月到2023年6月", "2021年3月到6月", "2021年3月至今" */
const period = /(\d{4})年(\d{1,2})月份?[到至~-](?:(?:(\d{4})年)?(\d{1,2})月份?|今|现在)/
/** Where somebody worked, up to what he did there. */
const place = /在([^，,]{3,40}?)(?=做|干|负责|带|当|担任|施工|[，,]|$)/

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

/** A sentence that tells of a project. */
function readProject(sentence: string, now: number): GeneratedProject | undefined {
  const rest = sentence.replace(period, '')
  const [where = '', title = ''] = place.exec(rest) ?? []
  if (rest === sentence && !/项目|工程$/.test(title)) return
  const desc = rest.replace(where, '').replace(/^[我，,\s]+/, '')
  return { title, ...readPeriod(sentence, now), desc }
}

/** Puts into the parts of a resume what a user says about his work, and nothing else. Nothing when it isn't about work. */
export function readWords(store: Store, said: string): GeneratedResumeParts | undefined {
  const work = findWork(store, said)
  if (!work && !aboutWork.test(said)) return
  const strengths: string[] = []
  const projects: GeneratedProject[] = []
  for (const sentence of said.split(/[。！？；!?;\n]+/).map((each) => each.trim())) {
    const project = readProject(sentence, store.now())
    if (project) projects.push(project)
    else if (sentence) strengths.push(`${sentence.replace(/^(我是|我|本人)/, '')}。`)
  }
  if (projects[0] && work) projects[0].job = work.id
  return { strengths: strengths.join(''), workName: work?.name ?? '', projects }
}

const projectText = ({ title, start_time, end_time, desc }: GeneratedProject, workName: string) =>
  [
    `**${title || '项目'}**`,
    start_time && `- 时间：${start_time} 至 ${end_time}`,
    workName && `- 职位：${workName}`,
    desc && `- 内容：${desc}`,
  ]
    .filter(Boolean)
    .join('\n')

/** What he hasn't said, though a project needs it. */
function missing({ workName, projects }: GeneratedResumeParts) {
  if (!projects.length) return ['做过的项目']
  return [
    !workName && '职位',
    projects.some(({ title }) => !title) && '项目名称',
    projects.some(({ start_time }) => !start_time) && '项目时间',
    projects.some(({ desc }) => !desc) && '负责的内容',
  ].filter((part) => part !== false)
}

/** The parts as the assistant writes them. */
export function writeParts(parts: GeneratedResumeParts) {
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

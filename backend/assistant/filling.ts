import type { GeneratedProject, GeneratedResumeParts } from '@contract'
import type { Call, Unchecked } from '../answering'
import { resumeOf } from '../people'
import { readProject } from '../profile/forms'
import { day, list, number, record, text } from '../read'
import { refuse } from '../refusal'
import type { AiAnswer, ToldParts } from './records'

/** Reads the parts as a user has corrected them. They may still be incomplete. Their order tells which project is which. */
export function readParts(value: unknown, known?: ToldParts): ToldParts {
  const { strengths, workName, projects } = record(value) as Unchecked<GeneratedResumeParts>
  return {
    strengths: text(strengths, 10_000),
    workName: text(workName),
    projects: list(projects, (project): GeneratedProject => {
      const { title, start_time, end_time, desc, job } = record(project) as Unchecked<GeneratedProject>
      return {
        title: text(title),
        start_time: day(start_time),
        end_time: day(end_time),
        desc: text(desc, 1500),
        ...(number(job) && { job: number(job) }),
      }
    }).map((project, at) => ({ ...project, id: known?.projects[at]?.id ?? '' })),
  }
}

function wholeProjects({ store }: Call, { projects }: ToldParts) {
  try {
    return projects.map((project) => readProject(store, { ...project, job: projects[0]!.job }))
  } catch {
    return refuse('项目经验还不完整，请点编辑图标补充后再填入')
  }
}

/** Puts an answer into the online resume. A project that it tells once more takes the place of its earlier self. */
export function fillIn(call: Call, { parts }: AiAnswer) {
  const { store, me } = call
  if (!parts) refuse('这条回答不能填入简历')
  if (parts.strengths.length > 1500) refuse('个人优势最多1500字，请删减后再填入')
  for (const [at, project] of wholeProjects(call, parts).entries()) {
    const generatedId = parts.projects[at]!.id
    const earlier = store.projects.find((each) => each.userId === me.id && each.generatedId === generatedId)
    // The user may have added pictures.
    if (earlier) Object.assign(earlier, project, { pictures: earlier.pictures })
    else store.projects.add({ ...project, userId: me.id, generatedId })
  }
  const { strengths } = parts
  if (strengths.trim()) resumeOf(store, me).strengths = strengths
}

/*
 * Lays out a resume as a PDF, from the head through status and wishes to projects. Paper keeps the
 * writing position, so the order of the calls is the order on the page. Sections without content
 * get a placeholder text instead of staying blank.
 */
import { emptyResume, type ResumeText } from '@contract'
import { colours, Paper } from './paper'

const text = { size: 11 }
const grey = { size: 10, colour: colours.grey }
const heading = { size: 14, bold: true } as const
const strong = { size: 12, bold: true } as const

/** The resume as its preview in the app shows it, on A4. */
export async function resumePdf(resume: ResumeText, face?: Buffer) {
  const { name, work, status, facts, strengths, wishes, projects } = resume
  const paper = new Paper(`${name}的简历`)
  // The face must come before the name: place leaves the position at the picture's top, so the
  // text starts beside it. The line is 499 points wide and the picture 72, which leaves 427, so a
  // width of 400 keeps the name and work clear of it.
  if (face) paper.place(face, 72)
  paper.write(name, { size: 24, bold: true, width: 400 })
  paper.write(work, { size: 13, colour: colours.grey, width: 400 })
  paper.space(8)

  paper.rule()
  paper.write(status, heading)
  paper.write(facts.join('  |  '), grey)
  paper.write(strengths || emptyResume.strengths, text)

  paper.rule()
  paper.write('求职期望', heading)
  for (const wish of wishes) {
    paper.space(4)
    paper.writePair(wish.work, wish.wages, strong, { ...strong, colour: colours.accent })
    paper.write(wish.facts.join('  |  '), grey)
  }
  if (wishes.length === 0) paper.write(emptyResume.wishes, grey)

  paper.rule()
  paper.write('项目经验', heading)
  for (const project of projects) {
    paper.space(4)
    paper.write(project.title, strong)
    if (project.facts.length) paper.write(project.facts.join('  |  '), grey)
    paper.write(project.desc, text)
  }
  if (projects.length === 0) paper.write(emptyResume.projects, grey)
  return paper.finish()
}

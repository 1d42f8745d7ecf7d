/*
 * Spreads the states of certification over a few users: the company state of three bosses, one
 * company filing, two skill certificates and three teams. It reads company 3 and the resumes of
 * users 4, 6 and 10, so those must have been added before.
 */
import { landmarks } from '../regions/landmarks'
import type { Store } from '../store'

/**
 * Every state of what users can have proved: enterprises of bosses, skills of who repairs machines, and teams. The skills
 * that have passed come with those who offer them.
 */
export function seedCertificates(store: Store) {
  // Has to come after seedCompanies, which sets the state of users 3 and 5 to 1; here they become
  // 2 and 3.
  for (const [boss, company] of [
    [1, 1],
    [3, 2],
    [5, 3],
  ] as const)
    store.users.get(boss)!.company = company
  store.companyFilings.add({
    id: 3,
    licence: '/uploads/certificates/1.png',
    name: store.companies.get(3)!.name,
    creditCode: '91350206MA31XK7R2P',
    legalPerson: store.users.get(3)!.realName,
    place: landmarks[8]!,
    until: '2045-06-30',
    state: 2,
  })

  for (const certificate of [
    { name: '起重机械维修证书', grade: 2, workIds: [20021, 20024], state: 2 },
    { name: '液压维修技能证书', grade: 1, workIds: [20010], state: 3 },
  ] as const)
    store.certificates.add({
      ...certificate,
      userId: 2,
      workIds: [...certificate.workIds],
      picture: '/uploads/certificates/1.png',
      number: `3502010020230512${certificate.grade}`,
      expiresOn: '2030-05-12',
    })

  // The content is taken out because it belongs to the team's only project, not to the team. The
  // team's id also finds the resume that gives its kind of work.
  for (const { content, ...team } of [
    { id: 4, name: '永福防水班组', state: 2, content: '翔安安置房二期，地下室底板和外墙防水。' },
    { id: 6, name: '海涛土方班组', state: 1, certified: true, content: '同安工业园，土方开挖、修坡和装车。' },
    { id: 10, name: '明辉木工班组', state: 3, content: '集美中学教学楼，主体结构支模。' },
  ] as const)
    store.teams.add({
      ...team,
      people: '12人',
      workIds: [store.resumes.get(team.id)!.workId],
      cityId: 0,
      about: '常年在厦门一带施工，工具齐全，可以整班进场。',
      pictures: ['/uploads/sites/3.png'],
      projects: [{ start_time: '2023-03-01', end_time: '2024-01-15', content }],
    })
}

/*
 * Takes in what users file to prove who they are and what they can do: identity card, company
 * licence, skill certificates and team. The identity number is settled at once from its own
 * digits, while the others wait for a decision, with 1 for passed, 2 for waiting and 3 for
 * refused. A team is filed in steps on one record per user: basic info, then projects, then
 * handing in. The flag begun on that record says whether a filing is open.
 */
import { identityNumber, type SkillCertificateItem } from '@contract'
import type { CertificatePaths } from '@contract/paths/certificates'
import { Reply, type Answers, type Call } from '../answering'
import { ownSkill, readSkill } from '../certificates/skills'
import { dateText } from '../wording'
import { day, filled, idList, list, number, text } from '../read'
import { refuse } from '../refusal'
import { region } from '../regions'
import { uploadPath } from '../uploads'
import { readPlace } from '../jobs/form'
import { workName } from '../jobs/workTypes'

/**
 * Turns the stored state into the client's number: waiting 2 goes out as 0, refused 3 as 2.
 */
const skillStatus = { 1: 1, 2: 0, 3: 2 } as const

/** A refused filing begins again. */
const progressOf = { 0: 1, 1: 3, 2: 3, 3: 1 } as const

/** The second step is open to who has taken the first. */
const begunTeam = ({ store, me }: Call) => {
  const team = store.teams.get(me.id)
  // Handing in clears begun, so projects cannot be added to a waiting filing until the first step
  // is taken again.
  return team?.begun ? team : refuse('请先填写班组的基本信息')
}

export const certificates: Answers<CertificatePaths> = {
  '/tool/get_all_auth'(_body, { store, me }) {
    const team = store.teams.get(me.id)
    // A team that has passed once reports 1 whatever became of its later filings; otherwise the
    // state of the latest counts, or 0 without any.
    return {
      is_real: me.isReal,
      is_company: me.company,
      is_promote: 0,
      is_yzlw: team?.certified ? 1 : (team?.state ?? 0),
    }
  },

  '/tool/sf_check'({ name, id_card_num }, { me }) {
    const realName = text(name).trim()
    const card = identityNumber.exec(text(id_card_num))?.groups
    // Both checks stand before the first change, so a refusal leaves the profile as it was. A
    // number that does not match the pattern gives no groups.
    if (realName.length < 2 || !card) refuse('姓名与身份证号不一致，请核对后重试')
    me.isReal = 1
    me.realName = realName
    // What else the profile lacks is known from now on.
    me.birthday ||= `${card.year}-${card.month}-${card.day}`
    // An odd order number gives 1, an even one 2: 122 leads to 2. A value other than 0 is kept.
    me.sex ||= Number(card.order) % 2 ? 1 : 2
    return new Reply(200, null, '实名认证成功')
  },
  '/tool/cancel_sf_auth'(_body, { me }) {
    me.isReal = 0
    return new Reply(200, null, '已解除实名认证')
  },

  '/user/company_auth'(body, { store, me }) {
    const creditCode = text(body.credit_code)
    const until = day(body.ex_date)
    if (!/^[0-9A-Za-z]{18}$/.test(creditCode)) refuse('统一社会信用代码需要18位')
    // Both dates are text with year, month and day in that order, so comparing them as text
    // compares them in time. A licence that ends today is refused already.
    if (until <= dateText(store.now())) refuse('营业执照已过有效期')
    // The filing carries the user's id as its own, which ties it to the user. Its fields are read
    // before add is called, so a refused field stores nothing.
    store.companyFilings.add({
      id: me.id,
      licence: uploadPath(body.yyzh_img),
      name: filled(body.name, 100, '请输入企业名称'),
      creditCode,
      legalPerson: filled(body.fr_name, 50, '请输入法人姓名'),
      place: readPlace(body, '请选择公司地址').place,
      until,
      state: 2,
    })
    // Who is certified stays so until the new filing is decided.
    if (me.company !== 1) me.company = 2
    return new Reply(200, null, '提交成功')
  },

  /** All of them: nobody asks for a second page. */
  '/weixiu/weixiu_auth_list': (_body, { store, me }) =>
    store.certificates
      .filter(({ userId }) => userId === me.id)
      .map(({ id, picture, name, grade, workIds, state }): SkillCertificateItem => ({
        id,
        zh_img: picture,
        name,
        grade,
        status: skillStatus[state],
        maintenance_categorys_name: workIds.map((work) => workName(store, work)).join('、'),
      })),

  '/weixiu/weixiu_success_auth_list': (_body, { store, me }) =>
    store.certificates
      .filter(({ userId, state }) => userId === me.id && state === 1)
      .map(({ name, workIds }) => ({
        name,
        maintenance_categorys_list: workIds.map((id) => ({ id, name: workName(store, id) })),
      })),
  '/weixiu/get_weixiu_auth_details': ({ id }, call) => {
    const certificate = ownSkill(call, id)
    // Unlike the list, the picture gets the origin in front here. The work ids are joined with
    // commas, as the form sends them.
    return {
      id: certificate.id,
      zh_img: call.origin + certificate.picture,
      name: certificate.name,
      grade: certificate.grade,
      credit_code: certificate.number,
      ex_date: certificate.expiresOn,
      maintenance_categorys: certificate.workIds.join(),
      maintenance_categorys_name: certificate.workIds.map((work) => workName(call.store, work)).join(),
    }
  },
  '/weixiu/weixiu_auth': (body, { store, me }) => {
    const skill = readSkill(store, body)
    // Only the caller's own certificates are compared; the same number filed by someone else does
    // not matter.
    const known = store.certificates.filter((each) => each.userId === me.id && each.number === skill.number)
    if (known.some(({ state }) => state === 1)) refuse('该证书已认证通过')
    // One that was refused begins its review anew.
    const refused = known.find(({ state }) => state === 3)
    if (refused) Object.assign(refused, skill)
    else store.certificates.add({ ...skill, userId: me.id })
    return new Reply(200, null, '提交成功，请等待审核')
  },
  '/weixiu/edit_weixiu_auth': (body, call) => {
    // The owner is checked and the form read before anything is assigned, so bad input leaves the
    // certificate unchanged.
    Object.assign(ownSkill(call, body.id), readSkill(call.store, body))
    return new Reply(200, null, '提交成功，请等待审核')
  },
  '/weixiu/delete_weixiu_auth': ({ id }, { store, me }) => {
    // Gone already, it stays so: the answer may have got lost.
    if (store.certificates.get(number(id))?.userId === me.id) store.certificates.remove(number(id))
    return null
  },

  '/yzlw/get_progress'(_body, { store, me }) {
    const team = store.teams.get(me.id)
    // An open filing is at step 2 whatever the state says. Otherwise nothing filed and refused
    // both give 1, waiting and passed give 3.
    return { progress: team?.begun ? 2 : progressOf[team?.state ?? 0] }
  },
  /** Begins a new filing whatever became of the last one, which counts until this one is handed in. */
  '/yzlw/add_basic_info'(body, { store, me }) {
    const team = {
      name: text(body.name, 100).trim(),
      people: text(body.people_num, 50).trim(),
      workIds: idList(body.work_id).filter((id) => store.workTypes.get(id)?.kind === 1),
      cityId: number(body.city_id),
      about: text(body.content, 1500).trim(),
      pictures: list(body.imgs, uploadPath, 6),
    }
    const { name, people, workIds, cityId, about, pictures } = team
    const isWhole = name && people && workIds.length && about && pictures.length
    // The city may be left at 0, but any other number has to be a known region.
    if (!isWhole || (cityId && !region(cityId))) refuse('请把班组信息填写完整')
    // The order of the spreads matters: defaults first, then the stored record, then the new
    // fields. So projects, state and an earlier certification survive, and a refused team stays at
    // 3 until it hands in again.
    store.teams.add({ projects: [], state: 0, ...store.teams.get(me.id), ...team, id: me.id, begun: true })
    return null
  },
  '/yzlw/get_my_yzlw_project': (_body, { store, me }) => store.teams.get(me.id)?.projects ?? [],
  '/yzlw/add_yzlw_project'({ start_time, end_time, content }, call) {
    const project = { start_time: day(start_time), end_time: day(end_time), content: text(content, 1500) }
    if (!project.start_time || !project.end_time || !project.content.trim()) refuse('请把项目经验填写完整')
    // Compared as text, which works for padded dates. A project may begin and end on the same day.
    if (project.end_time < project.start_time) refuse('结束时间不能小于开始时间')
    // The project goes straight onto the stored record's list, once the input has passed.
    begunTeam(call).projects.push(project)
    return new Reply(200, null, '保存成功')
  },
  '/yzlw/yzlw_check'(_body, call) {
    const known = call.store.teams.get(call.me.id)
    // Handed in already: the answer got lost.
    if (known?.state === 2 && !known.begun) return null
    // Gets here for an open filing, even if an earlier one still waits; without an open one
    // begunTeam refuses.
    const team = begunTeam(call)
    if (team.projects.length === 0) refuse('请添加班组项目经验')
    // Both change together: 2 makes the filing wait for its decision, and clearing begun closes
    // it, which is how a repeated call recognises it above.
    Object.assign(team, { state: 2, begun: false })
    return null
  },
}

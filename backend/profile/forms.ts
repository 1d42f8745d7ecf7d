/*
 * Reads three forms of the profile: the work somebody looks for, a project he has done, and the
 * introduction of a company. Each reader turns unchecked input into typed values, refuses what is
 * incomplete or contradictory, and returns the result without storing it.
 */
import type { CompanyIntroduction } from '@contract'
import type { ExpectationBody, ProjectBody } from '@contract/paths/profile'
import type { Unchecked } from '../answering'
import { readWages } from '../jobs/form'
import { nothing, yuan } from '../money'
import { choice, day, idList, list, number, record, text } from '../read'
import type { Project } from './records'
import type { SeekerPost } from '../jobs/records'
import { refuse } from '../refusal'
import { region } from '../regions'
import type { Store } from '../store'
import { uploadPath } from '../uploads'

/**
 * Only work types of kind 1 can be chosen; any other id is refused, so the result is the id of an
 * existing type.
 */
function readWork(store: Store, id: unknown) {
  const type = store.workTypes.get(number(id))
  return type?.kind === 1 ? type.id : refuse('请选择职位类型')
}

export function readExpectation(store: Store, body: Unchecked<ExpectationBody>) {
  const cityId = number(body.city_id)
  // A city id of 0 passes as no city chosen; any other has to be a known region.
  if (cityId && !region(cityId)) refuse('请选择工作城市')

  const negotiable = number(body.is_interview) === 1
  const wages = readWages(body.wages)
  // The lower wage has to be above nothing and not above the upper one: 5000 to 5000 passes, 5000
  // to 4000 is refused. Negotiable wages skip this check, yet they are still read and returned.
  if (!negotiable && !(wages[0] > nothing && wages[0] <= wages[1])) refuse('请选择合理的薪资范围')

  const isFee = choice(body.is_fee, [0, 1])
  // What was typed before the fee was switched off doesn't matter.
  const fee = isFee ? yuan(number(body.fee)) : nothing
  // A fee that is switched on has to be above nothing. Switched off, it was set to nothing just
  // before.
  if (isFee && !(fee > nothing)) refuse('请设置介绍费')

  return {
    type: choice(body.type, [1, 2]),
    workId: readWork(store, body.work_id),
    cityId,
    negotiable,
    wages,
    wagesUnit: choice(body.wages_unit, [1, 2, 3]),
    tagIds: idList(body.job_tag_id).filter((id) => store.tags.get(id)),
    isFee,
    fee,
    feeArrival: choice(body.fee_arrival_time, [1, 2]),
  } satisfies Partial<SeekerPost>
}

export function readProject(store: Store, body: Unchecked<ProjectBody>) {
  const project = {
    title: text(body.title),
    workId: readWork(store, body.job),
    start: day(body.start_time),
    end: day(body.end_time),
    desc: text(body.desc, 1500),
    pictures: list(body.files_url, uploadPath),
  } satisfies Partial<Project>
  // The title and description are trimmed for this check only; they are returned as typed.
  const { title, start, end, desc } = project
  if (!title.trim() || !start || !end || !desc.trim()) refuse('请把项目经验填写完整')
  // Dates are texts like 2012-03-01, whose alphabetical order is the order in time. A project may
  // end on the day it started.
  if (end < start) refuse('结束时间不能小于开始时间')
  return project
}

export function readCompany(body: Unchecked<CompanyIntroduction>): CompanyIntroduction {
  // The address arrives as a nested value that is just as unchecked, so its four parts are read
  // one by one below.
  const { name, address, latitude, longitude } = record(body.addressInfo)
  const company: CompanyIntroduction = {
    companyTitle: text(body.companyTitle),
    logoImg: body.logoImg ? uploadPath(body.logoImg) : '',
    companyscale: text(body.companyscale, 50),
    industry: text(body.industry, 50),
    financingStage: text(body.financingStage, 50),
    introduce: text(body.introduce, 1500),
    addressInfo: {
      name: text(name),
      address: text(address),
      latitude: number(latitude),
      longitude: number(longitude),
    },
    startTime: text(body.startTime, 5),
    endTime: text(body.endTime, 5),
    vacation_method: choice(body.vacation_method, [0, 1]),
    welfareLabel: list(body.welfareLabel, (label) => text(label, 50)),
    companyImgs: list(body.companyImgs, uploadPath, 9),
  }
  // Only the name, the introduction and the place's name are required. The other texts may stay
  // empty.
  if (!company.companyTitle.trim()) refuse('请输入公司名称')
  if (!company.introduce.trim()) refuse('请输入公司介绍')
  if (!company.addressInfo.name) refuse('请选择公司地址')
  return company
}

/*
 * Seeds tenders with the enterprises behind them and the notices published about them. Owners,
 * builders and agencies are created first, because a tender refers to them and to their people by
 * id. The main loop then makes 46 tenders for each of four sections, choosing everything by
 * remainders of the turn, and seedNotices adds the texts to each. Finally two users get a paid
 * unlocking, which needs the finished tenders.
 */
import { nothing, yuan } from '../money'
import { regions, within, type Region } from '../regions'
import type { Store } from '../store'
import { infoTypes, stageOf } from '../tenders/kinds'
import type { Enterprise, Party, Section, Tender } from '../tenders/records'
import { unlockOrder } from '../tenders/unlocking'
import { DAY, HOUR } from '../time'
import { dayNumber } from '../wording'
import { subjects } from './tenderSubjects'
import { award, call, change, plan, progress, type Facts } from './tenderTexts'

/** A district of a city, and the name of a quarter in it. */
const places = `
厦门市 集美区 云岫
厦门市 海沧区 沧衡
厦门市 同安区 禾澍
厦门市 翔安区 屿安
厦门市 湖里区 岚桥
福州市 仓山区 榕砚
福州市 长乐区 汀澜
泉州市 丰泽区 棠溪
泉州市 晋江市 砚川
漳州市 龙文区 蕉岭湾
深圳市 南山区 潮汐里
广州市 海珠区 穗汀
上海市 闵行区 枫渡
杭州市 萧山区 柳浦
成都市 武侯区 锦芷
武汉市 洪山区 鹭荻
长沙市 岳麓区 橘汀
北京市 朝阳区 槐序
`

/** Who builds in every quarter, and what: 1 works, 2 goods, 3 services. */
const owners: Record<string, string> = {
  城建发展有限公司:
    '1支路改造工程 1安置房二期施工总承包 1雨污分流管网工程 1滨水公园绿化工程 2道路照明设备采购 3工程监理服务 3造价咨询服务',
  实验学校: '1教学综合楼新建工程 1学生宿舍楼修缮工程 2智慧教室设备采购 2食堂厨房设备采购 3校园物业管理服务',
  医院: '1门诊楼机电安装工程 1洁净手术部装修工程 1地下停车场工程 2医用电梯采购及安装 3后勤保洁服务',
}
/**
 * The leading digit becomes the business type and the rest the name, so 1支路改造工程 gives type 1 and
 * 支路改造工程. Only one digit is read.
 */
const works = Object.entries(owners).flatMap(([owner, works]) =>
  works.split(' ').map((work) => ({ owner, businessTypeId: Number(work[0]), name: work.slice(1) })),
)

/**
 * The first two characters have to be the name of a city in regions, since seedFirms looks the
 * region up by them.
 */
const builders =
  `厦门垚筑 厦门海砺 福州榕桁 福州闽椽 泉州刺桐匠 漳州九屿 深圳湾桥 广州粤楹 上海申垒 杭州钱梁 成都蜀栈 武汉楚榫
  长沙湘砌 北京燕础`.split(/\s+/)
const agencies = '厦门衡信达 福州正则 深圳鹏秤 上海沪衡 成都蓉准 北京京衡尺'.split(' ')

const surnames = [...'林陈黄张吴王郑许苏洪叶庄谢杨曾']
/**
 * Combined with the 15 surnames by one running count. As 13 and 15 share no factor, a full name
 * comes back only after 195 people.
 */
const givenNames = '文彬 晓岚 志远 雅婷 建辉 思敏 国豪 雨桐 振宇 慧玲 少华 佳怡 伟强'.split(' ')

/** How titles end, by the information type. */
const endings: Record<string, string> = {
  采购意向: '意向公开',
  招标计划: '招标计划',
  需求公示: '需求公示',
  公开招标: '公开招标公告',
  竞争性磋商: '竞争性磋商公告',
  资格预审: '资格预审公告',
  中标候选人: '中标候选人公示',
  中标结果: '中标结果公告',
  成交公告: '成交公告',
  拟建项目: '（拟建）',
  在建项目: '（在建）',
}

const fees = [5, 9.9, 0, 19.9, 8, 15]
const perSection = 46

/**
 * One notice to publish, before the facts are known: its tab, its distance in days, the end of its
 * title and the function that writes its text.
 */
interface Written {
  /** The place of its tab. */
  stage: number
  /** Counted from the record's own notice. */
  days: number
  ending: string
  write: (facts: Facts) => string
}

const planned: Written = { stage: 0, days: -60, ending: '意向公开', write: plan }
const called: Written = { stage: 1, days: -35, ending: '公开招标公告', write: call }
const changed = (days: number): Written => ({ stage: 2, days, ending: '澄清与答疑通知', write: change })
const judged: Written = { stage: 3, days: -4, ending: '评标结果公示', write: award }
const awarded: Written = { stage: 3, days: -12, ending: '中标结果公告', write: award }

/** What else was published about the project of a record, by its section. Every other record has more. */
const others: Record<Section, (more: boolean) => Written[]> = {
  // A plan is the first thing published, so nothing else goes with it.
  0: () => [],
  1: (more) => (more ? [planned, changed(-1)] : [planned]),
  // In days the sequence runs plan -60, call -35, change -28, judging -4, then the award itself at
  // 0. The list isn't in that order; the times tell it.
  2: (more) => [planned, called, judged, ...(more ? [changed(-28)] : [])],
  3: (more) => (more ? [called, awarded] : []),
}
/**
 * The text of the record's own notice, which is published at the time of the tender.
 */
const ownTexts: Record<Section, Written['write']> = { 0: plan, 1: call, 2: award, 3: progress }

/** Takes the first ones of a list more often than the last ones. */
const pick = <Each>(list: Each[], turn: number) =>
  list[Math.floor((((turn * 37) % 100) / 100) ** 2 * list.length)]!

function addEnterprise(store: Store, name: string, region: Region, address: string) {
  const enterprise = store.enterprises.add({ name, address, regionId: region.id })
  // Gives an enterprise one to three people, by its id. There is at least one, which party relies
  // on. The count of all people so far sets name and number, so numbers don't repeat between
  // enterprises.
  for (let person = 0; person <= enterprise.id % 3; person++) {
    const { length } = store.enterprisePeople.all
    store.enterprisePeople.add({
      enterpriseId: enterprise.id,
      name: surnames[length % surnames.length]! + givenNames[length % givenNames.length]!,
      mobile: String(13_900_001_000 + length),
    })
  }
  return enterprise
}

function seedOwners(store: Store) {
  return places
    .trim()
    .split('\n')
    .map((line) => {
      const [city = '', district = '', name = ''] = line.split(' ')
      const cityId = regions.find((each) => each.name === city && each.level === 2)!.id
      // The district is searched within its city, because a name alone might also match a district
      // elsewhere.
      const region = regions.find((each) => each.name === district && within(each.id, cityId))!
      const inQuarter = Object.keys(owners).map((kind, place) => {
        const address = `${city}${district}${name}路${place * 20 + 18}号`
        // The quarter replaces 市 in the city's name: 厦门市 with 云岫 and 实验学校 becomes 厦门云岫实验学校. The
        // pair is kept as a tuple so that it can become an entry of owners, keyed by the kind.
        return [kind, addEnterprise(store, city.replace('市', name) + kind, region, address)] as const
      })
      return { name: `${district}${name}片区`, region, owners: Object.fromEntries(inQuarter) }
    })
}

/** Enterprises of several trades under each name, in the city that the name begins with. */
const seedFirms = (store: Store, names: string[], trades: string[]) =>
  trades.flatMap((trade) =>
    names.map((name, place) => {
      const city = regions.find(({ cityName, level }) => cityName === name.slice(0, 2) && level === 2)!
      const address = place === 5 ? '' : `${city.name}建设大道${place * 6 + 8}号`
      return addEnterprise(store, `${name}${trade}有限公司`, city, address)
    }),
  )

/** One of its people speaks for it. */
function party(store: Store, { id }: Enterprise, turn: number): Party {
  const people = store.enterprisePeople.filter(({ enterpriseId }) => enterpriseId === id)
  return { enterpriseId: id, personId: people[turn % people.length]!.id }
}

function seedNotices(store: Store, tender: Tender, more: boolean) {
  const { section, title, projectName, parties } = tender
  const enterprise = (party?: Party) => store.enterprises.get(party?.enterpriseId ?? 0)
  const owner = enterprise(parties.owner)
  const person = store.enterprisePeople.get(parties.owner?.personId ?? 0)
  // Parties that a tender lacks are replaced by neutral words, so the texts never show an
  // undefined name. The budget depends on the tender's id alone and is thus the same in all its
  // notices: id 1 gives 60 + 137 * 4 = 608.
  const facts = {
    project: projectName,
    subject: subjects[tender.businessTypeId]!,
    code: tender.code,
    place: owner?.address ?? '详见招标文件',
    owner: owner?.name ?? '采购人',
    agency: enterprise(parties.agency)?.name ?? '无',
    winner: enterprise(parties.winner)?.name ?? '待定',
    person: person?.name ?? '经办人',
    mobile: person?.mobile ?? '详见平台',
    budget: 60 + ((tender.id * 137) % 900) * 4,
  }
  // Cutting the project's name from the title leaves the ending, so this notice gets exactly the
  // tender's title again.
  const own = {
    stage: stageOf[section],
    days: 0,
    ending: title.replace(projectName, ''),
    write: ownTexts[section],
  }
  for (const { stage, days, ending, write } of [...others[section](more), own]) {
    // Overrides the time in the facts too, so the dates inside the text count from this notice.
    const at = tender.at + days * DAY
    const text = write({ ...facts, at })
    store.tenderNotices.add({ tenderId: tender.id, stage, title: projectName + ending, at, text })
  }
}

/** Several pages of every section, up to today. */
export function seedTenders(store: Store) {
  const quarters = seedOwners(store)
  const developers = quarters.slice(0, 4).map((quarter) => quarter.owners['城建发展有限公司']!)
  // Order matters, since pick favours the front of a list: the builders for 建设工程 win most, and the
  // four developers at the end seldom.
  const winners = [...seedFirms(store, builders, ['建设工程', '安装工程']), ...developers]
  const callers = seedFirms(store, agencies, ['招标代理', '工程咨询'])

  for (let turn = 0; turn < 4 * perSection; turn++) {
    const section = Math.floor(turn / perSection) as Section
    const place = turn % perSection
    const more = place % 2 === 1
    const types = infoTypes.filter((type) => type.section === section)
    const infoType = types[place % types.length]!
    // As 7 and 18 share no factor, 18 turns in a row visit all the quarters.
    const quarter = quarters[(turn * 7) % quarters.length]!
    const offered = section === 3 ? works.filter(({ businessTypeId }) => businessTypeId === 1) : works
    // The extra step for each full round keeps a quarter from meeting the same work again. Section
    // 3 offers 9 works, and 18 turns later both the quarter and turn % 9 would repeat without it.
    const work = offered[(turn + Math.floor(turn / quarters.length)) % offered.length]!
    const owner = quarter.owners[work.owner]!
    // A company builds for its whole quarter, so the project is named after that; a school or
    // hospital gives its own name.
    const projectName = (work.owner.endsWith('公司') ? quarter.name : owner.name) + work.name
    // Gaps widen with the place: the first tender of a section is 20 minutes old, the eighth about
    // 73.8 hours and the last about four months.
    const at = store.now() - place ** 2 * 1.5 * HOUR - HOUR / 3
    const tender = store.tenders.add({
      section,
      title: projectName + endings[infoType.name]!,
      projectName,
      infoTypeId: infoType.id,
      businessTypeId: work.businessTypeId,
      regionId: quarter.region.id,
      parties: {
        // Some plans don't say yet whose they are.
        ...((section !== 0 || place % 9 !== 8) && { owner: party(store, owner, turn) }),
        ...((section === 2 || (section === 3 && more)) && {
          winner: party(store, pick(winners, turn), turn),
        }),
        ...((section === 1 || section === 2) && { agency: party(store, pick(callers, turn), turn) }),
      },
      code: `ZC${dayNumber(at)}${String(turn + 1).padStart(4, '0')}`,
      fee: yuan(fees[turn % fees.length]!),
      at,
    })
    seedNotices(store, tender, more)
  }
  // The known boss has paid for an award, the known worker for a project.
  unlock(store, 1, 2)
  unlock(store, 2, 3)
}

/**
 * Takes the first tender of the section that costs something and was out before the payment three
 * days ago. Places up to 6 are too recent, at most 54 hours and 20 minutes old, so the search
 * begins to match at place 7. The user must exist already.
 */
function unlock(store: Store, userId: number, section: Section) {
  const paidAt = store.now() - 3 * DAY
  const tender = store.tenders.find(
    (each) => each.section === section && each.at < paidAt && each.fee > nothing,
  )!
  Object.assign(unlockOrder(store, store.users.get(userId)!, tender), { paidAt, way: 'money' })
}

/*
 * Reads projects from a compact text, four lines to a project, and adds them as opportunities
 * along with the qualifications they refer to and the two papers they attach. After that it
 * replays who read, asked or paid, through the same visit and unlockOrder that the program offers,
 * and adds a draft and a deposit. Opportunities are found again by a piece of their title, so the
 * titles and the visits must be changed together.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { OpportunityAttachment } from '@contract'
import { visit } from '../opportunities/access'
import type { Budget, Opportunity, WrittenOpportunity } from '../opportunities/records'
import { unlockOrder } from '../opportunities/unlocking'
import { yuan } from '../money'
import { book } from '../purse'
import { nearestRegion } from '../regions'
import { landmarks } from '../regions/landmarks'
import type { Store } from '../store'
import { DAY, HOUR } from '../time'
import { dateText } from '../wording'
import { plant } from './workTypes'

/**
 * Indentation gives the levels. Contracts look up 二级 and 安全生产许可证 in here by name, so these two
 * must stay.
 */
const ofCompanies = `
施工总承包
  建筑工程施工总承包: 特级 一级 二级 三级
  市政公用工程施工总承包: 特级 一级 二级 三级
  公路工程施工总承包: 特级 一级 二级 三级
  水利水电工程施工总承包: 特级 一级 二级 三级
  机电工程施工总承包: 一级 二级 三级
专业承包
  地基基础工程: 一级 二级 三级
  建筑装修装饰工程: 一级 二级
  建筑幕墙工程: 一级 二级
  钢结构工程: 一级 二级 三级
  防水防腐保温工程: 一级 二级
  消防设施工程: 一级 二级
  建筑机电安装工程: 一级 二级 三级
施工劳务
  劳务分包: 施工劳务资质 模板脚手架专业承包
设计与监理
  工程设计: 综合甲级 建筑行业甲级 建筑行业乙级 市政行业甲级
  工程监理: 综合资质 房屋建筑甲级 房屋建筑乙级 市政公用甲级
体系与许可
  生产许可: 安全生产许可证 特种设备安装许可 承装修试电力许可
  体系认证: 质量管理体系 环境管理体系 职业健康安全体系
`

const ofPeople = `
注册人员
  注册建造师: 一级建筑 一级市政 一级机电 二级建筑 二级市政 二级机电
  注册工程师: 结构工程师 岩土工程师 电气工程师 造价工程师 监理工程师 安全工程师
职称
  工程职称: 高级工程师 中级工程师 助理工程师
现场管理
  八大员: 施工员 质量员 安全员 材料员 资料员 机械员 劳务员 标准员
  安全考核: A证 B证 C证
特种作业
  建筑特种作业: 建筑电工 架子工 塔吊司机 信号司索工 施工升降机司机 吊篮安装工
  应急特种作业: 低压电工 高压电工 焊接与热切割 高处作业
`

/**
 * Publisher, kind, project, budget (a range or an amount), place, days left, fee, what is attached: a PDF, a Word file and
 * pictures by their numbers; "x" was closed. Then title, description, work content.
 */
const projects = `
3 2 3 r3 10 60 0 w,9
  集美软件园三期外墙保温分包
  外墙保温面积约一万二千平方米，脚手架已搭好，材料甲供，要求有资质、有成熟班组，能在三个月内完工。甲方每月十五号审量，二十五号付款，不压工程款。
  基层处理、粘贴保温板、抹抗裂砂浆、铺网格布，质保两年。
11 6 6 260万 18 45 68 p,w,12
  翔安厂房机电安装整体外包
  两栋单层厂房，水电、消防、通风一起包，图纸齐全，进度款按月支付。业主是上市公司，厂房月底具备进场条件，现场有食堂和宿舍，可以先看现场再报价。
  桥架、配电、给排水、消防管道和风管的安装与调试，配合甲方完成消防验收。
1 1 3 r4 10 80 50 p,5,8
  【钢结构分包】集美新城二期钢结构施工
  两栋连廊和裙房屋面共约四百二十吨钢结构，深化图已审完，构件在泉州加工，现场只做吊装和焊接。总包自有塔吊，吊装配合有经验，工期四十五天。
  钢构件卸车、吊装、高强螺栓连接、现场焊接与探伤，防火涂料施工。
1 2 3 r2 4 25 0 2
  软件园二期内墙抹灰劳务
  六层办公楼内墙抹灰约九千平方米，砂浆、机械甲供，清包工。要求二十人以上班组，自带抹灰机优先，工人食宿由项目部统一安排。
  内墙甩浆、冲筋、抹灰、养护，平整度按精装标准验收。
1 3 3 35万 16 4 0 -
  翔安会展配套楼求购加气砖两千方
  项目主体封顶，急需蒸压加气混凝土砌块两千立方米，送到现场，按车验收，货到七天内付款。能连续供货的厂家优先联系。
  砌块供应、送货、卸车，随车带合格证和检测报告。
1 7 1 r1 3 -12 20 -
  中山路骑楼外立面日常维护
  街区十六栋骑楼外立面一年期维护，含小修补、清洗和安全巡查，每月结算一次，夜间施工，需办理占道手续。
  巡查、清洗、裂缝修补、涂料补色，台风前后各检查一次。
1 6 3 r3 5 50 0 x,7
  五缘湾商业中心空调安装
  多联机共一百二十台内机，设备已到货，要求有制冷设备安装资质，能配合精装单位交叉施工，两个月内调试完成。
  冷媒管、冷凝水管、内外机安装，保温，抽真空，调试。
2 8 8 8万 14 30 0 -
  同安木工班组寻长期合作项目
  自有支模木工班组二十二人，做过三个住宅楼主体，自带电锯和激光水平仪，想找长期合作的总包或劳务公司，可以先做一层看质量。
  住宅、厂房的模板支拆，按展开面积计价。
2 2 3 r2 11 20 9.9 w
  厦门北站片区二次结构砌筑找班组
  手上活忙不过来，想找班组一起做二次结构砌筑，约三千方，材料到楼层，单价可以看现场谈，工资跟着总包进度走，绝不拖欠。
  加气块砌筑、构造柱、圈梁、顶砖，含植筋。
5 1 2 r5 26 70 88 p,w,4,11
  【市政道路】前海支路及管网工程分包
  全长一点八公里的市政支路，含雨污水、电力管沟和绿化，施工图已批，交警疏解方案已通过。要求有市政资质，能垫付第一个月的材料款。
  路基、管网、路面结构、人行道铺装及附属工程。
7 2 4 r4 21 40 30 2,10
  长乐滨海新城桥梁支架班组
  现浇箱梁六联，满堂支架约五万立方米，材料总包提供，需要持证架子工三十人以上，两班倒，住宿有空调。
  支架搭设、预压、拆除，配合钢筋和混凝土班组。
9 5 5 r1 20 35 0 -
  老街民宿改造寻设计团队
  福州老街区三栋木结构老房子改民宿，共二十二间客房，希望保留原有梁架，要求设计师有古建改造经验，可以先出概念方案。
  测绘、概念方案、施工图、材料选样和现场配合。
11 1 3 r4 30 55 58 p,6
  杭州酒店客房精装修分包
  一百六十间客房加公区走道，样板间已确认，主材甲供，辅材乙供。要求三个月内交付，可以分两个班组同时进场。
  隔墙、吊顶、木饰面、墙地砖、涂料，含水电末端安装。
13 4 6 r3 18 15 0 w
  火炬园厂房求购十吨行车两台
  新厂房需要两台十吨双梁桥式起重机，跨度二十二点五米，含轨道、滑触线和安装，需配合特检院验收取证。
  设备供货、运输、安装、调试、报检，质保两年。
15 6 6 r4 27 65 66 p,w
  广州医院洁净手术室机电安装
  六间百级、八间万级手术室，净化空调、医用气体和弱电一起做，要求有同类业绩，项目经理必须常驻现场。
  风管、净化机组、医气管道、配电、自控的安装与调试，配合第三方检测。
17 3 7 r4 23 60 0 12
  晋江水闸除险加固求购金属结构
  平面钢闸门六扇、卷扬式启闭机六台，图纸齐全，需要有水利金属结构生产许可证，进场后配合安装单位调试。
  制作、防腐、运输、现场指导安装，出厂前业主到厂验收。
19 2 3 60万 24 28 19.9 3
  漳州住宅楼地下室防水劳务
  地下室底板和外墙防水共一万六千平方米，卷材甲供，清包工，要求熟练热熔施工，持证上岗，渗漏包返修。
  基层处理、附加层、大面卷材铺贴、保护层，配合闭水试验。
21 1 1 r6 25 85 128 p,w,1,9
  深圳学校新建工程专业分包打包
  三十六班小学新建，幕墙、精装、园林、弱电四个专业分包同时招，单项可报，联合体也可以。总包是央企，付款有保障。
  按各专业图纸和清单施工，含深化设计、检测和资料。
23 7 6 r2 26 40 0 -
  园区厂房消防设施年度维保
  十二栋厂房的消防主机、喷淋、消火栓和排烟系统，每月巡检一次，故障两小时内到场，需有消防技术服务资质。
  月检、季检、年检，故障维修，出具维保报告。
25 1 4 r5 27 50 99 p,7
  广州地铁附属结构土建分包
  两个出入口和一组风亭，围护结构已完成，具备开挖条件。要求有地铁施工经验，安全员配备齐全，能适应夜间出土。
  土方开挖、支撑架设、主体结构、防水和回填。
27 4 3 r3 30 33 0 -
  钱江世纪城项目租购塔吊两台
  两台6015塔吊，使用期十四个月，租或购都可以谈，含进出场、安装拆卸和司机，设备年限不超过八年。
  设备进场、基础指导、安装、附着、拆卸，办理使用登记。
29 2 2 r4 31 45 36 w,10
  成都综合管廊钢筋班组
  管廊标准段两公里，钢筋约两千六百吨，加工棚和机械甲供，需要四十人班组，能看懂图、会翻样，春节留守有补贴。
  钢筋下料、加工、绑扎、预埋件安装。
31 5 7 r2 32 52 0 -
  武汉泵站改造工程测量与设计
  两座排涝泵站改造，需要地形测量、结构复核和施工图设计，要求有水利设计资质，两个月内出图。
  现场测量、复核计算、初步设计、施工图和概算。
33 1 3 r4 28 38 58 p,5
  上海写字楼单元式幕墙安装
  二十八层写字楼单元板块约三千六百块，板块已在工厂加工，轨道吊已就位，要求有超高层安装经验，工人全部持证。
  板块卸车、吊装、调整、打胶、收口，淋水试验。
35 8 5 r6 33 75 0 -
  京郊文旅小镇寻联合投资方
  占地三百亩的文旅小镇，土地手续齐全，一期民宿和商街主体已完工，寻有建设能力的企业共同开发二期，可以用工程款入股。
  二期建设、招商和运营合作，具体方案面谈。
5 2 3 r3 10 42 48 -
  集美新城二期圈内木工劳务
  只给圈里合作过的班组：三栋住宅主体支模，两万四千平方米，下月初进场，单价按去年合作价上浮百分之五。
  铝模安装、拆除、传料，配合水电预埋。
`

/** What the boss hasn't published yet. */
const begun = {
  title: '集美新城三期模板支设劳务',
  content: '三期两栋住宅下月出正负零，需要能看懂图的木工班组，模板木方甲供，按展开面积结算。',
  workContent: '主体结构模板支设、拆除和清理，配合钢筋和混凝土班组。',
}

/** Whoever has to do with opportunities of others, how many days ago: he read it, asked for the contact, or paid. */
const visits: [userId: number, title: string, deed: 'read' | 'asked' | 'paid', daysAgo: number][] = [
  [4, '集美新城二期钢结构', 'paid', 6],
  [6, '集美新城二期钢结构', 'asked', 5],
  [8, '集美新城二期钢结构', 'paid', 3],
  [10, '集美新城二期钢结构', 'read', 2],
  [12, '集美新城二期钢结构', 'read', 1],
  [14, '内墙抹灰', 'asked', 2],
  [16, '空调安装', 'read', 9],
  [1, '木工班组寻长期合作', 'asked', 3],
  [1, '前海支路', 'paid', 8],
  [1, '老街民宿', 'asked', 4],
  [2, '外墙保温分包', 'asked', 7],
  [2, '桥梁支架', 'paid', 5],
  [2, '行车两台', 'asked', 2],
  [2, '空调安装', 'asked', 10],
  [3, '木工班组寻长期合作', 'read', 1],
  [9, '二次结构砌筑', 'paid', 1],
]

const paper = (file_name: string, file_type: string, file: string): OpportunityAttachment => ({
  file_name,
  file_type,
  file_url: `/uploads/${file}`,
})
/**
 * The keys are the letters used in the project lines. The file names must match the two uploads
 * made in seedOpportunities, or the links lead nowhere.
 */
const papers: Record<string, OpportunityAttachment> = {
  p: paper('项目技术要求', 'pdf', 'requirements.pdf'),
  w: paper('工程量清单', 'word', 'quantities.docx'),
}

/** "r3", "260万" */
function readBudget(written: string): Budget {
  // "r3" gives range 3, and "260万" gives 260 * 10,000 = 2,600,000 yuan, shown in 万元. Anything else
  // doesn't match and throws, so a slip in the text shows at the start.
  const [, range, amount] = /^r(\d)$|^(\d+)万$/.exec(written)!
  return range ? { rangeId: Number(range) } : { amount: yuan(Number(amount) * 10_000), unit: '万元' }
}

/**
 * Takes the first entry of that name: 二级 stands under several headings, and the topmost wins.
 */
const qualification = (store: Store, name: string) =>
  store.workTypes.find((type) => type.kind === 4 && type.name === name)!.id

/**
 * Makes an opportunity out of the line of facts and three texts. It adds nothing to the store, so
 * both published projects and the draft can use it. Contact person and mobile come from the owner,
 * who must exist.
 */
function readProject(
  store: Store,
  facts: string,
  texts: Pick<Opportunity, 'title' | 'content' | 'workContent'>,
): WrittenOpportunity & Pick<Opportunity, 'userId' | 'closed'> {
  const [owner, kind, project, budget = '', landmark, days, fee, attached = ''] = facts.split(' ')
  const user = store.users.get(Number(owner))!
  const place = landmarks[Number(landmark)]!
  // "p,w,12" gives two papers and picture 12, and "x,7" a closed project with picture 7. Letters
  // become NaN and drop out of the pictures, numbers have no entry in papers, and "-" yields
  // neither.
  const marks = attached.split(',')
  // Still text at this point, hence the comparison with '1'. Contracts alone ask for
  // qualifications and carry an email address.
  const isContract = kind === '1'
  // The last day is counted from the store's clock: 60 lies sixty days ahead, while -12 gives a
  // date already twelve days past. Release type 1 without circles is the starting point for all
  // projects; seedOpportunities changes two of them later.
  return {
    ...texts,
    userId: user.id,
    kindId: Number(kind),
    projectId: Number(project),
    budget: readBudget(budget),
    untaxed: false,
    until: dateText(store.now() + Number(days) * DAY),
    qualificationIds: isContract ? ['二级', '安全生产许可证'].map((name) => qualification(store, name)) : [],
    requirements: '有同类项目经验，能开发票，按合同约定的时间履约。',
    place,
    regionId: nearestRegion(place.latitude, place.longitude).id,
    files: marks.flatMap((mark) => papers[mark] ?? []),
    pictures: marks.filter(Number).map((mark) => paper('现场照片', 'png', `sites/${mark}.png`)),
    person: user.realName,
    mobile: user.mobile,
    email: isContract ? `zb${owner}@example.com` : '',
    fee: yuan(Number(fee)),
    releaseType: 1,
    circleIds: [],
    closed: marks.includes('x'),
  }
}

/** Projects in every state, and the dealings that the known boss (1) and worker (2) have had with them. */
export function seedOpportunities(store: Store) {
  // Must come before the projects are read, since qualification finds its entries among those of
  // kind 4 and fails without them.
  plant(store, 4, ofCompanies, 4000)
  plant(store, 5, ofPeople, 5000)
  // Reads the file from the folder of this module, whatever folder the program was started in. A
  // missing file stops the seeding.
  const upload = (name: string, type: string) =>
    store.uploads.add({
      url: `/uploads/${name}`,
      type,
      content: readFileSync(join(import.meta.dirname, name)),
      userId: 1,
    })
  upload('requirements.pdf', 'application/pdf')
  upload('quantities.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document')

  // The split also removes the indentation, leaving one flat list. A project with a line too few
  // or too many would shift all that follow.
  const lines = projects.trim().split(/\n\s*/)
  for (let line = 0; line < lines.length; line += 4) {
    const [facts = '', title = '', content = '', workContent = ''] = lines.slice(line)
    const releasedAt = store.now() - (line * 2 + 2) * HOUR
    const project = readProject(store, facts, { title, content, workContent })
    store.opportunities.add({ ...project, releasedAt, deleted: false })
  }
  // Finds the first title that contains the piece, so a piece must be long enough to fit one
  // project. If none fits, the callers fail on undefined.
  const named = (title: string) => store.opportunities.find((each) => each.title.includes(title))!
  // Found by its title rather than an id, so the circles must have been seeded under this name.
  const circle = store.circles.find(({ title }) => title === '栋梁建筑集美项目部')!
  // The text has no field for circles, so release type and circles of these two are set
  // afterwards.
  Object.assign(named('圈内木工'), { releaseType: 3, circleIds: [circle.id] })
  Object.assign(named('集美新城二期钢结构'), { releaseType: 2, circleIds: [1, circle.id] })

  // The deeds build on one another: 'read' leaves a visit, 'asked' adds the time of asking, and
  // 'paid' adds the payment and an order. All of it happens at the same moment, so a payment 6
  // days ago was also read and asked for 6 days ago.
  for (const [userId, title, deed, daysAgo] of visits) {
    const user = store.users.get(userId)!
    const opportunity = named(title)
    const at = store.now() - daysAgo * DAY
    // For 'read' the spread of false adds no field, so askedAt stays unset.
    visit(store, user, opportunity, { at, ...(deed !== 'read' && { askedAt: at }) })
    if (deed !== 'paid') continue
    visit(store, user, opportunity, { paidAt: at })
    // Completes the order as paid with money, at the same time as the visit, so that the two
    // records agree.
    Object.assign(unlockOrder(store, user, opportunity), { paidAt: at, way: 'money' })
  }

  // A draft in the same notation: user 1, kind 2, range 2, thirty days, no fee, pictures 2 and 6.
  // It is stored as a form and doesn't become an opportunity.
  const form = readProject(store, '1 2 3 r2 10 30 0 2,6', begun)
  store.drafts.add({ userId: 1, type: 'busOppor', form, at: store.now() - 3 * HOUR })
  // The boss has none yet.
  book(store, store.users.get(2)!, 'publishing', yuan(200), {
    cause: 'publishing',
    title: '缴纳商机保证金',
    at: store.now() - 30 * DAY,
  })
}

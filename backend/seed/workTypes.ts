/*
 * Turns indented text into the rows of `workTypes`, and a word list into tags. `seedWorkTypes`
 * plants one tree per kind, each from its own start so that the ids stay apart. `plant` derives an
 * id from a line's place, so a line inserted in the middle renumbers those after it.
 */
import type { WorkType } from '../jobs/records'
import type { Store } from '../store'

/** Group, its types, their sub-types. Ids follow the places: new ones go to the end of their line. */
const trades = `
土建施工
  钢筋工: 钢筋工 钢筋班组 钢筋翻样 钢筋绑扎工 钢筋制作工
  木工: 模板木工 铝模工 木工班组 爬模工 支模小工
  泥瓦工: 砌筑工 抹灰工 贴砖工 混凝土工 泥瓦班组
  架子工: 外架工 内架工 爬架工 架子班组
  防水保温: 防水工 外墙保温工 涂膜工 注浆堵漏工
装饰装修
  油漆工: 油漆工 腻子工 喷漆工 真石漆工 油漆班组
  装修木工: 吊顶工 隔墙工 家具安装工 木地板工
  贴面安装: 瓷砖铺贴工 石材工 玻璃幕墙工 门窗安装工 美缝工
水电安装
  电工: 电工 弱电工 高压电工 电工班组 路灯安装工
  水暖工: 水暖工 给排水工 消防管道工 地暖工
  焊工: 电焊工 氩弧焊工 二保焊工 管道焊工 钢结构焊工
  通风空调: 风管工 空调安装工 保温包管工
机械操作
  土方机械: 挖掘机司机 装载机司机 推土机司机 压路机司机 渣土车司机
  起重机械: 塔吊司机 吊车司机 施工电梯司机 信号司索工
  其他机械: 叉车司机 泵车司机 桩机工 旋挖钻机手
市政路桥
  道路工: 沥青摊铺工 路面工 侧石安装工 管网工
  桥梁隧道: 桥梁工 隧道工 预应力张拉工
普工杂工
  普工: 小工 搬运工 清洁工 工地杂工 装卸工
  后勤: 工地厨师 门卫保安 仓库管理员
技术管理
  现场管理: 施工员 安全员 质量员 测量员 班组长
  内业: 资料员 造价员 材料员
`

const machines = `
土方机械: 挖掘机 装载机 推土机 压路机 平地机
起重机械: 汽车吊 塔吊 履带吊 随车吊 施工电梯
混凝土机械: 搅拌车 泵车 拖泵 搅拌站
桩工机械: 旋挖钻机 静压桩机 打桩机
运输车辆: 渣土车 自卸车 平板车 叉车
高空设备: 剪叉车 曲臂车 吊篮
`

const repairs = `
机械维修
  土方机械: 挖掘机维修 装载机维修 压路机维修
  起重机械: 塔吊维修 汽车吊维修 升降机维修
电气维修
  电路: 电路检修 配电箱维修 发电机维修
  液压: 液压泵维修 油缸维修 阀组维修
工具维修
  电动工具: 电锤维修 切割机维修 电焊机维修
`

const tags = `包吃住 包住宿 包三餐 工资日结 工资月结 不拖欠 长期稳定 可带班组 夫妻房 买保险 有加班费 环境好 车费报销
  长白班 无需经验 预支生活费 空调宿舍 离市区近`

/** Lines with indents stand below the line before them without one; what follows a colon stands below its line. */
export function plant(store: Store, kind: WorkType['kind'], tree: string, start: number) {
  const add = (id: number, parent: number, name: string) => store.workTypes.add({ id, kind, parent, name }).id
  let top = start
  let group = 0
  for (const line of tree.trim().split('\n')) {
    const [name = '', below = ''] = line.trim().split(': ')
    const isTop = !line.startsWith(' ')
    const id = isTop ? add(++top, 0, name) : add(++group, top, name)
    // An id times ten is the base for what stands below it: 装饰装修 is 2, its first group 油漆工 is 21,
    // and the sub-types there run from 210. An eleventh sub-type would get 220, which already
    // belongs to the next group.
    if (isTop) group = top * 10
    for (const [place, each] of below.split(' ').filter(Boolean).entries()) add(id * 10 + place, id, each)
  }
}

export function seedWorkTypes(store: Store) {
  plant(store, 1, trades, 0)
  plant(store, 2, machines, 2000)
  plant(store, 3, repairs, 3000)
  // The list runs over a line break, so it is split at any run of whitespace.
  for (const name of tags.split(/\s+/)) store.tags.add({ group: 'zp', name })
}

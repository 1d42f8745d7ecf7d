/*
 * Files one complaint of user 2 for each row of the table, together with the contract that some of
 * them attach. All dates are counted back from the store's present time, so the stages keep their
 * distance from now at every start.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Complaint, Stage } from '../complaints/records'
import { yuan } from '../money'
import { landmarks } from '../regions/landmarks'
import type { Store } from '../store'
import { DAY } from '../time'
import { dateText } from '../wording'

/** One at every stage: whom it is against (a name of four letters or more is an enterprise's), the project, its place, the wages and when it was filed, days ago. */
const complaints: [
  stage: Stage,
  name: string,
  project: string,
  place: number,
  amount: number,
  ago: number,
][] = [
  ['filed', '厦门屿垚建筑劳务有限公司', '集美新城二期', 9, 12600, 0.1],
  ['review', '赖大勇', '软件园三期外墙', 10, 8400, 1],
  ['negotiation', '福建棠榕装饰工程有限公司', '五缘湾酒店精装修', 5, 23800, 5],
  ['offer', '厦门砺椽模架有限公司', '翔安会展中心配套楼', 16, 36000, 9],
  ['solved', '庄水根', '同安工业园厂房', 14, 5200, 40],
  ['rejected', '厦门岚砚市政工程有限公司', '海沧道路改造', 12, 4300, 52],
  ['failed', '漳州蕉屿建设有限公司', '碧湖商业广场', 24, 18700, 75],
  ['declined', '邱福海', '晋江世纪大道管网', 23, 9600, 96],
]

/** Complaints of the known worker about wages that he hasn't got. */
export function seedComplaints(store: Store) {
  const worker = store.users.get(2)!
  store.uploads.add({
    url: '/uploads/contract.pdf',
    type: 'application/pdf',
    content: readFileSync(join(import.meta.dirname, 'contract.pdf')),
    userId: worker.id,
    hidden: true,
  })
  // Names the upload above by its url, so the two have to change together.
  const contract = { fileName: '劳动合同', fileType: 'pdf', fileUrl: '/uploads/contract.pdf' }

  for (const [stage, name, project, place, amount, ago] of complaints) {
    const filed = store.now() - ago * DAY
    const isEnterprise = name.length > 3
    // The wages cover the 60 days that end 15 days before filing. In the stages reached, the
    // current one comes last, at four fifths of the time since filing, and replaces an entry of
    // the same name: an offer filed 9 days ago came 7.2 days later, 1.8 days ago.
    const complaint: Omit<Complaint, 'id'> = {
      userId: worker.id,
      person: worker.realName,
      mobile: worker.mobile,
      wechat: worker.wechat,
      target: isEnterprise ? 1 : 2,
      name,
      targetMobile: '13800000071',
      project,
      place: landmarks[place]!,
      amount: yuan(amount),
      from: dateText(filed - 75 * DAY),
      until: dateText(filed - 15 * DAY),
      pictures: ['/uploads/proofs/1.png', '/uploads/proofs/2.png'],
      files: isEnterprise ? [contract] : [],
      stage,
      reached: { filed, negotiation: filed + 2 * DAY, [stage]: filed + ago * 0.8 * DAY },
    }
    // Only an offer has a scheme, and its term runs from now, not from the filing.
    if (stage === 'offer') complaint.scheme = { until: dateText(store.now() + 14 * DAY), percent: 80 }
    store.complaints.add(complaint)
  }
}

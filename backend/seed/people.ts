import { MINUTE } from '../time'
import { inStreetsAround, landmarks } from '../regions/landmarks'
import { hashPassword } from '../account/password'
import type { User } from '../records'
import type { Store } from '../store'

/** The known accounts come first, so that their ids never change: a boss and a worker. "/f" marks the women. */
const names = `陈建国 林志强 王德胜 黄永福 吴国栋 刘海涛 张金水 郑水生 许丽华/f 蔡明辉 苏振华 杨大勇 谢长顺 王桂兰/f 洪建成 叶志军
  郭宝山 曾庆林 何卫东 罗小兵 林美玲/f 邓学文 彭春生 李春燕/f 方世杰 潘有才 赖福生 魏建军 余大海 钟国强 陈秀珍/f 石磊 覃家旺
  蓝月娥/f 雷开荣 周铁柱 张翠花/f 江阿土 刘雪梅/f 庄伟民 黄丽珍/f 田耕 兰胜利 吴秀英/f 谢晓东`

/** The minutes since each was last seen: some are here right now. */
const idle = [1, 3, 42, 6, 135, 20, 1, 380, 8, 1500, 75, 4, 4400]

const peoples = ['畲族', '苗族', '土家族', '壮族']

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Everybody's. Hashing takes long by design, so it's done once for every town that is seeded. */
const password = hashPassword('zentrovi1')

export function seedPeople(store: Store) {
  const person = (name: string, place: number): Omit<User, 'id'> => {
    const [realName = '', woman] = name.split('/')
    const face = `${woman ?? 'm'}${place + 1}.png`
    const { latitude, longitude } = inStreetsAround(landmarks[(place * 5) % 19]!, place)
    return {
      mobile: `138000000${twoDigits(place + 1)}`,
      password,
      role: place % 2 === 0 && place < 36 ? 1 : 2,
      realName,
      nickname: '',
      avatar: `/uploads/faces/${face}`,
      circleAvatar: `/uploads/rounds/${face}`,
      miniAvatar: `/uploads/minis/${face}`,
      wechat: `zx_${place + 1}${138 + place * 7}`,
      email: '',
      sex: woman ? 2 : 1,
      birthday: `${1968 + ((place * 11) % 34)}-${twoDigits((place % 12) + 1)}-${twoDigits(((place * 7) % 28) + 1)}`,
      ethnic: (place % 9 === 8 && peoples[place % 4]) || '汉族',
      isReal: place % 6 === 5 ? 0 : 1,
      company: 0,
      latitude,
      longitude,
      isLocated: true,
      joinedAt: store.now() - (place + 20) * 1440 * MINUTE,
      seenAt: store.now() - idle[place % idle.length]! * MINUTE,
    }
  }
  names.split(/\s+/).forEach((name, place) => store.users.add(person(name, place)))
  Object.assign(store.users.get(1)!, { birthday: '1979-03-12' })
  Object.assign(store.users.get(2)!, { birthday: '1988-07-25', wechatOpenid: 'wechat-linzhiqiang' })
}

import type { EquipmentPaths } from '@contract/paths/equipment'
import { type Answers } from '../answering'
import { ownerOf } from '../people'
import { inYuan } from '../money'
import { number } from '../read'
import { refuse } from '../refusal'
import { stillThere } from '../users'

export const equipment: Answers<EquipmentPaths> = {
  '/device/detail': ({ id }, { store }) => {
    const machine = stillThere(store, store.equipment.get(number(id))) ?? refuse('该设备信息已被删除')
    const owner = ownerOf(store, machine)
    const price = inYuan(machine.price).toLocaleString('en')
    return {
      id: machine.id,
      user_id: machine.userId,
      nickname: owner.realName || owner.nickname,
      type: machine.type,
      title: machine.title,
      content: machine.content,
      is_fee: machine.isFee,
      imgs: machine.pictures,
      price,
      price_view: machine.type === 2 ? `${price}/天` : price,
      purchased_count: machine.sold,
      tags: machine.tags,
    }
  },
}

import type { ApiAnswer, Flag, Id, OpportunityAttachment } from '@contract'
import { shallowRef } from 'vue'
import { dialog } from '@/app/dialog'
import { useLeave } from '@/app/leave'
import { toAttachment } from '@/features/opportunities/attachments'
import { useForm } from '@/hooks/useForm'
import { bothUploaded, type Uploads } from '@/hooks/useUploads'
import { adding } from '@/request/adding'
import { apiPost } from '@/request/api'
import { emit } from '@/runtime/events'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { goBack, openPage, openPages, redirectTo, type Given } from '@/runtime/stack'
import { toBody, type OpportunityForm } from './opportunityForm'

interface Written {
  /** The opportunity that is changed; without it a new one is published. */
  id?: Id
  form: OpportunityForm
  pictures: Uploads
  files: Uploads
  /** The draft that the form goes on with. */
  draft: () => Id | undefined
}

/** What the user reads once it was published (0), or kept as a draft (1), and where he finds it. */
const lists: Record<Flag, { title: string; content: string; path: string; given?: Given }> = {
  0: { title: '发布成功', content: '要去查看你发布的信息吗？', path: '/pagesB/my/index' },
  1: {
    title: '保存成功',
    content: '要去查看你保存的信息吗？',
    path: '/pagesEquipment/caoGaoXiang',
    given: { caogaoxiangDayType: 5 },
  },
}

/** Publishes what was written, changes an opportunity or keeps a draft: `submit` is told whether it is one. */
export function useSending({ id, form, pictures, files, draft }: Written) {
  const { isFront, back } = useLeave()

  function offerToSee(title: string, content: string, see: () => unknown) {
    const leave = () => back()
    dialog.confirm({ title, content, confirmText: '去查看', confirm: see, cancel: leave, leave })
    return 'done' as const
  }

  /** Shows a list in place of the form. The user may have come from the same one, and passes it once on the way back. */
  async function showInstead(path: string, given?: Given) {
    if (!isFront()) return openPage(path, {}, given)
    if (openPages().at(-2)?.path === path) await goBack()
    return redirectTo(path, {}, given)
  }

  /** What the publisher has to deposit first. */
  const depositNum = shallowRef(0)
  /** Whether it was accepted. */
  function isTaken({ code, msg, data }: ApiAnswer<{ deposit_amount: number } | null>) {
    if (code === 220) depositNum.value = data?.deposit_amount ?? 0
    else if (code !== 200) toast(msg, 3000)
    return code === 200
  }

  async function edit(body: ReturnType<typeof toBody>) {
    if (!isTaken(await apiPost('/bus_oppor/edit', { ...body, id: id!, draft_flag: 0 }))) return
    emit('refresh', 'ok')
    return { msg: '保存成功' }
  }

  async function add(body: ReturnType<typeof toBody>, draft_flag: Flag) {
    const request = apiPost('/bus_oppor/add', { ...body, id: '', cg_id: draft(), draft_flag })
    const { title, content, path, given } = lists[draft_flag]
    if (!isTaken(await adding(request, () => openPage(path, {}, given)))) return
    return offerToSee(title, content, () => showInstead(path, given))
  }

  async function attachments(): Promise<[OpportunityAttachment[], OpportunityAttachment[]] | undefined> {
    if (await bothUploaded(files, pictures))
      return [files.items.map(toAttachment), pictures.items.map(toAttachment)]
  }

  const { locked, submit } = useForm(
    // Where the phone is comes by itself, perhaps after the first touch: nobody has written it.
    () => [{ ...form, place: id && form.place }, pictures.items, files.items],
    async (draft_flag: Flag) => {
      if (form.isFee && !(Number(form.fee) > 0)) return void toast('请填写商机解锁费用', 3000)
      const lists = await attachments()
      if (!lists) return
      showLoading(draft_flag ? '保存中...' : id ? '修改中...' : '发布中...', { mask: true })
      try {
        const body = toBody(form, ...lists)
        return await (id ? edit(body) : add(body, draft_flag))
      } finally {
        hideLoading()
      }
    },
  )
  return { locked, submit, depositNum }
}

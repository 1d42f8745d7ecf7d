import { beforeEach, expect, test, vi } from 'vitest'
import { emit } from '@/runtime/events'
import { connectDialog, defaultDialog, dialog, dialogPermission } from './dialog'

const openPage = vi.hoisted(() => vi.fn())
vi.mock('@/runtime/stack', () => ({ openPage, goBack: vi.fn() }))

beforeEach(() => {
  localStorage.clear()
  openPage.mockReset().mockResolvedValue(true)
})

test('an answer reaches the dialog that was opened last, permission dialogs apart', async () => {
  const heard: string[] = []
  const answers = (name: string) => ({
    confirm: () => heard.push(`${name} confirm`),
    cancel: () => heard.push(`${name} cancel`),
  })
  dialog.confirm(answers('first'))
  dialogPermission.confirm(answers('permission'))
  connectDialog.confirm(answers('last'))
  openPage.mockResolvedValueOnce(false)
  defaultDialog.confirm(answers('unopened'))
  await vi.waitFor(() => expect(openPage).toHaveBeenCalledTimes(4))

  emit('mela_common_dialog', 'mask')
  emit('mela_common_dialog', 'cancel')
  emit('permission_common_dialog', '')
  emit('permission_common_dialog', 'confirm')
  expect(heard).toEqual(['last cancel', 'permission confirm'])
})

test('dialogs under one key keep their distance from the last one shown', () => {
  vi.useFakeTimers()
  const shownAfter = (seconds: number, key = 'points') => {
    vi.advanceTimersByTime(seconds * 1000)
    return dialog.confirm({ key })
  }
  expect(shownAfter(0)).toBe(true)
  expect(shownAfter(20)).toBe(false)
  expect(shownAfter(0, 'balance')).toBe(true)
  expect(shownAfter(10)).toBe(true)
  expect(openPage).toHaveBeenCalledTimes(3)
  vi.useRealTimers()
})

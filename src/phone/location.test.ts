/*
 * Drives measurePosition along its phone branch with a mocked plugin, and reads from the recorded
 * calls which accuracy was tried, in which order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { measurePosition } from './location'

/**
 * Hoisted because the mock factories run while the imports load, before ordinary constants exist.
 */
const phone = vi.hoisted(() => ({ checkPermissions: vi.fn(), getCurrentPosition: vi.fn() }))
vi.mock('./plugins', () => ({ Geolocation: phone }))
vi.mock('./device', () => ({ onPhone: true }))

const coords = { latitude: 24.5, longitude: 118.1 }
const asked = () => phone.getCurrentPosition.mock.calls.map(([options]) => options.enableHighAccuracy)

// The reset also drops the mocked results, so the defaults must be set again for each test.
beforeEach(() => {
  vi.resetAllMocks()
  phone.checkPermissions.mockResolvedValue({ location: 'granted', coarseLocation: 'granted' })
  phone.getCurrentPosition.mockResolvedValue({ coords })
})

test('whoever shares only the rough place is not asked for the exact one', async () => {
  phone.checkPermissions.mockResolvedValue({ location: 'denied', coarseLocation: 'granted' })
  expect(await measurePosition()).toEqual(coords)
  expect(asked()).toEqual([false])
})

test('an exact fix that takes too long gives way to a rough one, a refusal to nothing', async () => {
  phone.getCurrentPosition.mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0010' })
  expect(await measurePosition()).toEqual(coords)
  expect(asked()).toEqual([true, false])

  // 0003 is among the refusals, so no rough attempt follows: the calls, counted since the test
  // began, grow by a single true.
  phone.getCurrentPosition.mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0003' })
  await expect(measurePosition()).rejects.toEqual({ code: 'OS-PLUG-GLOC-0003' })
  expect(asked()).toEqual([true, false, true])
})

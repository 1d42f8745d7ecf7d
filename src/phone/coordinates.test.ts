/*
 * Checks a point inside the Chinese bounds to within 0.0000005 degrees, and one outside for an
 * unchanged return.
 */
import { expect, test } from 'vitest'
import { wgs84togcj02 } from './coordinates'

test('positions move as Chinese maps have them, abroad they stay', () => {
  const [longitude, latitude] = wgs84togcj02(116.404, 39.915)
  expect(longitude).toBeCloseTo(116.4102445, 6)
  expect(latitude).toBeCloseTo(39.9164043, 6)
  expect(wgs84togcj02(13.4, 52.5)).toEqual([13.4, 52.5])
})

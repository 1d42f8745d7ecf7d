/*
 * Parses the built address back, so a separator left unencoded would show up as a changed value;
 * the width 342.7 is floored to 342.
 */
import { expect, test } from 'vitest'
import { picture } from '@/picture'
import { mapPicture } from './mapPicture'

test('the map service can tell the parts of its query apart', () => {
  const { searchParams } = new URL(mapPicture({ latitude: 24.4921, longitude: 118.1926 }, 342.7))
  expect(Object.fromEntries(searchParams)).toMatchObject({
    center: '24.4921,118.1926',
    size: '342*130',
    markers: `size:large|icon:${picture('/static/img/zp/icon_map_position.png')}|24.4921,118.1926`,
  })
})

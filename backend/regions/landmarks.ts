/*
 * Keeps a small map in memory: the table of places is parsed once when the module loads, and
 * searches run over the resulting list. Reverse geocoding joins two sources, the region tree for
 * province, city and district, and the landmarks for a street address and a name. Without a
 * landmark close enough, the region names alone make up the answer.
 */
import { distance, type GeocodeResult, type UserLatLng, type WorkAddress } from '@contract'
import { ancestors, nearestRegion } from '.'

/** The places that this backend's map knows: latitude, longitude, name and address. */
const places = `
24.4921 118.1926 观音山国际商务营运中心 福建省厦门市思明区台东路
24.4392 118.0871 厦大西村片区 福建省厦门市思明区思明南路422号
24.4796 118.1106 湖滨东路商务中心 福建省厦门市思明区湖滨东路93号
24.4655 118.0795 中山路步行街 福建省厦门市思明区中山路
24.4688 118.1571 软件园二期 福建省厦门市思明区望海路
24.5262 118.1712 五缘湾商业中心 福建省厦门市湖里区环岛东路
24.5437 118.1389 高崎物流园 福建省厦门市湖里区港中路
24.5115 118.0998 东渡港区 福建省厦门市湖里区东港北路
24.5039 118.1449 湖里商业广场 福建省厦门市湖里区仙岳路4666号
24.5754 118.0971 集美学村 福建省厦门市集美区银江路
24.6121 118.0512 软件园三期 福建省厦门市集美区诚毅大街
24.6398 118.0681 厦门北站片区 福建省厦门市集美区后溪镇
24.4845 118.0331 海沧湾壹号院 福建省厦门市海沧区滨湖北路
24.5217 117.9862 海沧生物医药港 福建省厦门市海沧区翁角西路
24.7301 118.1524 同安工业集中区 福建省厦门市同安区集安路
24.6925 118.1189 同安新城片区 福建省厦门市同安区美溪道
24.6189 118.2479 翔安新城体育会展中心 福建省厦门市翔安区翔安南路
24.5566 118.3601 翔安国际机场航站区 福建省厦门市翔安区大嶝街道
24.6668 118.2905 火炬高新区翔安产业园 福建省厦门市翔安区翔星路
26.0511 119.2832 三江口片区 福建省福州市仓山区南江滨东大道
26.0842 119.2959 东街口商圈 福建省福州市鼓楼区八一七北路
25.9721 119.4453 滨海新城 福建省福州市长乐区文松路
24.8741 118.6757 东海湾中心 福建省泉州市丰泽区滨海街
24.8146 118.5525 晋江世纪大道 福建省泉州市晋江市世纪大道
24.5107 117.6472 碧湖商业广场 福建省漳州市龙文区建元东路
22.5411 114.0596 福田中心区 广东省深圳市福田区福华三路
22.5267 113.9375 前海自贸区 广东省深圳市南山区梦海大道
23.1066 113.3245 琶洲会展中心 广东省广州市海珠区阅江中路
31.2304 121.5447 张江科学城 上海市浦东新区祖冲之路
31.1936 121.3156 虹桥商务区 上海市闵行区申长路
30.2469 120.2103 钱江世纪城 浙江省杭州市萧山区市心北路
30.5728 104.0668 天府新区 四川省成都市武侯区天府大道
30.5066 114.3972 光谷中心城 湖北省武汉市洪山区高新大道
39.9087 116.4605 朝阳商务区 北京市朝阳区建国门外大街1号
`

/**
 * The trim drops the line breaks at both ends of the table; an empty line would otherwise become a
 * nameless place with latitude 0 and longitude NaN.
 */
export const landmarks: WorkAddress[] = places
  .trim()
  .split('\n')
  .map((line) => {
    // A single space parts the four fields, so neither a name nor an address may contain one.
    const [latitude, longitude, name = '', address = ''] = line.split(' ')
    return { name, address, latitude: Number(latitude), longitude: Number(longitude) }
  })

/** A place in the streets around a landmark, for each number another: on a map none lies below the next. */
export const inStreetsAround = (place: WorkAddress, number: number): WorkAddress => ({
  ...place,
  latitude: place.latitude + ((number % 7) - 3) / 250,
  longitude: place.longitude + ((number % 5) - 2) / 250,
})

/** Every landmark with its distance in kilometres, nearest first. */
export const landmarksAround = (here: UserLatLng) =>
  landmarks
    .map((place) => ({ place, away: distance(here, place) }))
    .sort((one, other) => one.away - other.away)

/** The address around a point. */
export function geocode(latitude: number, longitude: number): GeocodeResult {
  const around = [nearestRegion(latitude, longitude)]
  around.push(...ancestors(around[0]!.id))
  // Some of these can be undefined: 北京 has no province above it, and a city without districts is
  // itself the nearest region. A point in 东城区 thus gives the area 北京市东城区.
  const [district, city, province] = [3, 2, 1].map((level) => around.find((each) => each.level === level))
  const area = [province, city, district].map((each) => each?.name ?? '').join('')
  // The list is already sorted, so the first one left is the nearest; with none closer than 2 km,
  // near is undefined.
  const [near] = landmarksAround({ latitude, longitude }).filter(({ away }) => away < 2)
  return {
    address: near?.place.address ?? area,
    formatted_addresses: { recommend: near?.place.name ?? district?.name ?? city?.cityName ?? '' },
    address_component: { province: province?.name ?? '', city: city?.name ?? '' },
    ad_info: { code: city?.code ?? 0, location: { lat: latitude, lng: longitude } },
  }
}

const { PI, abs, cos, sin, sqrt } = Math

/** The Krasovsky 1940 ellipsoid: semi-major axis in metres and eccentricity squared. */
const axis = 6378245
const flatness = 0.006693421622965943

/** Waves of a given period, which every one of the offsets adds up. */
const waves = (value: number, ...heights: [period: number, height: number][]) =>
  heights.reduce((sum, [period, height]) => sum + height * sin((2 * PI * value) / period), 0) * (2 / 3)

/** Metres, for degrees counted from 105° E and 35° N. */
const offset = (x: number, y: number) => ({
  east:
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * sqrt(abs(x)) +
    waves(x, [1 / 3, 20], [1, 20], [2, 20], [6, 40], [24, 150], [60, 300]),
  north:
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * sqrt(abs(x)) +
    waves(x, [1 / 3, 20], [1, 20]) +
    waves(y, [2, 20], [6, 40], [24, 160], [60, 320]),
})

const isInChina = (longitude: number, latitude: number) =>
  longitude > 73.66 && longitude < 135.05 && latitude > 3.86 && latitude < 53.55

/** Turns what the phone measures into what Chinese maps use. Takes and gives degrees, longitude first. */
export function wgs84togcj02(longitude: number, latitude: number): [longitude: number, latitude: number] {
  if (!isInChina(longitude, latitude)) return [longitude, latitude]
  const { east, north } = offset(longitude - 105, latitude - 35)
  const radians = (latitude / 180) * PI
  const curve = 1 - flatness * sin(radians) ** 2
  const degreeEast = (axis / sqrt(curve)) * cos(radians) * (PI / 180)
  const degreeNorth = ((axis * (1 - flatness)) / (curve * sqrt(curve))) * (PI / 180)
  return [longitude + east / degreeEast, latitude + north / degreeNorth]
}

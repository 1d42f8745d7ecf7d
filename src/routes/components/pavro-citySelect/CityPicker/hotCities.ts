/** The cities that most people look for, with their codes. */
export const hotCities = [
  { cityName: '北京', code: 110000 },
  { cityName: '上海', code: 310000 },
  { cityName: '天津', code: 120000 },
  { cityName: '青岛', code: 370200 },
  { cityName: '南京', code: 320100 },
  { cityName: '杭州', code: 330100 },
  { cityName: '厦门', code: 350200 },
  { cityName: '成都', code: 510100 },
  { cityName: '重庆', code: 500000 },
  { cityName: '深圳', code: 440300 },
  { cityName: '广州', code: 440100 },
  { cityName: '沈阳', code: 210100 },
  { cityName: '三亚', code: 460200 },
  { cityName: '武汉', code: 420100 },
  { cityName: '郑州', code: 410100 },
  { cityName: '西安', code: 610100 },
]

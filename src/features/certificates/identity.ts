/** Letters, digits and marks that no Chinese name has. A space and the middle dot may stand in one. */
const foreign = /[0-9A-Za-z`~!@#$^&*()=|{}':;,[\].<>/?！￥…（）—【】‘；：“”。，、？]/g

export const withoutForeign = (name: string) => name.replace(foreign, '')
export const isChineseName = (name: string) => name !== '' && withoutForeign(name) === name

export const withoutIdeographs = (text: string) => text.replace(/[\u4e00-\u9fa5]/g, '')

/** What an identity card number tells of its owner. */
export const readIdentity = (number: string) => ({
  birthday: `${number.slice(6, 10)}-${number.slice(10, 12)}-${number.slice(12, 14)}`,
  sex: /[13579]/.test(number[16] ?? '') ? (1 as const) : (0 as const),
})

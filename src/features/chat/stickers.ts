/*
 * Holds the chat stickers and finds them in texts. One list of names and files becomes a map from
 * bracketed code to picture address, which serves the picker, single lookups and
 * `parseTextMessage` alike. The map keeps the order of the list, so moving a line moves its
 * sticker in the picker.
 */
import { picture } from '@/picture'

/** The stickers that the chats know, in the order of the picker: the code that a text carries, and its picture. */
const stickers = `呲牙 beaming-face-with-smiling-eyes
微笑 smiling-face-with-smiling-eyes
大笑 grinning-face
笑哭 face-with-tears-of-joy
色 smiling-face-with-heart-eyes
亲亲 face-blowing-a-kiss
眨眼 winking-face
酷 smiling-face-with-sunglasses
馋 face-savoring-food
思考 thinking-face
坏笑 smirking-face
安心 relieved-face
尴尬 grimacing-face
流汗 grinning-face-with-sweat
冷汗 anxious-face-with-sweat
流泪 crying-face
大哭 loudly-crying-face
生气 angry-face
发怒 pouting-face
害羞 flushed-face
惊讶 astonished-face
睡 sleeping-face
嘘 shushing-face
口罩 face-with-medical-mask
庆祝 partying-face
敬礼 saluting-face
赞 thumbs-up
踩 thumbs-down
好的 ok-hand
鼓掌 clapping-hands
拜托 folded-hands
握手 handshake
加油 flexed-biceps
爱心 red-heart
心碎 broken-heart
火 fire
撒花 party-popper
礼物 wrapped-gift
红包 red-envelope
发财 money-bag
太阳 sun
热茶 hot-beverage
干杯 clinking-beer-mugs
工友 construction-worker
工具 hammer-and-wrench
工地 building-construction`
  .split('\n')
  .map((line) => line.split(' ') as [name: string, file: string])

const addresses = new Map(
  stickers.map(([name, file]) => [`[${name}]`, picture(`/static/own/emoji/${file}.png`)]),
)

export const emojiList = [...addresses].map(([emojiName, url]) => ({ emojiName, url }))

export const stickerPicture = (code: string) => addresses.get(code)

export type MessageNode = { name: 'span'; text: string } | { name: 'img'; src: string; code: string }

/** Cuts a text into words and stickers. A bracket that begins no known code stays a bracket. */
export function parseTextMessage(text: string): MessageNode[] {
  const nodes: MessageNode[] = []
  for (let rest = text; rest;) {
    const start = rest.indexOf('[')
    const end = rest.indexOf(']')
    // Words before a bracket are cut off first, so that below `rest` begins with `[` and `end`
    // can't lie before it.
    if (start > 0) {
      nodes.push({ name: 'span', text: rest.slice(0, start) })
      rest = rest.slice(start)
      continue
    }
    // Without a pair of brackets no code can follow, and the remainder is plain words.
    if (start < 0 || end < 0) return [...nodes, { name: 'span', text: rest }]
    const code = rest.slice(0, end + 1)
    const src = addresses.get(code)
    nodes.push(src ? { name: 'img', src, code } : { name: 'span', text: '[' })
    // An unknown code gives up only its first bracket, since a real one may begin inside it:
    // `[[赞]` gives the text `[`, then the sticker `[赞]`. Each pass shortens `rest`, so the loop
    // ends.
    rest = rest.slice(src ? end + 1 : 1)
  }
  return nodes
}

/*
 * Draws wide banners as SVG strings. The exported constants are functions: a call to banner or
 * machineBanner only stores the settings, and the scene, words and optional button are put
 * together when the drawing is called. That delay lets banner use button, which is declared
 * further down. The town and the crane are the exception, built once at load and shared as
 * finished fragments. Later pieces cover earlier ones, so the order is ground, circles, town,
 * scene, words, button.
 */
import { emojiGlyph } from './icons'
import { machines } from './machines'
import { cloud, coin, skyline, towerCrane } from './scenery'
import { at, box, circle, colours, fill, gradient, path, stroke, svg, text, type Drawing } from './svg'

interface Banner {
  /**
   * Left and right colour of the gradient. The order matters, because the second one also colours
   * the words and the arrow on the button.
   */
  ground: [string, string]
  title: string
  line: string
  /** What the tap does, on the button. */
  call?: string
  /**
   * Returns a fragment in the banner's own coordinates. It is clipped to the rounded frame and
   * lies over the town but under the words.
   */
  scene: () => string
}

const width = 702
const height = 200

const town = skyline(
  [
    [54, 70],
    [40, 110],
    [60, 86],
    [46, 130],
    [58, 60],
    [44, 96],
  ],
  fill(colours.white, 0.16),
  fill(colours.white, 0.14),
)

/** A banner of the home page: words and a button at the left, a scene at the right. */
const banner =
  ({ ground, title, line, call, scene }: Banner): Drawing =>
  () =>
    svg(
      width,
      height,
      `<defs>${gradient('ground', ground, 'right')}<clipPath id="frame"><rect width="${width}" height="${height}" rx="16"/></clipPath></defs>` +
        `<g clip-path="url(#frame)">${box(0, 0, width, height, 'fill="url(#ground)"')}` +
        circle(600, 40, 150, fill(colours.white, 0.1)) +
        circle(690, 190, 110, fill(colours.white, 0.08)) +
        at(370, 200, town) +
        scene() +
        '</g>' +
        at(
          0,
          call ? 0 : 22,
          text(title, 36, 74, 42, fill(colours.white), 800) +
            text(line, 36, 112, 23, fill(colours.white, 0.92)),
        ) +
        (call ? button(call, ground[1]) : ''),
    )

/**
 * Allows 22 units for each character, the size of the lettering, so the width follows the text
 * without measuring it. Four characters give a box of 4 * 22 + 56 = 144, from x 36 to 180, with
 * the arrow starting at 154. The radius 21 is half the height, which rounds the ends fully.
 */
const button = (call: string, colour: string) =>
  box(36, 134, call.length * 22 + 56, 42, fill(colours.white), 21) +
  text(call, 54, 163, 22, fill(colour), 600) +
  path(`M${call.length * 22 + 66} 148l7 7l-7 7`, stroke(colour, 3))

const crane = at(640, 204, towerCrane(138, 110, 'rgba(255,255,255,.55)', 30, 2.5))

export const boostBanner = banner({
  ground: ['#7a6bff', '#5243e0'],
  title: '找活招人神器',
  line: '置顶 · 刷新 · 加急，曝光翻倍',
  call: '立即使用',
  scene: () => emojiGlyph('rocket', 500, 24, 150) + at(410, 30, cloud(fill(colours.white, 0.25)), 0.7),
})

export const jobsBanner = banner({
  ground: ['#ff9d3c', '#f0660a'],
  title: '海量好活等你来',
  line: '工资透明，附近工地直招',
  call: '马上找活',
  scene: () => crane + emojiGlyph('construction-worker', 440, 34, 178),
})

export const hiringBanner = banner({
  ground: ['#4d9bff', '#2565ea'],
  title: '急招工？免费发布',
  line: '牛人主动联系，当天到岗',
  call: '发布招聘',
  // The middle figure comes last so that it stands in front of the other two, which it overlaps.
  // The feet reach y 210 and 212, beyond the height of 200, and the frame cuts them off.
  scene: () =>
    emojiGlyph('woman-construction-worker', 556, 64, 146) +
    emojiGlyph('man-factory-worker', 392, 64, 146) +
    emojiGlyph('construction-worker', 462, 34, 178),
})

export const inviteBanner = banner({
  ground: ['#ff7a4d', '#ee3a2c'],
  title: '邀请工友赚奖励',
  line: '好友注册，积分现金一起拿',
  call: '立即邀请',
  scene: () =>
    emojiGlyph('wrapped-gift', 476, 30, 140) +
    coin(452, 150, 24) +
    coin(640, 74, 30) +
    coin(634, 156, 20) +
    coin(440, 52, 15),
})

/** The head of the card with one's own invitation code, for a title below. */
export const inviteHead: Drawing = () =>
  svg(
    704,
    176,
    `<defs>${gradient('ground', ['#ffb04d', '#f97316'], 'diagonal')}</defs>` +
      box(0, 0, 704, 176, 'fill="url(#ground)"') +
      circle(352, 190, 190, fill(colours.white, 0.12)) +
      at(0, 176, town) +
      at(424, 176, town) +
      emojiGlyph('wrapped-gift', 288, 22, 128) +
      coin(244, 128, 22) +
      coin(208, 64, 13) +
      coin(462, 62, 24) +
      coin(502, 132, 15),
  )

const amber: [string, string] = ['#ffb52e', '#f08a00']
const blue: [string, string] = ['#4d9bff', '#2565ea']
const teal: [string, string] = ['#35c9b4', '#0d998b']
const red: [string, string] = ['#ff8552', '#e9452f']

/**
 * Passes no call, so banner leaves out the button and moves the words down by 22: the title goes
 * from y 74 to 96, the line from 112 to 134.
 */
const machineBanner = (
  ground: [string, string],
  title: string,
  line: string,
  machine: keyof typeof machines,
): Drawing => banner({ ground, title, line, scene: () => at(430, 188, machines[machine](), 0.6) })

/** The banners of the equipment page, in their order. */
export const machineBanners = [
  machineBanner(blue, '挖掘机 租售', '一手车源，手续齐全', 'excavator'),
  machineBanner(teal, '装载机 现车', '随时看车，当天提走', 'loader'),
  machineBanner(red, '吊车 按天租', '带司机，随叫随到', 'truckCrane'),
  machineBanner(amber, '混凝土泵车', '37米到62米，全城调度', 'pump'),
  machineBanner(blue, '压路机 出租', '单钢轮双钢轮都有', 'roller'),
  machineBanner(teal, '叉车 月租', '工地仓库都能用', 'forklift'),
  machineBanner(amber, '自卸车 找活', '土方运输，长期有单', 'dumper'),
  machineBanner(red, '旋挖钻 求租', '桩基工程，设备急需', 'drillRig'),
]

export const rentalBanner = machineBanner(teal, '设备出租 免费发', '让闲置设备天天有活干', 'excavator')

/*
 * Draws the large sheets: invitation and share posters, chat cards and specimen documents, each a
 * complete SVG text. Fixed parts such as the town and the small building site are built once when
 * the module loads and placed into several drawings or one; the rest is put together when a
 * drawing is called. Shapes are painted in the order they are joined, so grounds come first and
 * words late. Gradients are found by id, so a drawing that fills with `url(#sky)` has to carry
 * that definition itself.
 */
import { lettering } from './brand'
import { emojiGlyph } from './icons'
import { coin, skyline, towerCrane } from './scenery'
import { at, box, circle, colours, fill, gradient, path, stroke, svg, text, type Drawing } from './svg'

const { white, ink, grey, orange } = colours
/**
 * With this attribute the x of a text is its centre, so 375 centres words on a sheet 750 wide.
 */
const middle = 'text-anchor="middle"'

/**
 * Translucent white, so the same town suits any coloured sky. It is placed by its foot: on the
 * share paper at y = 1377, the bottom edge. On the invitation poster the foot at 760 disappears
 * under the white curve painted later.
 */
const town = skyline(
  [
    [70, 120],
    [56, 210],
    [84, 150],
    [60, 260],
    [90, 180],
    [64, 110],
    [80, 220],
    [60, 150],
    [90, 190],
  ],
  fill(white, 0.16),
  fill(white, 0.14),
)

const sunrise = `<defs>${gradient('sky', ['#ffa94d', '#ee5a12'])}</defs>`

/** The code every printed invitation carries, a row of squares a number; the app's scanner reads it. */
const codeRows = [
  0x1fd487f, 0x1058d41, 0x175bb5d, 0x174fa5d, 0x175255d, 0x104a541, 0x1fd557f, 0xe900, 0x13f5297, 0x33fab0,
  0x1d502f9, 0x21a63d, 0x643349, 0x1d8ce30, 0x1e63a37, 0x171a05c, 0x1274bf7, 0x1351e, 0x1fd2d59, 0x105df1a,
  0x17597fb, 0x17580e3, 0x17456b3, 0x10442ff, 0x1fddd49,
]

/**
 * Each number is one row, its highest of 25 bits being the leftmost square. The first row,
 * 0x1fd487f, begins and ends with seven dark squares. Leading zeros count as empty squares: 0xe900
 * has its top bit at 15, so its first dark square is at 24 - 15 = 9.
 */
const code = (x: number, y: number, size: number) => {
  // The number of rows also serves as the number of bits read from each, so the code has to stay
  // square.
  const side = codeRows.length
  const squares = codeRows.flatMap((row, down) =>
    Array.from({ length: side }, (_, across) =>
      row & (1 << (side - 1 - across)) ? `M${across} ${down}h1v1h-1z` : '',
    ),
  )
  // Squares are one unit wide and scaled together: a size of 250 makes each 250 / 25 = 10. The
  // crisp edges keep hairlines from showing between neighbouring squares.
  return at(x, y, path(squares.join(''), `${fill(ink)} shape-rendering="crispEdges"`), size / side)
}

/**
 * The code fills 20 to 270, which leaves a white margin of 20, two squares wide, on every side.
 */
export const inviteCode: Drawing = () => svg(290, 290, box(0, 0, 290, 290, fill(white)) + code(20, 20, 250))

/** Where the share poster's foot with the code is torn off. */
const tear = 1030

const pale = '#fbd9bb'
/**
 * Painted in a solid pale colour, unlike the white town, because it lies on the light paper at the
 * head of the ticket, where white would not show.
 */
const site =
  skyline(
    [
      [30, 44],
      [24, 66],
      [36, 36],
    ],
    fill(pale),
  ) +
  at(132, 0, towerCrane(120, 96, pale, 36, 3)) +
  at(
    150,
    0,
    skyline(
      [
        [28, 52],
        [40, 34],
      ],
      fill(pale),
    ),
  )

/** The paper that the share posters are written on: a ticket over the town. */
export const sharePaper: Drawing = () =>
  svg(
    840,
    1377,
    `<defs>${gradient('sky', ['#ffa94d', '#ee5a12'])}${gradient('paper', ['#ffeedd', '#fff'])}</defs>` +
      box(0, 0, 840, 1377, 'fill="url(#sky)"') +
      circle(720, 90, 230, fill(white, 0.14)) +
      circle(720, 90, 150, fill(white, 0.14)) +
      at(60, 1377, town) +
      path(
        `M72 108H768a36 36 0 0 1 36 36V${tear - 22}a22 22 0 0 0 0 44V1233a36 36 0 0 1-36 36H72a36 36 0 0 1-36-36V${tear + 22}a22 22 0 0 0 0-44V144a36 36 0 0 1 36-36z`,
        fill(white),
      ) +
      path('M72 108H768a36 36 0 0 1 36 36V330H36V144a36 36 0 0 1 36-36z', 'fill="url(#paper)"') +
      at(606, 246, site, 0.72) +
      path(`M84 ${tear}H756`, `${stroke('#f0dfd0', 3)} stroke-dasharray="12 12"`),
  )

/** The picture of a card shared into a chat. */
const card =
  (from: string, to: string, title: string, line: string, scene: () => string): Drawing =>
  () =>
    svg(
      500,
      400,
      `<defs>${gradient('sky', [from, to], 'diagonal')}</defs>` +
        box(0, 0, 500, 400, 'fill="url(#sky)"') +
        at(-10, 400, town) +
        circle(420, 60, 130, fill(white, 0.12)) +
        text(title, 250, 82, 46, `${fill(white)} ${middle}`, 800) +
        text(line, 250, 124, 25, `${fill(white, 0.92)} ${middle}`) +
        scene(),
    )

/**
 * The middle figure is drawn last and larger, so it stands in front of the other two. Starting at
 * y = 164 with a size of 244 it ends at 408, and the card's edge at 400 cuts the last 8 off.
 */
export const appCard = card(
  '#ffa94d',
  '#ee5a12',
  '找工作 上Zentrovi',
  '海量工地直招，工价写清楚',
  () =>
    emojiGlyph('man-factory-worker', 50, 206, 200) +
    emojiGlyph('woman-construction-worker', 250, 206, 200) +
    emojiGlyph('construction-worker', 130, 164, 244),
)

/**
 * One glyph of 200 starting at x = 150 has its centre at 250, the middle of the card.
 */
export const lawCard = card('#4d8dff', '#1d4fc9', '免费法律援助', '专业律师团队，帮你讨薪维权', () =>
  emojiGlyph('balance-scale', 150, 160, 200),
)

/** The poster that an inviter saves and hands on. */
export const invitePoster: Drawing = () =>
  svg(
    750,
    1334,
    sunrise +
      box(0, 0, 750, 1334, 'fill="url(#sky)"') +
      circle(660, 120, 260, fill(white, 0.12)) +
      at(30, 760, town, 1.1) +
      at(225, 70, lettering(white)()) +
      text('建筑人的招工找活平台', 375, 240, 58, `${fill(white)} ${middle}`, 800) +
      text('找活更方便 · 招人更省心 · 入圈有商机', 375, 300, 29, `${fill(white, 0.94)} ${middle}`) +
      emojiGlyph('man-factory-worker', 70, 430, 290) +
      emojiGlyph('woman-construction-worker', 390, 430, 290) +
      emojiGlyph('construction-worker', 205, 370, 340) +
      path('M0 706Q375 640 750 706V1334H0z', fill(white)) +
      box(235, 770, 280, 280, fill('#fff4e8'), 28) +
      code(260, 795, 230) +
      text('扫码加入Zentrovi', 375, 1110, 38, `${fill(ink)} ${middle}`, 700) +
      text('新人注册即领20积分', 375, 1160, 28, `${fill(orange)} ${middle}`, 600) +
      text('免费发布招聘、求职、设备与维修信息', 375, 1240, 25, `${fill(grey)} ${middle}`),
  )

/** The invitation page's poster: words above, room for the code in the middle and the button below. */
export const inviteSheet: Drawing = () =>
  svg(
    750,
    1080,
    sunrise +
      box(0, 0, 750, 1080, 'fill="url(#sky)"') +
      circle(640, 90, 240, fill(white, 0.12)) +
      at(30, 1080, town, 1.1) +
      text('邀请工友 一起赚钱', 375, 250, 66, `${fill(white)} ${middle}`, 800) +
      text('好友每完成一单，你都有奖励', 375, 310, 30, `${fill(white, 0.94)} ${middle}`) +
      coin(90, 390, 42) +
      coin(672, 470, 54) +
      coin(80, 760, 30) +
      coin(676, 820, 36) +
      emojiGlyph('wrapped-gift', 560, 320, 110) +
      emojiGlyph('party-popper', 60, 500, 100),
  )

/** A document of the company, shown as a specimen. */
const licence =
  (title: string, rows: [string, string][]): Drawing =>
  () =>
    svg(
      1000,
      700,
      `<defs>${gradient('paper', ['#fffdf6', '#fbf3df'])}</defs>` +
        box(0, 0, 1000, 700, 'fill="url(#paper)"') +
        box(26, 26, 948, 648, stroke('#c9a45c', 8), 10) +
        box(42, 42, 916, 616, stroke('#c9a45c', 2), 6) +
        text(title, 500, 150, 68, `fill="#3b2c12" ${middle} letter-spacing="14"`, 800) +
        rows
          .map(
            ([name, value], i) =>
              text(name, 130, 240 + i * 62, 27, fill('#8a6f3b'), 600) +
              text(value, 320, 240 + i * 62, 27, fill('#3b2c12')),
          )
          .join('') +
        `<g opacity=".8">${circle(800, 540, 82, stroke('#d8342b', 6))}${text('★', 800, 562, 60, `fill="#d8342b" ${middle}`)}</g>` +
        `<g transform="rotate(-24 500 380)">${text('样本 · 仅供Zentrovi展示', 500, 400, 62, `fill="#c9a45c" fill-opacity=".2" ${middle}`, 800)}</g>`,
    )

/**
 * Values start at x = 320 and are not wrapped. The longest here has 22 full-width characters of
 * 27, about 594, and so ends near 914, inside the inner frame at 958. One more still fits; a
 * longer value would cross the frame.
 */
export const businessLicence = licence('营业执照', [
  ['名称', 'Zentrovi建筑信息服务有限公司'],
  ['类型', '有限责任公司'],
  ['经营范围', '建筑信息咨询、人力资源服务、设备租赁信息服务'],
  ['营业期限', '长期'],
  ['登记状态', '存续'],
])

/**
 * Rows stand 62 apart from y = 240, so the fifth is at 488. A seventh would be at 612, the last
 * above the inner frame's lower edge at 658.
 */
export const staffingLicence = licence('人力资源服务许可证', [
  ['单位名称', 'Zentrovi建筑信息服务有限公司'],
  ['机构性质', '经营性人力资源服务机构'],
  ['服务范围', '职业介绍、职业指导、招聘信息发布'],
  ['服务地区', '全国'],
  ['许可状态', '有效'],
])

/**
 * Served for every numbered address under certificates, whatever the number, so all of them show
 * this same sheet.
 */
export const skillCertificate = licence('职业技能等级证书', [
  ['职业名称', '工程机械维修工'],
  ['技能等级', '高级工（三级）'],
  ['评价机构', '职业技能等级认定机构'],
  ['证书状态', '有效'],
])

/*
 * Composes numbered pictures of building sites and of single machines. A scene is a function that
 * joins parts into SVG text, roughly from far to near, because later parts cover earlier ones.
 * `photograph` gives it a light and a random sequence seeded by the number, defines the `sky`
 * gradient that backdrops and rooms refer to, and lays the tint and the dark edge on top. `site`
 * and `machine` only choose what to draw and under which number, so the same number gives the same
 * picture.
 */
import { machines } from './machines'
import { girder, towerCrane } from './scenery'
import {
  backdrop,
  between,
  bricks,
  cone,
  fence,
  frame,
  grid,
  ground,
  height,
  lights,
  repeat,
  room,
  scaffold,
  width,
  worker,
  type Light,
  type Random,
} from './siteParts'
import { at, box, circle, fill, gradient, path, randomFrom, stroke, svg } from './svg'

type Scene = (random: Random, light: Light) => string

/**
 * The scaffold is 192 wide at 86 and the frame 4 × 46 = 184 at 90, so it stands out by 4 on either
 * side. The second frame draws a number for its 6 to 8 storeys before the workers draw theirs.
 */
const towers: Scene = (random, light) =>
  backdrop(random, light, 430) +
  ground(random, 430, '#b99c7b') +
  at(90, 452, frame(4, 8)) +
  at(86, 452, scaffold(192, 180, 0.62)) +
  at(420, 456, frame(5, 6 + Math.floor(random() * 3), 48, 42, '#c9b8a2')) +
  at(340, 456, towerCrane(335, 260, '#f2a81d', 70, 4)) +
  at(720, 450, towerCrane(250, 90, '#e8413c', 40, 3)) +
  fence(500) +
  at(between(random, 140, 300), 580, worker(random, 'reaching'), 1.1) +
  at(between(random, 480, 640), 574, worker(random), 1.05)

const pit: Scene = (random, light) =>
  backdrop(random, light, 300) +
  fence(318) +
  box(0, 316, width, 300, fill('#c79f70')) +
  path('M0 350L800 330V400L0 430z', fill('#b1875a')) +
  path('M0 430L800 400V600H0z', fill('#a57b4f')) +
  path('M0 470q200-30 400 0t400-20V600H0z', fill('#94693f')) +
  at(500, 452, machines.dumper(), 0.85) +
  at(70, 540, machines.excavator(), 1.35) +
  path('M430 560q60-60 130-10q50-30 100 20q40 0 60 34H400z', fill('#7f5732')) +
  at(700, 560, worker(random, 'reaching'))

/**
 * The soil from 292 down hides the feet of the frame and crane at 300. The grids share horizon and
 * vanishing point so that their lines run alike; the black one, moved by 3 and 5, is the shadow of
 * the bars painted after it.
 */
const rebar: Scene = (random, light) =>
  backdrop(random, light, 290) +
  at(520, 300, frame(4, 4, 50, 40)) +
  at(110, 300, towerCrane(215, 230, '#f2a81d', 50, 3.5)) +
  box(0, 292, width, 320, fill('#c79a62')) +
  grid(292, 400, stroke('#a8794a', 2), 7) +
  `<g transform="translate(3 5)" opacity=".35">${grid(292, 400, stroke('#000', 4))}</g>` +
  grid(292, 400, stroke('#8c4a2f', 4.5)) +
  repeat(9, (i) =>
    path(`M${40 + i * 90} 300v-44M${50 + i * 90} 300v-38M${60 + i * 90} 300v-44`, stroke('#8c4a2f', 3)),
  ) +
  at(220, 450, worker(random, 'working'), 1.3) +
  at(430, 390, worker(random), 0.85) +
  at(610, 520, worker(random, 'working'), 1.6)

const pour: Scene = (random, light) =>
  backdrop(random, light, 330) +
  ground(random, 330, '#b7a083') +
  at(40, 400, machines.pump(), 1.15) +
  path('M330 430H800V600H250z', fill('#9aa1a8')) +
  path('M420 430H800V520q-100 24-200 4t-190 10q-50-40 10-104z', fill('#c3c8cc')) +
  repeat(7, (i) => path(`M${350 + i * 70} 430v-40`, stroke('#c79a62', 7))) +
  path('M330 404H800', stroke('#c79a62', 6)) +
  at(470, 520, worker(random, 'working'), 1.35) +
  at(640, 492, worker(random, 'working'), 1.2) +
  at(740, 560, worker(random), 1.5)

/**
 * The workers stand on scaffold decks: 400 / 58 rounds to 7 rows of 57.1, which from a foot at 522
 * puts decks near 465, 408 and 351, against feet at 465, 407 and 350. A new height or step for the
 * scaffold means moving them too.
 */
const facade: Scene = (random, light) =>
  backdrop(random, light, 490) +
  ground(random, 490, '#b3a898') +
  at(120, 520, frame(11, 10, 54, 46, '#d8cdbb')) +
  at(116, 522, scaffold(602, 400, 0.28, 58)) +
  at(230, 407, worker(random, 'reaching'), 0.85) +
  at(470, 350, worker(random, 'working'), 0.85) +
  at(600, 465, worker(random), 0.85) +
  bricks(40, 580, 6, 4) +
  cone(640, 580, 1.3) +
  cone(720, 570, 1.2)

const road: Scene = (random, light) =>
  backdrop(random, light, 300) +
  box(0, 300, width, 300, fill('#9bb37a')) +
  path('M330 300H470L900 600H-100z', fill('#5a6068')) +
  path('M400 300H470L900 600H420z', fill('#3b4047')) +
  path('M398 330v20M396 370v30M394 420v44M390 490v70', stroke('#f4f6f8', 6)) +
  at(430, 470, machines.roller(), 1.15) +
  at(190, 390, machines.dumper(), 0.5) +
  [0, 1, 2, 3].map((i) => cone(300 - i * 62, 350 + i * 66, 0.6 + i * 0.3)).join('') +
  at(110, 520, worker(random, 'reaching'), 1.4)

/**
 * The deck's top edge at 196 is also where the workers' feet are. The ripples draw two numbers
 * each, 28 in all, before the workers pick their helmets.
 */
const bridge: Scene = (random, light) =>
  backdrop(random, light, 380) +
  path('M0 380q120-60 240-20t260-30t300 40V420H0z', fill('#86a878')) +
  box(0, 400, width, 200, fill('#79b3cf')) +
  repeat(14, (i) =>
    path(
      `M${between(random, 0, 700).toFixed(0)} ${430 + i * 12}h${between(random, 30, 110).toFixed(0)}`,
      `${stroke('#fff', 3)} opacity=".35"`,
    ),
  ) +
  [60, 260, 460, 660]
    .map(
      (x) =>
        box(x, 250, 44, 240, fill('#c2c8ce')) +
        box(x - 18, 238, 80, 22, fill('#d7dce1')) +
        box(x + 30, 250, 14, 240, fill('#000', 0.1)) +
        box(x - 14, 480, 72, 26, fill('#a3aab2')),
    )
    .join('') +
  path('M0 196H520V240H0z', fill('#dfe3e7')) +
  path('M0 226H520V240H0z', fill('#b8bfc6')) +
  at(300, 120, girder(440, 36, '#e8413c', 6)) +
  path('M330 156V196M490 156V196M700 156V238M600 156v46', stroke('#e8413c', 8)) +
  box(546, 202, 110, 34, fill('#dfe3e7')) +
  at(120, 196, worker(random), 0.6) +
  at(220, 196, worker(random, 'reaching'), 0.6)

const painting: Scene = (random, light) =>
  room(light, '#d9d3c8', '#b9ab98') +
  path('M470 110H640V440H470z', fill('#f7f4ee')) +
  path('M470 110q10 60-6 110t6 120t-4 100H500V110z', fill('#f7f4ee')) +
  path(
    'M560 560L600 220M680 560L630 220M572 470h96M580 400h80M588 330h62M595 262h40',
    stroke('#d79b4b', 11),
  ) +
  at(616, 400, worker(random, 'reaching'), 1.7) +
  path('M548 212l-40-60', stroke('#7c8794', 6)) +
  box(478, 132, 60, 22, fill('#ffffff'), 9) +
  path('M200 520h90l-10 62h-70z', fill('#2f78ff')) +
  '<ellipse cx="245" cy="520" rx="45" ry="11" fill="#f7f4ee"/>' +
  path('M200 524q45-70 90 0', stroke('#6c7582', 4))

/**
 * The clip path `laid` repeats the outline of the pale floor above it, which keeps the tile lines
 * on the finished part; change both together.
 */
const tiling: Scene = (random, light) =>
  room(light, '#cfd3d6', '#8f959b') +
  path('M0 600L170 440H470L440 600z', fill('#eef0f1')) +
  `<clipPath id="laid"><path d="M0 600L170 440H470L440 600z"/></clipPath><g clip-path="url(#laid)">${grid(380, 400, stroke('#b4bac0', 3), 15)}</g>` +
  at(540, 540, worker(random, 'working'), 2) +
  box(390, 424, 66, 10, fill('#ffffff'), 2) +
  repeat(5, (i) => box(650, 560 - i * 13, 110, 10, fill(i % 2 ? '#dfe3e6' : '#f7f8f9'), 2)) +
  path('M80 500h70l-8 56h-54z', fill('#ff8a1f')) +
  path('M470 140v240M520 140v190M470 250h120', stroke('#e8413c', 5)) +
  box(582, 240, 26, 26, fill('#f4f6f8'), 3)

/**
 * Frame 0 is the nearest and thickest, at 15 against 7.5 for frame 3. Reversing the list paints
 * the farthest first, so nearer frames cover it.
 */
const steelwork: Scene = (random, light) =>
  backdrop(random, light, 400) +
  ground(random, 400, '#bda688') +
  [0, 1, 2, 3]
    .map((i) =>
      path(
        `M${60 + i * 46} ${440 - i * 10}V${220 - i * 4}L${250 + i * 40} ${150 - i * 4}L${450 + i * 34} ${220 - i * 4}V${440 - i * 10}`,
        stroke(i ? '#c7543a' : '#d9603f', 15 - i * 2.5),
      ),
    )
    .reverse()
    .join('') +
  path('M60 300L198 292M60 220L198 208M250 150L370 138M450 220L552 208', stroke('#a8432d', 7)) +
  at(470, 520, machines.truckCrane(), 1.05) +
  at(200, 540, worker(random, 'reaching'), 1.3) +
  at(300, 560, worker(random), 1.35) +
  at(40, 560, girder(130, 20, '#c7543a', 6))

/**
 * Lamps come in pairs mirrored about x = 400: 104 + i × 74 on the left, 696 - i × 74 on the right.
 * They shrink and sink with i to suggest depth.
 */
const tunnel: Scene = (random) =>
  box(0, 0, width, height, fill('#6f6558')) +
  path('M40 600V330a360 300 0 0 1 720 0V600z', fill('#aeb3b7')) +
  path('M110 560V330a290 240 0 0 1 580 0V560z', fill('#8d9398')) +
  path('M190 520V336a210 172 0 0 1 420 0V520z', fill('#6b7177')) +
  path('M270 490V340a130 106 0 0 1 260 0V490z', fill('#474c52')) +
  path('M330 470V350a70 58 0 0 1 140 0V470z', fill('#ffe6b0')) +
  path('M0 600L330 470H470L800 600z', fill('#7d6f5e')) +
  [0, 1, 2, 3]
    .map(
      (i) =>
        circle(104 + i * 74, 300 + i * 16, 13 - i * 2.4, fill('#fff3c4')) +
        circle(104 + i * 74, 300 + i * 16, 34 - i * 6, fill('#ffe6a0', 0.25)) +
        circle(696 - i * 74, 300 + i * 16, 13 - i * 2.4, fill('#fff3c4')) +
        circle(696 - i * 74, 300 + i * 16, 34 - i * 6, fill('#ffe6a0', 0.25)),
    )
    .join('') +
  at(300, 540, machines.loader(), 1) +
  at(200, 560, worker(random), 1.4)

/**
 * The two brick walls join: 14 rows of 15 rise from 520 to 310, where the narrower one starts and
 * adds 3 rows up to 265, just under the line at 262. Changing the first row count means moving the
 * rest.
 */
const masonry: Scene = (random, light) =>
  backdrop(random, light, 360) +
  ground(random, 360, '#bfa587') +
  at(560, 372, frame(4, 5, 48, 40, '#d0b9a0')) +
  bricks(60, 520, 12, 14) +
  bricks(60, 310, 7, 3) +
  path('M60 262H280', stroke('#f4f6f8', 2)) +
  at(500, 560, worker(random, 'working'), 2.1) +
  bricks(640, 585, 4, 5, '#b9582f') +
  path('M560 590q30-40 70 0z', fill('#9aa1a8'))

/**
 * The order decides which number shows which scene, so an entry put in the middle renumbers those
 * after it.
 */
const scenes: Scene[] = [
  towers,
  rebar,
  pit,
  painting,
  facade,
  road,
  steelwork,
  pour,
  masonry,
  bridge,
  tiling,
  tunnel,
]

/** A scene as if photographed, in the light of its number. */
function photograph(number: number, scene: Scene) {
  // Twelve scenes are a multiple of three lights, so the plain number would give a scene the same
  // light on every turn. `site` adds the turn: 1 stays 1 and takes light 1, while 13 becomes 14
  // and takes light 2, both showing `towers`.
  const light = lights[number % lights.length]!
  return svg(
    width,
    height,
    `<defs>${gradient('sky', light.sky)}<radialGradient id="edge" r=".75"><stop offset=".6" stop-opacity="0"/><stop offset="1" stop-opacity=".25"/></radialGradient></defs>` +
      scene(randomFrom(number), light) +
      box(0, 0, width, height, fill(...light.veil)) +
      box(0, 0, width, height, 'fill="url(#edge)"'),
  )
}

/** Numbered from 1; every turn through the scenes shifts the light. */
export const site = (number: number) =>
  photograph(number + Math.floor((number - 1) / scenes.length), scenes[(number - 1) % scenes.length]!)

/** A machine on its yard, numbered from 1 in the order of `machines`. */
export function machine(number: number) {
  // `Object.values` keeps the order in which named keys were written, so reordering `machines`
  // changes which number shows which. Numbers past the last start over; 0 would give index -1 and
  // no drawing.
  const kinds = Object.values(machines)
  const draw = kinds[(number - 1) % kinds.length]!
  // The ground starts at 410 and is painted after the fence, so it covers the fence's foot at 412.
  return photograph(
    number,
    (random, light) =>
      backdrop(random, light, 400) +
      fence(412) +
      ground(random, 410, '#c3b299') +
      `<ellipse cx="400" cy="514" rx="330" ry="22" fill="#000" fill-opacity=".2"/>` +
      at(130, 512, draw(), 1.6),
  )
}

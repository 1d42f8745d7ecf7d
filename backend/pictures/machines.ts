/*
 * Builds side views of building machines as strings of SVG shapes, without an outer svg element,
 * so a caller can set them into a larger scene. Small helpers for wheels, tracks, cabs, arms and
 * rams are joined by one function a machine, which takes the main paint as its argument. The order
 * of joining is the order of painting: later shapes cover earlier ones. Heights are negative,
 * because y grows downward in SVG.
 */
import { girder } from './scenery'
import { at, box, circle, fill, path, stroke } from './svg'

// Every machine is about 320 wide, looks to the right and stands on the line y = 0.

const steel = '#3a4049'
const glass = '#bfe3f5'
const grey = '#8d96a3'

/**
 * The centre lies one radius above the ground, so a wheel of any size touches y = 0.
 */
const wheel = (x: number, radius: number) =>
  circle(x, -radius, radius, fill('#2b2f36')) +
  circle(x, -radius, radius * 0.56, fill('#d5dae1')) +
  circle(x, -radius, radius * 0.2, fill('#6c7582'))

const wheels = (radius: number, ...places: number[]) => places.map((x) => wheel(x, radius)).join('')

/**
 * Rollers stand 24 apart, starting at the centre of the rounded left end. A track 168 wide and 38
 * high gets floor(130 / 24) + 1 = 6 of them, the last at 139 from the left, still short of the
 * right end's centre at 149.
 */
const tracks = (x: number, width: number, height = 38) => {
  const rollers = Array.from({ length: Math.floor((width - height) / 24) + 1 }, (_, i) =>
    circle(x + height / 2 + i * 24, -height / 2, height * 0.24, fill('#6c7582')),
  )
  // A corner of half the height turns both ends into half circles.
  return box(x, -height, width, height, fill('#2b2f36'), height / 2) + rollers.join('')
}

/**
 * The pane leans forward by 4 on the right, so its lower edge is 4 longer than the upper one and
 * the left side closes upright. At a width of 54 the edges are 40 and 44. The second path is a
 * pale reflection laid over the glass.
 */
const cab = (x: number, y: number, width: number, height: number, paint: string) =>
  box(x, y, width, height, fill(paint), 6) +
  path(`M${x + 7} ${y + 8}h${width - 14}l4 ${height * 0.52}h${-(width - 10)}z`, fill(glass)) +
  path(`M${x + 12} ${y + 8}h${width * 0.22}l-8 ${height * 0.52}h${-width * 0.16}z`, fill('#fff', 0.55))

/** An arm from joint to joint, with a lighter edge. */
const arm = (line: string, width: number, paint: string) =>
  path(line, stroke(paint, width)) + path(line, `${stroke('#fff', width * 0.22)} opacity=".35"`)

/**
 * A thin light line over a thick grey one makes the rod look round.
 */
const ram = (line: string) => path(line, stroke(grey, 8)) + path(line, stroke('#dfe4ea', 3))

/**
 * The body takes its black from the group, so shapes passed in must carry no fill of their own; a
 * fill on them would win over the faint one here.
 */
const shade = (body: string) => `<g fill="#000" fill-opacity=".12">${body}</g>`

/**
 * The boom is painted before the body, which hides its foot at 112, -84. The second arm starts
 * where the boom ends, near 262, -160, so moving one joint means moving the other and the rams
 * beside it.
 */
const excavator = (paint: string) =>
  tracks(0, 168) +
  box(58, -50, 56, 14, fill(steel)) +
  arm('M112 -84L176 -186L262 -158', 20, paint) +
  ram('M132 -76L184 -158') +
  ram('M184 -204L262 -178') +
  arm('M262 -160L288 -80', 15, paint) +
  path('M270 -84l34-6l12 34q-2 26-32 28l-26-12l10-10z', fill(steel)) +
  path('M4 -96Q4 -106 16 -106H92V-50H12Q0 -50 0 -64z', fill(paint)) +
  shade('<path d="M0 -70H136V-50H12Q0 -50 0 -64z"/>') +
  path('M14 -92h30M14 -84h30M14 -76h30', stroke(steel, 3)) +
  cab(86, -150, 54, 100, paint)

/**
 * The wheels come last because they overlap the lower edge of the body; at radius 38 they reach up
 * to -76, while the body ends at -46.
 */
const loader = (paint: string) =>
  arm('M150 -88L232 -104L268 -44', 14, paint) +
  ram('M166 -70L230 -96') +
  path('M258 -66l56-14q-6 50 10 74q-40 8-66-8z', fill(steel)) +
  path('M2 -104q0-8 8-8H96l8 22H206l10 44H10q-8 0-8-8z', fill(paint)) +
  shade('<path d="M2 -64H212l4 18H10q-8 0-8-8z"/>') +
  path('M14 -96h36M14 -86h36M14 -76h36', stroke(steel, 4)) +
  cab(84, -168, 70, 80, paint) +
  wheels(38, 48, 190)

/**
 * Draws frame and driver's cab but no wheels, which callers add last so that they cover the frame.
 * The cab is placed from the right end: with a length of 290 it begins at 224 and its nose reaches
 * 300, 10 past the frame. Loads behind it have to end before length - 66.
 */
const truck = (paint: string, length = 300) =>
  box(0, -44, length, 14, fill(steel)) +
  path(`M${length - 66} -130h44q8 0 12 8l20 44v44h-76z`, fill(paint)) +
  path(`M${length - 56} -120h30q6 0 9 6l14 34h-53z`, fill(glass)) +
  path(`M${length - 48} -120h12l-10 40h-10z`, fill('#fff', 0.55)) +
  box(length - 4, -50, 14, 8, fill('#ffd65a'), 3) +
  shade(`<path d="M${length - 66} -56h76v22h-76z"/>`)

/**
 * The tub's lower edge ends at 216, which leaves 8 free before the cab at 224. The heap closes
 * along -112, the rim of the tub.
 */
const dumper = (paint: string) =>
  truck(paint, 290) +
  path('M-8 -112H206l10 62H10z', fill('#5c6675')) +
  path('M10 -112q40-34 84-20q50-26 100 20z', fill('#a9825a')) +
  path('M30 -106l8 50M70 -106l6 50M110 -106l4 50M150 -106l4 50M190 -106l4 50', stroke('#454d59', 5)) +
  wheels(25, 44, 100, 250)

/**
 * Drum and stripes share one group, so both tilt by the same 9 degrees. The negative angle turns
 * them anticlockwise and lifts the end next to the cab.
 */
const mixer = (paint: string) =>
  truck(paint, 300) +
  path('M6 -120l40-6l20 80l-54-2z', fill(steel)) +
  `<g transform="rotate(-9 120 -100)">${path('M12 -118q60-40 150-26q36 8 46 44q-10 34-46 42q-90 12-150-26z', fill('#f3f5f8'))}` +
  `${path('M60 -138q22 36 4 74M108 -148q26 46 4 94M158 -146q24 44 4 88', stroke(paint, 13))}</g>` +
  wheels(25, 40, 94, 256)

/**
 * The pale inner boom starts at 160, -166, exactly halfway along the wide one, and keeps nearly
 * the same slope, so the two read as one telescope. Rope and hook hang from its tip at x = 302 and
 * must move with it.
 */
const truckCrane = (paint: string) =>
  truck(paint, 310) +
  box(0, -62, 236, 22, fill(paint)) +
  shade(box(0, -50, 236, 10, '')) +
  arm('M58 -96L262 -236', 20, paint) +
  arm('M160 -166L302 -264', 11, '#f3f5f8') +
  ram('M120 -76L170 -160') +
  path('M302 -264V-180', stroke(steel, 2.5)) +
  path('M302 -180v8a8 8 0 1 1-8 8', stroke(steel, 5)) +
  cab(84, -122, 48, 62, paint) +
  box(24, -104, 60, 44, fill(steel), 5) +
  path('M4 -40V-4M222 -40V-4', stroke(grey, 8)) +
  wheels(23, 36, 88, 180, 262)

/**
 * The dark pipe runs a little outside the joints of both arms and is painted after them, so a
 * changed joint needs the matching point of the pipe changed too.
 */
const pump = (paint: string) =>
  truck(paint, 310) +
  box(0, -66, 232, 26, fill('#f3f5f8')) +
  arm('M46 -84L30 -206L190 -268', 15, paint) +
  arm('M190 -268L300 -220L316 -120', 11, paint) +
  path('M46 -92L36 -212L190 -278L308 -226L322 -70', stroke(steel, 4)) +
  path('M14 -66h60l-10-34h-40z', fill(steel)) +
  path('M-24 -78h38v30h-24z', fill(steel)) +
  path('M96 -66v-18h120v18', stroke(grey, 5)) +
  wheels(24, 40, 94, 170, 262)

/**
 * The front drum is drawn from plain circles to get its own colours. Its centre is at -48 with a
 * radius of 48, so it rests on the ground like the wheel behind.
 */
const roller = (paint: string) =>
  path('M28 -112h104l16 38h90v34H40z', fill(paint)) +
  shade('<path d="M34 -64h204v24H40z"/>') +
  path('M44 -100h40M44 -90h40M44 -80h40', stroke(steel, 4)) +
  path('M112 -112V-176M186 -78V-176', stroke(steel, 6)) +
  box(98, -184, 102, 12, fill(paint), 5) +
  path('M136 -112l10-26h16v34z', fill(steel)) +
  wheel(62, 42) +
  circle(242, -48, 48, fill('#737d8b')) +
  circle(242, -48, 38, fill('#98a2af')) +
  circle(242, -48, 9, fill(steel)) +
  path('M180 -62h64v14', stroke(paint, 12))

/**
 * Two calls for the wheels, because the front one is larger; both still touch the ground.
 */
const forklift = (paint: string) =>
  path('M204 -214V-10M218 -214V-10', stroke(steel, 7)) +
  path('M220 -24h86', stroke(steel, 8)) +
  box(230, -44, 74, 12, fill('#c79a62')) +
  box(236, -84, 30, 38, fill('#e0b57e'), 2) +
  box(270, -84, 30, 38, fill('#d3a56b'), 2) +
  path('M20 -96q0-14 14-14h52l10 28h92q10 0 10 12v42H20z', fill(paint)) +
  shade('<path d="M20 -48h178v20H20z"/>') +
  path('M62 -110L78 -194H172L190 -82', stroke(steel, 7)) +
  path('M86 -82h46v-14h-30l-8-36h-16z', fill(steel)) +
  path('M150 -82l10-30', stroke(steel, 5)) +
  wheels(27, 54) +
  wheels(30, 172)

const bulldozer = (paint: string) =>
  tracks(20, 200, 56) +
  path('M24 -118h84l14 30h98q14 0 14 14v22H24z', fill(paint)) +
  shade('<path d="M24 -70h210v18H24z"/>') +
  path('M150 -80h60M150 -72h60', stroke(steel, 4)) +
  box(196, -124, 9, 38, fill(steel)) +
  cab(56, -176, 72, 84, paint) +
  arm('M120 -34H262', 13, paint) +
  path('M262 -92q26 44 4 92l22 0q14-44-10-96z', fill(steel)) +
  path('M24 -60l-26 8v42', stroke(steel, 9))

/**
 * Turning the girder by -90 points its length upward: 270 laid off from y = -20 ends at -290, the
 * height of the bar across the top. Changing the length means moving that bar and the cable
 * hanging from it.
 */
const drillRig = (paint: string) =>
  tracks(0, 176) +
  box(60, -52, 60, 14, fill(steel)) +
  path('M4 -112H120V-52H10q-10 0-10-12z', fill(paint)) +
  shade('<path d="M0 -76H130v24H10q-10 0-10-12z"/>') +
  cab(106, -138, 50, 88, paint) +
  arm('M128 -70L206 -130', 13, paint) +
  ram('M96 -112L206 -220') +
  at(204, -20, `<g transform="rotate(-90)">${girder(270, 20, paint, 6)}</g>`) +
  path('M214 -290h34', stroke(paint, 9)) +
  path('M240 -290V-96', stroke(steel, 4)) +
  box(222, -130, 36, 28, fill(paint), 4) +
  path('M240 -102V0', stroke(steel, 9)) +
  path('M226 -74l28 12l-28 12l28 12l-28 12l28 12l-28 12', stroke(grey, 6))

/**
 * The worker is painted before the rails of the basket, so he appears to stand behind them.
 */
const boomLift = (paint: string) =>
  path('M20 -62h170l14 34H10z', fill(paint)) +
  shade('<path d="M14 -46h184l6 18H10z"/>') +
  box(58, -92, 72, 32, fill(steel), 5) +
  arm('M94 -90L44 -170L226 -246', 15, paint) +
  ram('M100 -96L96 -184') +
  arm('M226 -246L262 -236', 10, paint) +
  circle(284, -262, 10, fill('#f0bf97')) +
  path('M272 -264q0-14 12-14t12 14z', fill('#ffc21a')) +
  box(272, -252, 24, 34, fill('#ff7a1a'), 5) +
  path('M254 -206V-244H314V-206z', `${stroke(steel, 5)}`) +
  path('M254 -206h60', stroke(steel, 9)) +
  path('M274 -244v38M294 -244v38', stroke(steel, 3)) +
  wheels(27, 46, 166)

/**
 * The mast is a girder turned upright as on the drill rig, here rising 290 from the ground. The
 * short strokes at the end tie the cage, whose right side is at 196, to the mast.
 */
const hoist = (paint: string) =>
  at(206, 0, `<g transform="rotate(-90)">${girder(290, 26, paint, 6)}</g>`) +
  path('M176 0h86', stroke(steel, 10)) +
  box(84, -170, 112, 118, fill(paint), 6) +
  box(94, -158, 92, 94, fill('#eef2f6')) +
  path('M117 -158v94M140 -158v94M163 -158v94M94 -126h92M94 -95h92', stroke(grey, 3)) +
  box(78, -54, 124, 10, fill(steel)) +
  box(110, -186, 60, 16, fill(steel), 3) +
  path('M196 -150h12M196 -74h12', stroke(steel, 8))

/** The machines by kind, each with the paint it usually wears. */
export const machines = {
  // Entries are functions, so a machine's text is built only when one is called.
  excavator: () => excavator('#ffb81c'),
  loader: () => loader('#ffc933'),
  truckCrane: () => truckCrane('#f5a31a'),
  pump: () => pump('#e8413c'),
  roller: () => roller('#ffb81c'),
  forklift: () => forklift('#ff7a1a'),
  dumper: () => dumper('#e8413c'),
  mixer: () => mixer('#2f78ff'),
  bulldozer: () => bulldozer('#ffc21a'),
  drillRig: () => drillRig('#2aa7a0'),
  boomLift: () => boomLift('#ff8a1f'),
  hoist: () => hoist('#e8413c'),
}

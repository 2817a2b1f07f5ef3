import {
  at,
  BLUE,
  CARDBOARD,
  circle,
  type Drawing,
  darker,
  drawing,
  GREEN,
  INK,
  lighter,
  line,
  MIST,
  ORANGE,
  PAPER,
  path,
  RED,
  rect,
  STONE,
  shadow,
  tick,
  YELLOW,
} from './drawing';
import { shape } from './products';
import {
  arrow,
  backdrop,
  badge,
  barcode,
  beam,
  binWith,
  cross,
  hand,
  handheld,
  openBox,
  paperBag,
  pigeonHoles,
  qrCode,
  snowflake,
  star,
} from './props';

const scene = (...parts: string[]) => drawing(300, 240, backdrop(), shadow(150, 206, 96), ...parts);
const icon = (...parts: string[]) => drawing(48, 48, ...parts);
const badgeOf = (colour: string, sign: string) => drawing(48, 48, at(24, 24, badge(colour, sign), 1.15));
const bag = (...parts: string[]) => drawing(100, 100, shadow(50, 91, 30), ...parts);

const COMPOSTABLE = '#a9c27e';
const REUSABLE = '#e08a3c';
const GIFT = '#d65a7b';

const leafMark = at(
  0,
  6,
  path('M-11 8 C-12 -8 0 -13 12 -11 C13 3 4 12 -11 8', PAPER) + line('M-13 12 L4 -3', GREEN, 2),
);
const bow =
  path('M0 -30 C-12 -44 -24 -36 -16 -28 Z', '#f7d3dd') + path('M0 -30 C12 -44 24 -36 16 -28 Z', '#f7d3dd');
const giftBag = paperBag(GIFT, rect(-5, -30, 10, 64, '#f7d3dd') + bow);
const iceBag = paperBag(BLUE, at(0, 4, snowflake(15, PAPER)));
const reusableBag = paperBag(
  REUSABLE,
  at(0, 4, line('M-12 3 A12 12 0 0 1 9 -8 M9 -16 V-7 H0 M12 -3 A12 12 0 0 1 -9 8 M-9 16 V7 H0', PAPER, 4)),
);

const stopwatch =
  rect(-6, -48, 12, 12, INK, 2) +
  circle(0, 0, 37, INK) +
  circle(0, 0, 30, PAPER) +
  path('M0 0 V-26 A26 26 0 0 1 22 13 Z', lighter(ORANGE, 0.5)) +
  line('M0 0 V-20 M0 0 L13 8', ORANGE, 5);

const bill = (content = '') =>
  path('M-26 -40 H26 V38 l-6.5 -6 l-6.5 6 l-6.5 -6 l-6.5 6 l-6.5 -6 l-6.5 6 l-6.5 -6 l-6.5 6 Z', PAPER) +
  line('M-16 -28 H16 M-16 -18 H6 M-16 -8 H16', STONE, 4) +
  content;

const crate = (content: string) =>
  content +
  path('M-62 0 H62 L54 52 H-54 Z', CARDBOARD) +
  line('M-58 16 H58 M-56 34 H56', darker(CARDBOARD, 0.22), 4) +
  rect(-66, -6, 132, 11, darker(CARDBOARD, 0.2), 4);

const OLD = '#e7a13d';
const NEW = '#52a97c';

/** Icons and illustrations by their file's name, in small letters and digits only. */
const PICTURES: Record<string, Drawing> = {
  // Icons. The ones of the menus lie on light and on dark ground.
  menu: icon(line('M10 14 H38 M10 24 H38 M10 34 H30', ORANGE, 4)),
  logout: icon(line('M26 10 H12 V38 H26 M20 24 H40 M33 17 L40 24 L33 31', ORANGE, 4)),
  history: icon(line('M12 16 A15 15 0 1 1 9 26 M12 8 V17 H21 M24 16 V25 L31 29', ORANGE, 4)),
  itemtag: icon(
    path('M8 10 H24 L41 27 Q43 30 41 32 L32 41 Q30 43 27 41 L8 24 Z', ORANGE) + circle(16, 18, 3.4, PAPER),
  ),
  crossicon: icon(at(24, 24, cross(10, INK))),
  checkicon: badgeOf(GREEN, tick(-1, 1, 7)),
  perishableicon: badgeOf(BLUE, snowflake(10, PAPER)),
  smnudge: drawing(
    100,
    100,
    circle(50, 50, 46, lighter(RED, 0.75)),
    path('M50 22 C34 22 32 38 31 52 L24 66 H76 L69 52 C68 38 66 22 50 22', RED),
    path('M42 70 a8 8 0 0 0 16 0 Z', darker(RED)),
    circle(50, 20, 4.5, RED),
    line('M18 38 Q20 28 27 22 M82 38 Q80 28 73 22', RED, 4),
  ),
  itemplaceholder: drawing(
    100,
    100,
    path('M50 16 L82 32 V68 L50 84 L18 68 V32 Z', '#d5dae7'),
    path('M50 48 L82 32 V68 L50 84 Z', '#c3cadb'),
    path('M50 48 L18 32 L50 16 L82 32 Z', '#e3e7f0'),
    line('M34 24 L66 40 V50', PAPER, 5),
  ),

  // Putting orders into pigeon holes.
  step1image: scene(
    at(196, 118, pigeonHoles(at(0, 0, qrCode(20)))),
    at(76, 124, handheld()),
    at(100, 118, beam(72)),
  ),
  step2image: scene(
    at(188, 118, pigeonHoles(at(0, 1, paperBag(), 0.33))),
    at(66, 128, paperBag(), 0.95),
    at(102, 118, arrow(52)),
  ),
  step3image: scene(
    at(196, 118, pigeonHoles(at(0, 1, paperBag(), 0.33))),
    at(80, 122, handheld(at(0, -4, badge(GREEN, tick(-1, 1, 7)), 0.8)), 1.3),
  ),

  // Handing orders to delivery executives.
  qrcodestep1: scene(
    at(196, 118, handheld(at(0, -5, qrCode(23))), 1.6),
    at(78, 124, handheld(), 1.1),
    at(104, 118, beam(60)),
  ),
  step2: scene(
    at(198, 118, bill(at(0, 12, barcode(34, 18))), 1.5),
    at(78, 124, handheld(), 1.1),
    at(104, 122, beam(56)),
  ),
  step3: scene(
    at(150, 96, paperBag(), 1.15),
    at(196, 152, hand(), 1.1),
    at(104, 152, `<g transform="scale(-1 1)">${hand(BLUE)}</g>`, 1.1),
  ),
  handoversuccessful: drawing(
    360,
    200,
    circle(180, 100, 88, '#5a3cc4'),
    at(180, 82, paperBag(CARDBOARD, at(0, 4, badge(GREEN, tick(-1, 1, 7)), 0.8)), 1.35),
    at(240, 150, hand(), 1.3),
    at(120, 150, `<g transform="scale(-1 1)">${hand(BLUE)}</g>`, 1.3),
    ...[
      [52, 40, YELLOW],
      [96, 20, RED],
      [300, 34, GREEN],
      [330, 84, YELLOW],
      [34, 96, BLUE],
      [262, 16, ORANGE],
    ].map(([x, y, colour]) => at(Number(x), Number(y), rect(-4, -7, 8, 14, String(colour), 2), 1, Number(x))),
  ),

  // Scanning and picking.
  scanitem: scene(
    at(150, 68, shape('carton', BLUE), 1.3),
    at(78, 128, handheld(), 1.2),
    at(106, 122, beam(78)),
  ),
  removeitemfrombin: drawing(
    100,
    100,
    at(50, 62, binWith(), 0.58),
    at(26, 4, shape('carton', OLD), 0.5),
    at(76, 30, badge(RED, cross(5)), 0.62),
  ),
  scananotherlocation: drawing(
    100,
    100,
    at(68, 66, binWith(), 0.4),
    at(74, 38, qrCode(22)),
    at(18, 46, handheld(), 0.72),
    at(33, 38, beam(26), 1),
  ),
  reusablebag: bag(at(50, 54, reusableBag)),
  trolley: scene(
    at(150, 92, crate(at(-20, -30, paperBag(), 0.9) + at(26, -26, paperBag(REUSABLE), 0.8))),
    line('M206 156 L230 52 H246', INK, 7),
    circle(112, 190, 13, INK),
    circle(188, 190, 13, INK),
    rect(90, 150, 122, 10, INK, 5),
    line('M112 156 V180 M188 156 V180', INK, 6),
  ),
  rplshfresh: scene(
    at(
      150,
      132,
      crate(
        at(-64, -78, shape('leaves', '#4f9d55'), 0.85) +
          at(-30, -66, shape('tomato', '#e0523f'), 0.7) +
          at(4, -70, shape('orange', '#f08a24'), 0.7) +
          at(-8, -88, shape('carrot', '#ef7f2d'), 0.7),
      ),
      1.25,
    ),
  ),
  basketempty: scene(
    line('M92 112 Q98 46 150 46 Q202 46 208 112', darker(BLUE), 8),
    path('M82 112 H218 L204 190 Q203 198 195 198 H105 Q97 198 96 190 Z', BLUE),
    ...[110, 136, 162, 188].map((x) => rect(x - 4, 128, 9, 54, lighter(BLUE, 0.4), 4)),
    rect(76, 104, 148, 15, darker(BLUE), 7),
  ),

  // Counting and receiving.
  erroremptystate: scene(
    at(138, 118, openBox(), 1.35),
    circle(204, 76, 27, INK),
    circle(204, 76, 20, '#d7ebfb'),
    line('M224 96 L244 116', INK, 10),
    line('M194 70 Q198 62 206 62', PAPER, 4),
  ),
  handwithtimer: drawing(300, 200, at(132, 84, stopwatch, 1.5), at(172, 156, hand(), 1.5)),
  needsignature: scene(
    rect(92, 34, 104, 160, PAPER, 8),
    line('M110 60 H178 M110 78 H178 M110 96 H150', STONE, 6),
    line('M110 166 q10 -26 18 -6 q6 12 14 -8 q6 -10 10 4 q4 8 16 0', BLUE, 4),
    line('M108 176 H180', MIST, 4),
    at(206, 138, rect(-8, -58, 16, 74, ORANGE, 4) + path('M-8 16 H8 L0 34 Z', INK), 1, 32),
  ),
  ccbnewbatchstack: scene(at(150, 128, binWith(NEW)), at(66, 34, arrow(34, NEW), 1, 40)),
  ccboldbatchstack: scene(at(150, 128, binWith(NEW, OLD)), at(232, 40, arrow(34, OLD), 1, 130)),
  ccbnewbatchstack2: scene(at(150, 128, binWith(NEW, OLD)), at(66, 34, arrow(34, NEW), 1, 40)),
  ccbolderbatchstack: scene(at(140, 128, binWith(NEW, '#c9b458', OLD)), at(236, 46, arrow(34, OLD), 1, 130)),

  // Packing.
  compostablesmall: bag(at(50, 62, paperBag(COMPOSTABLE, leafMark), 0.72)),
  compostablemedium: bag(at(50, 58, paperBag(COMPOSTABLE, leafMark), 0.87)),
  compostablelarge: bag(at(50, 54, paperBag(COMPOSTABLE, leafMark))),
  reusable: bag(at(50, 54, reusableBag)),
  ice: bag(at(50, 54, iceBag)),
  gift: bag(at(50, 54, giftBag)),
  sticker: drawing(100, 100, rect(20, 20, 60, 60, YELLOW, 8), at(50, 50, qrCode(36))),
  giftbag: bag(at(50, 54, giftBag)),
  giftbagscan: scene(
    at(196, 122, giftBag, 1.6),
    at(196, 134, qrCode(26)),
    at(78, 124, handheld(), 1.1),
    at(104, 122, beam(56)),
  ),
  giftbagtransition: drawing(
    400,
    400,
    circle(200, 210, 170, '#fbe6ec'),
    at(200, 266, giftBag, 2.6),
    at(96, 26, shape('bar', '#6b4226'), 1.1),
    at(196, 20, shape('jar', '#d98e1f'), 1.1),
    line('M200 136 V168 M188 158 L200 170 L212 158', ORANGE, 8),
  ),
  noiceingiftbag: scene(
    at(118, 126, giftBag, 1.4),
    at(176, 52, shape('ice', '#f5a13b'), 0.95),
    at(232, 158, badge(RED, cross(6))),
  ),
  iceitems: scene(
    at(112, 130, iceBag, 1.5),
    at(166, 76, shape('tub', '#e8c07d'), 0.95),
    at(200, 40, shape('ice', '#f5a13b'), 0.7),
  ),
  reviewrejected: drawing(110, 100, at(50, 54, paperBag()), at(80, 74, badge(RED, cross(6)))),
  compostablebadge: drawing(
    100,
    100,
    circle(50, 50, 44, GREEN),
    circle(50, 50, 38, lighter(GREEN, 0.2)),
    at(50, 46, leafMark, 1.9),
  ),

  // Greetings.
  allstar: drawing(
    258,
    272,
    circle(129, 136, 112, '#fff1cf'),
    path('M92 176 L78 250 L129 224 L180 250 L166 176 Z', RED),
    circle(129, 128, 74, YELLOW),
    circle(129, 128, 60, lighter(YELLOW, 0.35)),
    at(129, 128, star(38, ORANGE)),
    at(34, 52, star(12, ORANGE)),
    at(226, 64, star(10, BLUE)),
    at(214, 212, star(8, GREEN)),
  ),
};

const BILL = drawing(
  200,
  200,
  rect(0, 0, 200, 200, STONE),
  at(100, 100, bill(at(0, 12, barcode(34, 18))), 2, -4),
);

/** A delivery partner's photo of a vendor's bill, as an address that holds the picture itself. */
export const BILL_PHOTO = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${BILL.width} ${BILL.height}">${BILL.content}</svg>`,
)}`;

export const drawIllustration = (name: string): Drawing | undefined => PICTURES[name];

/** What stands for a picture that nobody has drawn yet. */
export const STAND_INS = {
  product: PICTURES.itemplaceholder,
  illustration: scene(at(150, 122, openBox(), 1.3)),
};

import {
  at,
  circle,
  type Drawing,
  darker,
  drawing,
  ellipse,
  INK,
  lighter,
  line,
  MIST,
  PAPER,
  path,
  rect,
  STONE,
  shadow,
} from './drawing';

/** A white label with a spot of the product's colour. */
const label = (x: number, y: number, width: number, height: number, colour: string) =>
  rect(x, y, width, height, PAPER, 2) +
  circle(x + width / 2, y + height * 0.38, Math.min(width, height) * 0.2, colour) +
  rect(x + width * 0.22, y + height * 0.7, width * 0.56, height * 0.09, MIST, 1);

const fruit = (colour: string, leafAndStem: string) =>
  circle(50, 56, 30, colour) +
  path('M50 26 a30 30 0 0 1 0 60 a38 38 0 0 0 16 -30 a38 38 0 0 0 -16 -30', darker(colour, 0.12)) +
  ellipse(38, 46, 6, 9, lighter(colour, 0.35)) +
  leafAndStem;

const leaf = (x: number, y: number, turn: number, colour = '#4f9d55', scale = 1) =>
  at(x, y, path('M0 0 C6 -12 20 -12 26 0 C20 8 6 8 0 0', colour), scale, turn);

/** Every shape that a product can have, drawn in the given colour into a square of 100. */
const SHAPES = {
  carton: (c: string) =>
    path('M32 34 L38 20 H62 L68 34 Z', lighter(c)) +
    rect(36, 13, 28, 8, darker(c), 2) +
    rect(32, 34, 36, 54, c, 2) +
    path('M58 34 H68 V86 a2 2 0 0 1 -2 2 H58 Z', darker(c, 0.12)) +
    label(37, 44, 26, 30, c),

  tub: (c: string) =>
    rect(20, 36, 60, 9, darker(c), 4) +
    path('M24 45 H76 L71 80 Q70 84 66 84 H34 Q30 84 29 80 Z', c) +
    path('M66 45 H76 L71 80 Q70 84 66 84 H62 Z', darker(c, 0.12)) +
    label(36, 52, 28, 23, c),

  box: (c: string) =>
    rect(24, 24, 52, 62, c, 3) +
    path('M66 24 H73 a3 3 0 0 1 3 3 V83 a3 3 0 0 1 -3 3 H66 Z', darker(c, 0.14)) +
    rect(24, 24, 52, 10, darker(c, 0.25), 3) +
    label(32, 42, 30, 32, c),

  pouch: (c: string) =>
    path('M28 18 H72 L70 26 Q76 54 72 84 H28 Q24 54 30 26 Z', c) +
    path('M62 26 H70 Q76 54 72 84 H60 Q66 54 62 26', darker(c, 0.12)) +
    path('M28 18 H72 L70 26 H30 Z', darker(c, 0.25)) +
    rect(28, 84, 44, 5, darker(c, 0.25), 1) +
    label(35, 40, 27, 30, c),

  eggs: (c: string) =>
    [26, 42, 58, 74].map((x) => ellipse(x, 47, 8.5, 12, lighter(c, 0.75))).join('') +
    path('M14 50 H86 L82 76 Q81 80 77 80 H23 Q19 80 18 76 Z', c) +
    path('M14 50 H86 L85 57 H15 Z', darker(c, 0.18)) +
    [30, 50, 70].map((x) => rect(x - 6, 64, 12, 5, darker(c, 0.12), 2.5)).join(''),

  banana: (c: string) =>
    path('M25 26 C24 60 46 84 82 76 C80 84 66 90 52 86 C28 80 16 52 19 28 Z', darker(c, 0.16)) +
    path('M25 26 C28 58 48 80 84 72 L82 77 C46 86 24 60 23 28 Z', darker(c, 0.05)) +
    path('M25 26 C34 52 54 70 84 68 C84 74 70 80 56 76 C36 70 24 50 25 26', c) +
    rect(19, 18, 8, 11, '#7a5a2b', 2) +
    circle(84, 71, 3.6, '#7a5a2b'),

  apple: (c: string) => fruit(c, line('M50 30 q0 -9 5 -14', '#7a5a2b', 3.5) + leaf(53, 22, -14)),
  orange: (c: string) =>
    fruit(
      c,
      leaf(50, 27, -18) + [42, 54, 47, 60].map((x, i) => circle(x, 62 + i * 5, 1.2, darker(c))).join(''),
    ),
  tomato: (c: string) =>
    fruit(c, [-70, -25, 20, 160, 205].map((turn) => leaf(50, 29, turn, '#3f8b4a', 0.62)).join('')),

  carrot: (c: string) =>
    [-118, -92, -66].map((turn) => leaf(62, 34, turn, '#5aa85c', 1)).join('') +
    at(
      62,
      34,
      path('M-11 0 Q0 -8 11 0 Q8 34 0 58 Q-8 34 -11 0', c) +
        line('M-9 12 h8 M2 22 h6 M-6 32 h6', darker(c, 0.2), 2),
      1,
      32,
    ),

  leaves: (c: string) =>
    line('M50 88 L38 50 M50 88 V44 M50 88 L62 50', darker(c, 0.2), 4) +
    path('M36 58 C14 50 18 22 34 16 C48 26 48 50 36 58', darker(c, 0.1)) +
    path('M64 58 C86 50 82 22 66 16 C52 26 52 50 64 58', darker(c, 0.1)) +
    path('M50 56 C30 44 34 16 50 8 C66 16 70 44 50 56', c) +
    line('M50 50 V22', lighter(c, 0.4), 2) +
    rect(40, 70, 20, 6, '#c9734a', 3),

  loaf: (c: string) =>
    path('M18 46 C12 26 34 24 50 26 C66 24 88 26 82 46 V76 Q82 80 78 80 H22 Q18 80 18 76 Z', c) +
    path('M26 48 C22 34 38 33 50 34 C62 33 78 34 74 48 V72 H26 Z', lighter(c, 0.55)) +
    line('M38 46 l6 10 M50 44 l6 10 M62 46 l4 8', c, 3),

  bar: (c: string) =>
    at(
      50,
      50,
      rect(-19, -36, 38, 72, darker(c, 0.1), 3) +
        [-30, -16].flatMap((y) => [-14, 1].map((x) => rect(x, y, 13, 12, lighter(c, 0.16), 1.5))).join('') +
        rect(-21, -2, 42, 40, '#c23b4b', 3) +
        rect(-21, -4, 42, 5, MIST) +
        label(-12, 8, 24, 22, c),
      1,
      14,
    ),

  sack: (c: string) =>
    path('M30 22 H70 C78 44 82 66 76 84 Q75 88 70 88 H30 Q25 88 24 84 C18 66 22 44 30 22', '#f1e6d2') +
    path('M64 22 H70 C78 44 82 66 76 84 Q75 88 70 88 H62 C70 66 70 44 64 22', '#e0d0b4') +
    rect(28, 14, 44, 9, darker(c, 0.15), 3) +
    rect(23, 44, 54, 24, c) +
    circle(50, 56, 8, PAPER),

  bottle: (c: string) =>
    rect(43, 8, 14, 9, darker(c, 0.35), 2) +
    path('M45 17 H55 V27 Q67 33 67 46 V81 Q67 89 59 89 H41 Q33 89 33 81 V46 Q33 33 45 27 Z', c) +
    path('M55 27 Q67 33 67 46 V81 Q67 89 59 89 H56 Q60 60 55 27', darker(c, 0.14)) +
    label(36, 48, 26, 26, c),

  jar: (c: string) =>
    rect(31, 20, 38, 11, INK, 3) +
    path('M31 34 Q25 36 25 44 V78 Q25 87 34 87 H66 Q75 87 75 78 V44 Q75 36 69 34 Z', lighter(c, 0.25)) +
    path('M25 50 H75 V78 Q75 87 66 87 H34 Q25 87 25 78 Z', c) +
    label(34, 50, 32, 26, c),

  can: (c: string) =>
    rect(34, 16, 32, 5, STONE, 2) +
    path('M34 21 H66 L69 28 V80 L66 87 H34 L31 80 V28 Z', c) +
    path('M60 21 H66 L69 28 V80 L66 87 H58 Z', darker(c, 0.15)) +
    rect(33, 87, 34, 4, STONE, 2) +
    circle(48, 52, 12, lighter(c, 0.75)) +
    circle(48, 52, 6, c),

  spray: (c: string) =>
    path('M40 8 H62 V15 H54 V22 H46 V15 H40 Z', INK) +
    rect(42, 22, 16, 6, darker(c, 0.3), 1) +
    path('M42 28 H58 Q70 32 70 44 V80 Q70 88 62 88 H38 Q30 88 30 80 V44 Q30 32 42 28', c) +
    path('M58 28 Q70 32 70 44 V80 Q70 88 62 88 H58 Q64 58 58 28', darker(c, 0.14)) +
    label(36, 46, 25, 30, c),

  roll: (c: string) =>
    [34, 62]
      .map(
        (x) =>
          rect(x - 14, 26, 28, 58, PAPER) +
          ellipse(x, 84, 14, 5, MIST) +
          ellipse(x, 26, 14, 5, MIST) +
          ellipse(x, 26, 4.5, 1.8, '#a98a64') +
          line(`M${x - 9} 42 h6 M${x + 2} 54 h6 M${x - 9} 66 h6`, c, 2.5),
      )
      .join(''),

  tube: (c: string) =>
    at(
      50,
      50,
      path('M-15 -38 H15 L12 28 H-12 Z', PAPER) +
        path('M6 -38 H15 L12 28 H5 Z', MIST) +
        rect(-16, -42, 32, 6, darker(c, 0.1), 1) +
        path('M-14.6 -20 H14.6 L13.4 4 H-13.4 Z', c) +
        rect(-8, 28, 16, 12, darker(c, 0.2), 2),
      1,
      18,
    ),

  ice: (c: string) =>
    rect(46, 66, 8, 26, '#d9b382', 4) +
    path('M32 26 Q32 10 50 10 Q68 10 68 26 V66 Q68 70 64 70 H36 Q32 70 32 66 Z', c) +
    path('M59 13 Q68 16 68 26 V66 Q68 70 64 70 H59 Z', darker(c, 0.12)) +
    rect(40, 22, 4.5, 36, lighter(c, 0.5), 2.2) +
    rect(51, 22, 4.5, 36, lighter(c, 0.5), 2.2),

  phone: (c: string) =>
    rect(31, 10, 38, 80, c, 7) +
    rect(34.5, 15, 31, 68, lighter('#4c8fd6', 0.35), 3) +
    path('M34.5 60 Q48 46 65.5 58 V80 a3 3 0 0 1 -3 3 H37.5 a3 3 0 0 1 -3 -3 Z', '#4c8fd6') +
    circle(50, 33, 6, '#f6c343') +
    rect(45, 11.6, 10, 1.8, STONE, 0.9),

  tablets: (c: string) =>
    at(
      50,
      50,
      rect(-22, -34, 44, 68, lighter(c, 0.55), 5) +
        [-22, -7, 8, 23]
          .flatMap((y) => [-10, 10].map((x) => circle(x, y, 6.2, PAPER) + circle(x - 0.8, y - 0.8, 4.4, c)))
          .join(''),
      1,
      -14,
    ),
};

export type ProductShape = keyof typeof SHAPES;

const isShape = (name: string): name is ProductShape => name in SHAPES;

/** A product by its path: `products/<shape>/<colour>/<name>`. */
export function drawProduct(name: string): Drawing | undefined {
  const [, shape = '', colour = ''] = /^products\/(\w+)\/([\da-f]{6})\//.exec(name) ?? [];
  return isShape(shape) ? drawing(100, 100, shadow(50, 90, 30), SHAPES[shape](`#${colour}`)) : undefined;
}

export const shape = (name: ProductShape, colour: string) => SHAPES[name](colour);

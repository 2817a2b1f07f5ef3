import {
  at,
  CARDBOARD,
  circle,
  darker,
  ellipse,
  INK,
  lighter,
  line,
  MIST,
  ORANGE,
  PAPER,
  path,
  rect,
  SKIN,
  STONE,
} from './drawing';

/** Things that several pictures show. Most are drawn around their own middle. */

export const backdrop = (colour = '#e8eefb') =>
  ellipse(150, 118, 132, 100, colour) + circle(38, 46, 7, colour) + circle(268, 38, 10, colour);

export const qrCode = (size: number) => {
  const cell = size / 7;
  const filled = '1110111101010111101110001010111010110010100111010111010101110111';
  const cells = [...filled.slice(0, 49)].map((bit, index) =>
    bit === '1'
      ? rect(
          (index % 7) * cell - size / 2,
          Math.floor(index / 7) * cell - size / 2,
          cell + 0.2,
          cell + 0.2,
          INK,
        )
      : '',
  );
  return rect(-size / 2 - 4, -size / 2 - 4, size + 8, size + 8, PAPER, 4) + cells.join('');
};

export const barcode = (width: number, height: number) =>
  [0, 3, 5, 9, 12, 14, 18, 21, 25, 27]
    .map((x, index) => rect((x / 29) * width - width / 2, -height / 2, (index % 3) + 1.2, height, INK))
    .join('');

/** The worker's handheld; its screen shows the given drawing. */
export const handheld = (screen = '') =>
  rect(-22, -40, 44, 80, '#46527a', 8) +
  rect(-17, -33, 34, 58, PAPER, 3) +
  circle(0, 32, 3.4, STONE) +
  screen;

export const beam = (length: number) =>
  `<path d="M0 -5 L${length} -24 V24 L0 5 Z" fill="${ORANGE}" opacity="0.28"/>${line(`M${length} -20 V20`, '#e2432f', 2.5)}`;

export const paperBag = (colour = CARDBOARD, front = '') =>
  line('M-12 -30 V-38 Q-12 -46 0 -46 Q12 -46 12 -38 V-30', darker(colour, 0.3), 4) +
  path('M-28 -30 H28 L31 34 H-31 Z', colour) +
  path('M16 -30 H28 L31 34 H20 Z', darker(colour, 0.12)) +
  rect(-28, -30, 56, 6, darker(colour, 0.18)) +
  front;

/** A hand coming from the right, palm up, with its sleeve. */
export const hand = (sleeve = ORANGE) =>
  rect(30, -14, 46, 30, sleeve, 5) +
  rect(24, -12, 12, 26, PAPER, 3) +
  path('M30 -9 H2 Q-28 -8 -36 -3 Q-42 4 -34 8 L30 11 Z', SKIN) +
  path('M10 -9 Q-2 -24 -12 -22 Q-18 -18 -10 -9 Z', darker(SKIN, 0.08));

export const openBox = (colour = CARDBOARD) =>
  path('M-40 -12 L0 -24 L40 -12 L0 2 Z', darker(colour, 0.35)) +
  path('M-40 -12 L0 2 V44 L-40 28 Z', colour) +
  path('M40 -12 L0 2 V44 L40 28 Z', darker(colour, 0.14)) +
  path('M-40 -12 L-58 -2 L-18 12 L0 2 Z', lighter(colour, 0.25)) +
  path('M40 -12 L58 -2 L18 12 L0 2 Z', lighter(colour, 0.12));

/** A cabinet of pigeon holes; the chosen one is lit, and holds what is given. */
export const pigeonHoles = (content = '') => {
  const holes = [0, 1, 2].flatMap((row) =>
    [0, 1, 2].map((column) => {
      const isChosen = row === 1 && column === 1;
      return rect(column * 38 - 55, row * 38 - 55, 34, 34, isChosen ? '#fff3c9' : '#cdd5ea', 3);
    }),
  );
  return rect(-61, -61, 122, 122, '#7f8db8', 6) + holes.join('') + content;
};

export const badge = (colour: string, sign: string) =>
  circle(0, 0, 19, PAPER) + circle(0, 0, 16, colour) + sign;

export const cross = (size: number, colour = PAPER) =>
  line(`M${-size} ${-size} L${size} ${size} M${size} ${-size} L${-size} ${size}`, colour, size * 0.6);

/** An arrow to the right. */
export const arrow = (length: number, colour = ORANGE) =>
  line(`M0 0 H${length} M${length - 11} -10 L${length} 0 L${length - 11} 10`, colour, 6);

export const snowflake = (size: number, colour: string) =>
  [0, 60, 120]
    .map((turn) =>
      at(
        0,
        0,
        line(
          `M0 ${-size} V${size} M${-size * 0.3} ${-size * 0.8} L0 ${-size * 0.5} L${size * 0.3} ${-size * 0.8} M${-size * 0.3} ${size * 0.8} L0 ${size * 0.5} L${size * 0.3} ${size * 0.8}`,
          colour,
          size * 0.17,
        ),
        1,
        turn,
      ),
    )
    .join('');

export const star = (radius: number, colour: string) => {
  const points = Array.from({ length: 10 }, (_, index) => {
    const reach = index % 2 ? radius * 0.46 : radius;
    const angle = (index / 10) * 2 * Math.PI - Math.PI / 2;
    return `${(Math.cos(angle) * reach).toFixed(1)} ${(Math.sin(angle) * reach).toFixed(1)}`;
  });
  return `<path d="M${points.join(' L')} Z" fill="${colour}" stroke="${colour}" stroke-width="${radius * 0.14}" stroke-linejoin="round"/>`;
};

/** A bin on a shelf with boxes in it, from the back to the front. */
export const binWith = (...boxes: string[]) =>
  boxes
    .map((colour, index) => {
      const x = (index - (boxes.length - 1) / 2) * 30;
      const y = -22 + index * 12;
      return (
        rect(x - 26, y - 20, 52, 52, colour, 3) +
        rect(x - 26, y - 20, 52, 9, darker(colour, 0.2), 3) +
        rect(x - 12, y + 2, 24, 14, PAPER, 2)
      );
    })
    .join('') +
  path('M-72 14 H72 L64 58 Q63 62 58 62 H-58 Q-63 62 -64 58 Z', '#7f8db8') +
  rect(-76, 8, 152, 10, '#5f6d99', 4) +
  rect(-20, 30, 40, 14, MIST, 3);

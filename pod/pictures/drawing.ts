/** A small kit for flat drawings: every picture of the store is made of these. */

type Colour = string;

const channels = (colour: Colour) =>
  [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));

/** The colour mixed with another; 0 leaves it as it is, 1 gives the other. */
function mix(colour: Colour, other: Colour, share: number): Colour {
  const others = channels(other);
  const mixed = channels(colour).map((value, index) =>
    Math.round(value + ((others[index] ?? 0) - value) * share)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${mixed.join('')}`;
}

export const darker = (colour: Colour, share = 0.2) => mix(colour, '#16203a', share);
export const lighter = (colour: Colour, share = 0.45) => mix(colour, '#ffffff', share);

export const INK = '#2b3350';
export const PAPER = '#ffffff';
export const MIST = '#e6e9f2';
export const STONE = '#b9c0d3';
export const ORANGE = '#f2700d';
export const GREEN = '#2fa36b';
export const RED = '#dc4c4c';
export const YELLOW = '#f6c343';
export const BLUE = '#4c8fd6';
export const CARDBOARD = '#d7a56c';
export const SKIN = '#e2a47c';

export const rect = (x: number, y: number, width: number, height: number, fill: Colour, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: Colour) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const circle = (x: number, y: number, radius: number, fill: Colour) =>
  ellipse(x, y, radius, radius, fill);

export const path = (outline: string, fill: Colour) => `<path d="${outline}" fill="${fill}"/>`;

export const line = (outline: string, stroke: Colour, width: number) =>
  `<path d="${outline}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const at = (x: number, y: number, drawing: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

export const shadow = (x: number, y: number, rx: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx / 8}" fill="${INK}" opacity="0.14"/>`;

export const tick = (x: number, y: number, size: number, stroke: Colour = PAPER) =>
  line(`M${x - size} ${y} l${size * 0.7} ${size * 0.75} l${size * 1.3} ${-size * 1.5}`, stroke, size * 0.45);

/** A drawing with its own measures, so that it can be asked for in any size. */
export interface Drawing {
  width: number;
  height: number;
  content: string;
}

export const drawing = (width: number, height: number, ...parts: string[]): Drawing => ({
  width,
  height,
  content: parts.join(''),
});

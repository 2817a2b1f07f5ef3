import type { Part } from './androidLayout';
import type { Style } from './drawnViews';

// Finds where another view lies on top on Android than in the browser.

/** On Android a view with an `elevation` lies above those without, whatever their `zIndex`. */
const heightOf = ({ elevation = 0, zIndex = 0 }: Style) => Number(elevation) * 1000 + Number(zIndex);

/**
 * Whether a view's children are stacked inside it, as they always are in the browser. On Android they may be
 * stacked among the view's neighbours instead. React Native's `ViewShadowNode.cpp` has the rules.
 */
function keepsTogether({ element, drawn }: Part) {
  if (drawn?.kind !== 'View') return true;
  const { props, style } = drawn;
  const { opacity = 1, pointerEvents = props.pointerEvents } = style;
  return (
    Boolean(style.elevation || style.transform || props.onLayout || props.accessible) ||
    style.zIndex !== undefined ||
    opacity !== 1 ||
    style.overflow === 'hidden' ||
    style.overflowY === 'auto' ||
    pointerEvents === 'none' ||
    pointerEvents === 'box-only' ||
    (element as HTMLElement).tabIndex >= 0
  );
}

interface Lifted extends Part {
  /** The views that it lies in, but isn't stacked in: it is stacked among their neighbours. */
  out: Part[];
}

function findLifted(part: Part, out: Part[] = []): Lifted[] {
  const { elevation, zIndex } = part.drawn?.style ?? {};
  const isLifted = elevation || (zIndex && out.length > 0);
  const left = keepsTogether(part) ? [] : [...out, part];
  return [
    ...(isLifted ? [{ ...part, out }] : []),
    ...part.inside.flatMap((child) => findLifted(child, left)),
  ];
}

/** Points all over a view, as far as it is on the screen. */
function pointsOn({ element }: Part) {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const points: [number, number][] = [];
  for (let y = Math.max(top, 0) + 4; y < Math.min(bottom, innerHeight); y += 14)
    for (let x = Math.max(left, 0) + 4; x < Math.min(right, innerWidth); x += 16) points.push([x, y]);
  return points;
}

/** At one point of the screen. */
export interface Covered {
  /** On top in the browser. */
  above: Element;
  /** On top on Android. */
  instead: Element;
}

export function findCovered(pages: Part[]): Covered[] {
  const lifted = pages.flatMap(({ inside }) => inside.flatMap((part) => findLifted(part)));
  if (lifted.length === 0) return [];
  const orders = new Map<Part['element'], string>();
  for (const { out } of lifted) for (const { element } of out) orders.set(element, 'auto');
  for (const { element, drawn } of lifted) orders.set(element, String(heightOf(drawn?.style ?? {})));

  const points = lifted.flatMap(pointsOn);
  const lookFromAbove = () => points.map(([x, y]) => document.elementFromPoint(x, y));
  // `elementFromPoint` skips elements that let touches through, but these cover others, too.
  const solid = document.createElement('style');
  solid.textContent = '* { pointer-events: auto !important }';
  document.head.append(solid);
  const before = [...orders.keys()].map(({ style }) => ({ style, zIndex: style.zIndex }));
  for (const [{ style }, order] of orders) style.setProperty('z-index', order, 'important');
  const android = lookFromAbove();
  for (const { style, zIndex } of before) style.zIndex = zIndex;
  const browser = lookFromAbove();
  solid.remove();

  return browser.flatMap((above, place) => {
    const instead = android[place];
    const isCovered = above && instead && !above.contains(instead) && !instead.contains(above);
    return isCovered ? [{ above, instead }] : [];
  });
}

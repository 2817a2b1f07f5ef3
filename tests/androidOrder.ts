import type { Part } from './androidLayout';
import type { Style } from './drawnViews';

// Finds where another view lies on top on Android than in the browser.

/** On Android a view with an `elevation` lies above those without, whatever their `zIndex`. */
const layerOf = ({ elevation = 0, zIndex = 0 }: Style) => Number(elevation) * 1000 + Number(zIndex);

/**
 * Whether a view's children are stacked inside it, as they always are in the browser. On Android they may be
 * stacked among the view's neighbours instead. React Native's `ViewShadowNode.cpp` has the rules.
 */
function keepsChildrenInside({ element, drawn }: Part) {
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

/** A view that is stacked by an `elevation` or `zIndex` of its own. */
interface Lifted extends Part {
  /** The views around it that don't keep it inside: it is stacked among their neighbours. */
  loose: Part[];
}

function findLifted(part: Part, loose: Part[] = []): Lifted[] {
  const { elevation, zIndex } = part.drawn?.style ?? {};
  // With a `zIndex` alone a view is stacked as in the browser, as long as the view around it keeps it inside.
  const isLifted = elevation || (zIndex && loose.length > 0);
  const looseInside = keepsChildrenInside(part) ? [] : [...loose, part];
  return [
    ...(isLifted ? [{ ...part, loose }] : []),
    ...part.inside.flatMap((child) => findLifted(child, looseInside)),
  ];
}

type Point = readonly [x: number, y: number];

/** Points all over a view, as far as it is on the screen. */
function pointsOn({ element }: Part) {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const points: Point[] = [];
  for (let y = Math.max(top, 0) + 4; y < Math.min(bottom, innerHeight); y += 14)
    for (let x = Math.max(left, 0) + 4; x < Math.min(right, innerWidth); x += 16) points.push([x, y]);
  return points;
}

/** Lets the browser stack the lifted views as Android does, as long as `look` runs. */
function stackedAsOnAndroid<Seen>(lifted: Lifted[], look: () => Seen): Seen {
  const orders = new Map<Part['element'], string>();
  // With a `z-index` of `auto`, a view in the browser doesn't keep its children inside either.
  for (const { loose } of lifted) for (const { element } of loose) orders.set(element, 'auto');
  for (const { element, drawn } of lifted) orders.set(element, String(layerOf(drawn?.style ?? {})));

  const before = [...orders.keys()].map(({ style }) => ({ style, zIndex: style.zIndex }));
  for (const [{ style }, order] of orders) style.setProperty('z-index', order, 'important');
  const seen = look();
  for (const { style, zIndex } of before) style.zIndex = zIndex;
  return seen;
}

/** What lies at one point of the screen. */
export interface Covered {
  /** On top in the browser. */
  above: Element;
  /** On top on Android. */
  instead: Element;
}

/** Finds the points at which Android shows another view than the browser, and neither is inside the other. */
export function findCovered(pages: Part[]): Covered[] {
  const lifted = pages.flatMap(({ inside }) => inside.flatMap((part) => findLifted(part)));
  const points = lifted.flatMap(pointsOn);
  if (points.length === 0) return [];
  const lookFromAbove = () => points.map(([x, y]) => document.elementFromPoint(x, y));

  // `elementFromPoint` skips elements that let touches through, but these cover others, too. The rule has to stay for
  // both looks: each change of it makes the browser move a sheet on that is just sliding.
  const solid = document.createElement('style');
  solid.textContent = '* { pointer-events: auto !important }';
  document.head.append(solid);
  const android = stackedAsOnAndroid(lifted, lookFromAbove);
  const browser = lookFromAbove();
  solid.remove();

  return browser.flatMap((above, place) => {
    const instead = android[place];
    const isCovered = above && instead && !above.contains(instead) && !instead.contains(above);
    return isCovered ? [{ above, instead }] : [];
  });
}

import { type Part, prepareLayout } from './androidLayout';
import { type Covered, findCovered } from './androidOrder';

// Whenever the worker taps or types, reports errors for views that on Android would have another size or
// place than in the browser, or lie under another view. Differences that only follow from others are left
// out.

/** Smaller differences are a matter of rounding. */
const TOLERANCE = 3;

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

interface Compared {
  element: Element;
  browser: Box;
  android: Box;
  isResized: boolean;
  isMoved: boolean;
  inside: Compared[];
}

/** Place and size within the parent. The browser tells no place of a drawing, so Android's is taken. */
function browserBox(element: Part['element'], parent: HTMLElement, { left, top }: Box): Box {
  if (element instanceof SVGElement)
    return { left, top, width: element.clientWidth, height: element.clientHeight };
  const isInside = element.offsetParent === parent;
  return {
    left: element.offsetLeft + (isInside ? parent.clientLeft : -parent.offsetLeft),
    top: element.offsetTop + (isInside ? parent.clientTop : -parent.offsetTop),
    width: element.offsetWidth,
    height: element.offsetHeight,
  };
}

const isOff = (one: number, other: number) => Math.abs(one - other) > TOLERANCE;

function compare({ element, drawn, node, inside }: Part, parent: HTMLElement): Compared {
  const android = node.getComputedLayout();
  const browser = browserBox(element, parent, android);
  const hasRoom = browser.width > 0 || browser.height > 0;
  const isSeen = drawn !== undefined && hasRoom && element.checkVisibility({ visibilityProperty: true });
  return {
    element,
    browser,
    android,
    isResized: isSeen && (isOff(browser.width, android.width) || isOff(browser.height, android.height)),
    isMoved: isSeen && (isOff(browser.left, android.left) || isOff(browser.top, android.top)),
    inside: inside.map((child) => compare(child, element as HTMLElement)),
  };
}

/**
 * Of nested elements that differ in size, the outermost and the innermost: those between follow from them.
 * An element that only lies elsewhere counts if neither its parent nor a sibling differs in size.
 */
function findDifferences({ inside, isResized }: Compared): Compared[] {
  const isAnyResized = isResized || inside.some((child) => child.isResized);
  const own = inside.filter((child) =>
    child.isResized
      ? !isResized || !child.inside.some((inner) => inner.isResized)
      : child.isMoved && !isAnyResized,
  );
  return [...own, ...inside.flatMap(findDifferences)];
}

function nameOf(element: Element) {
  const id = element.closest<HTMLElement>('[data-testid]')?.dataset.testid;
  const { placeholder } = element as Partial<HTMLInputElement>;
  const text = element.textContent || placeholder || element.getAttribute('aria-label') || element.tagName;
  return `“${text.slice(0, 40)}”${id ? ` (${id})` : ''}`;
}

const tell = ({ left, top, width, height }: Box) =>
  `${Math.round(width)} × ${Math.round(height)} at ${Math.round(left)}, ${Math.round(top)}`;

/** Both places are those on the screen. */
function describe({ element, browser, android }: Compared) {
  const here = element.getBoundingClientRect();
  const left = here.left + android.left - browser.left;
  const top = here.top + android.top - browser.top;
  return `${nameOf(element)} is ${tell(here)}, but on Android ${tell({ ...android, left, top })}`;
}

const describeCovered = ({ above, instead }: Covered) =>
  `${nameOf(above)} is ${tell(above.getBoundingClientRect())}, but on Android under ${nameOf(instead)}`;

prepareLayout().then((layOut) => {
  function look() {
    const root = document.getElementById('root');
    if (!root?.firstElementChild) return;
    const pages = layOut(root);
    const found = [
      ...pages.flatMap((page) => findDifferences(compare(page, document.body))).map(describe),
      ...findCovered(pages).map(describeCovered),
    ];
    for (const { node } of pages) node.freeRecursive();
    for (const difference of new Set(found)) console.error(difference);
  }
  // Looks before the app reacts, at the screen that the worker acts on.
  for (const action of ['mouseup', 'input']) window.addEventListener(action, look, { capture: true });
});

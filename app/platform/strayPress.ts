/** What lies under the finger. The elements of React Native and of the browser have these in common. */
interface Touched {
  parentElement: Touched | null;
  contains(other: unknown): boolean;
}

interface Place {
  pageX: number;
  pageY: number;
}

interface Press extends Place {
  at: number;
  /** The stepper or keypad around the pressed control, in which repeated presses count. */
  area: Touched | null;
}

const ONE_PLACE_DP = 32;
/** The longest that a request takes, with its retries. */
const LONGEST_REQUEST_MS = 30_000;

export const isOnePlace = (one: Place, other: Place) =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < ONE_PLACE_DP;

const repeating = new WeakSet<object>();

/** The `ref` for a stepper, a keypad or whatever else is pressed many times in a row. */
export function takesRepeats(area: object | null) {
  if (area) repeating.add(area);
}

/** The last touch taken by a control. A new one counts as taken until `onUntaken` or `onScrolled` runs. */
let press: Press | undefined;
/** What `press` was before the last touch. */
let pressBefore: Press | undefined;

/**
 * Whether a touch must do nothing, since it only repeats the one before. Something else may have come up under the
 * finger meanwhile, which nobody has read: the next step's button, the next row of a list.
 */
export function isStray(element: Touched, { pageX, pageY }: Place, isRepeated: boolean) {
  pressBefore = press;
  if (isRepeated && press) return !press.area?.contains(element);
  let area: Touched | null = element;
  while (area && !repeating.has(area)) area = area.parentElement;
  press = { pageX, pageY, area, at: Date.now() };
  return false;
}

/**
 * To be called when no control has taken the touch. At the place of the last press the worker goes on
 * pressing while he waits for its answer. That press then stays the last one, so that a quick next touch only
 * repeats it: what the answer brings under his finger is to be read first. Elsewhere he has missed a control,
 * and his next touch counts.
 */
export function onUntaken() {
  const mayWait =
    press && pressBefore && isOnePlace(press, pressBefore) && press.at - pressBefore.at < LONGEST_REQUEST_MS;
  press = mayWait ? pressBefore : undefined;
  return false;
}

/** To be called when a list scrolls with the touch. The next touch then repeats nothing. */
export function onScrolled() {
  press = undefined;
}

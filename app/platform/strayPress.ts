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
/** As long as three tries of a request, of 10 seconds each. */
const LONGEST_REQUEST_MS = 30_000;

export const isOnePlace = (one: Place, other: Place) =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < ONE_PLACE_DP;

const repeating = new WeakSet<object>();

/** The `ref` for a stepper, a keypad or whatever else is pressed many times in a row. */
export function takesRepeats(area: object | null) {
  if (area) repeating.add(area);
}

function findRepeatingArea(element: Touched) {
  let area: Touched | null = element;
  while (area && !repeating.has(area)) area = area.parentElement;
  return area;
}

/** The worker goes on pressing at one place while he waits for what his press leads to. */
const isStillWaiting = (press: Press, touch: Press) =>
  isOnePlace(press, touch) && touch.at - press.at < LONGEST_REQUEST_MS;

/** The last press of a control. A quick next touch at its place only repeats it. */
let lastPress: Press | undefined;
/** What `lastPress` becomes again if it turns out that no control takes the present touch. */
let lastPressIfUntaken: Press | undefined;

/**
 * To be called at each touch, with `isRepeated` if it quickly follows another one at the same place. Returns
 * whether it must do nothing, since it only repeats the last press. Something else may have come up under the
 * finger meanwhile, which nobody has read: the next step's button, the next row of a list.
 */
export function isStray(element: Touched, { pageX, pageY }: Place, isRepeated: boolean) {
  if (isRepeated && lastPress) {
    lastPressIfUntaken = lastPress;
    return !lastPress.area?.contains(element);
  }
  const touch = { pageX, pageY, area: findRepeatingArea(element), at: Date.now() };
  lastPressIfUntaken = lastPress && isStillWaiting(lastPress, touch) ? lastPress : undefined;
  // A press, unless `onUntaken` comes.
  lastPress = touch;
  return false;
}

/** To be called after `isStray` when no control has taken the touch. It was then no press. */
export function onUntaken() {
  lastPress = lastPressIfUntaken;
  return false;
}

/** To be called when a list scrolls with the touch. The next touch then repeats nothing. */
export function onScrolled() {
  lastPress = undefined;
}

/** What lies under the finger. The elements of React Native and of the browser have these in common. */
interface Touched {
  parentElement: Touched | null;
  contains(other: unknown): boolean;
}

const repeating = new WeakSet<object>();

/** The `ref` for a stepper, a keypad or whatever else is pressed many times in a row. */
export function takesRepeats(area: object | null) {
  if (area) repeating.add(area);
}

/** The area that takes repeats around the last press, or null without one. Undefined if no press came before. */
let pressed: Touched | null | undefined;

/**
 * Whether a press must do nothing, since it only repeats the one before. Something else may have come up under the
 * finger meanwhile, which nobody has read: the next step's button, the next row of a list.
 */
export function isStray(element: Touched, isRepeated: boolean) {
  if (isRepeated && pressed !== undefined) return !pressed?.contains(element);
  pressed = element;
  while (pressed && !repeating.has(pressed)) pressed = pressed.parentElement;
  return false;
}

/** No control has taken the touch, or a list has taken it to scroll: it is not the first half of a double press. */
export function forgetPress() {
  pressed = undefined;
  return false;
}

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

let pressed: Touched | null = null;

/**
 * Whether a press must do nothing, since it only repeats the one before. Something else may have come up under the
 * finger meanwhile, which nobody has read: the next step's button, the next row of a list.
 */
export function isStray(element: Touched, isRepeated: boolean) {
  if (isRepeated) return !pressed?.contains(element);
  pressed = element;
  while (pressed && !repeating.has(pressed)) pressed = pressed.parentElement;
  return false;
}

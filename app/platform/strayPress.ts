/** What lies under the finger. The elements of React Native and of the browser have these in common. */
interface Touched {
  textContent: string | null;
  contains(other: unknown): boolean;
}

let pressed: { element: Touched; text: string | null } | undefined;

/**
 * Whether a press is the second half of a double press that no longer meets what the first half met: something else
 * has come up under the finger, which nobody has read.
 */
export function isStray(element: Touched, isSecondHalf: boolean) {
  const text = element.textContent;
  const isUnchanged =
    pressed?.text === text && (pressed.element.contains(element) || element.contains(pressed.element));
  if (isSecondHalf && !isUnchanged) return true;
  pressed = { element, text };
  return false;
}

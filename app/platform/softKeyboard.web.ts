import { Keyboard, type KeyboardMetrics, TextInput } from 'react-native';
import { getFocusedField } from './focusedField.web';

const HEIGHT = 280;

const subscriptions = new Set<{ name: string; listener: () => void }>();
let panel: HTMLElement | undefined;
let watching: number | undefined;
/** The back key closes the keyboard and leaves the focus in this field; a tap on it opens the keyboard again. */
let closedFor: Element | null = null;

export const isTextField = (target: EventTarget | null): target is HTMLInputElement | HTMLTextAreaElement =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !['button', 'checkbox', 'radio', 'range'].includes(target.type));

/** In a browser `showSoftInputOnFocus={false}` becomes the attribute `virtualkeyboardpolicy="manual"`. */
const opensKeyboard = (field: Element | null) =>
  isTextField(field) &&
  !field.readOnly &&
  field.type !== 'date' &&
  field.getAttribute('virtualkeyboardpolicy') !== 'manual';

const formHeights = new WeakMap<Element, number>();

/** Scrolls to the field when a scroll view around it has got shorter, as Android does by itself. */
function keepInSight(field: Element) {
  for (let view = field.parentElement; view; view = view.parentElement) {
    if (getComputedStyle(view).overflowY !== 'auto' || formHeights.get(view) === view.clientHeight) continue;
    formHeights.set(view, view.clientHeight);
    view.scrollTop += Math.max(0, field.getBoundingClientRect().bottom - view.getBoundingClientRect().bottom);
  }
}

function show(isShown: boolean) {
  if (isShown === Boolean(panel)) return;
  panel?.remove();
  panel = isShown ? document.body.appendChild(makePanel()) : undefined;
  const event = isShown ? 'keyboardDidShow' : 'keyboardDidHide';
  for (const { name, listener } of [...subscriptions]) if (name === event) listener();
}

function makePanel() {
  const keys = document.createElement('div');
  keys.dataset.testid = 'keyboard';
  keys.ariaHidden = 'true';
  keys.textContent = 'Keyboard';
  keys.style.cssText = `position: fixed; inset: auto 0 0; height: ${HEIGHT}px; z-index: 100000; display: grid;
    place-content: center; font: 16px sans-serif; color: #626a80; background: #dde1ea`;
  return keys;
}

/** A browser tells nobody when the focused field is removed or hidden, so every frame looks. */
function watchFocus() {
  const field = document.activeElement;
  if (field !== closedFor) closedFor = null;
  show(opensKeyboard(field) && !closedFor);
  if (isTextField(field)) keepInSight(field);
  watching = requestAnimationFrame(watchFocus);
}

export function switchKeyboard(isOn: boolean) {
  if (watching !== undefined) cancelAnimationFrame(watching);
  if (isOn) watchFocus();
  else show(false);
}

/** An open keyboard takes the back key. False when none is open. */
export function closeKeyboard() {
  if (!panel) return false;
  closedFor = document.activeElement;
  show(false);
  return true;
}

/** In a browser `Keyboard` never reports anything. From here on it reports this keyboard as on Android. */
export function connectKeyboard() {
  Object.assign(Keyboard, {
    isVisible: () => Boolean(panel),
    metrics: (): KeyboardMetrics | undefined =>
      panel && { screenX: 0, screenY: innerHeight - HEIGHT, width: innerWidth, height: HEIGHT },
    addListener(name: string, listener: () => void) {
      const subscription = { name, listener };
      subscriptions.add(subscription);
      return { remove: () => subscriptions.delete(subscription) };
    },
  });
  // The stack navigator calls this function when a keyboard is reported. The browser's `TextInput` lacks it.
  Object.assign(TextInput.State, { currentlyFocusedInput: getFocusedField });
  document.addEventListener('mousedown', ({ target }) => {
    if (target === closedFor) closedFor = null;
  });
}

import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import {
  type TimerDelay,
  useDebouncedEffect,
  useHardwareBackHandler,
  useInterval,
  useTimeout,
} from './timerHooks';

const mockHandlers: (() => boolean)[] = [];
jest.mock('@/platform/backHandler', () => ({
  addBackHandler: (handler: () => boolean) => {
    mockHandlers.push(handler);
    return { remove: () => mockHandlers.splice(mockHandlers.indexOf(handler), 1) };
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Runs a timer hook; each drawing passes a callback of its own, which notes the drawing's name. */
function setUp(useTimer: (callback: () => void, delay?: TimerDelay) => void, firstDelay: TimerDelay) {
  const calls: string[] = [];
  const hook = renderHook(
    ({ name, delay }: { name: string; delay?: TimerDelay }) => useTimer(() => calls.push(name), delay),
    { initialProps: { name: 'first', delay: firstDelay } },
  );
  return { calls, draw: (name: string, delay?: TimerDelay) => hook.rerender({ name, delay }), ...hook };
}

test('an interval keeps its beat while callbacks change, and calls the newest', () => {
  const { calls, draw } = setUp(useInterval, 1000);
  for (const name of ['a', 'b', 'c', 'd', 'e', 'f']) {
    pass(300);
    draw(name, 1000);
  }
  expect(calls).toEqual(['c']);
  pass(200);
  expect(calls).toEqual(['c', 'f']);
});

test('a poll that was switched off starts again with a full period', () => {
  const { calls, draw, unmount } = setUp(useInterval, 20000);
  pass(30000);
  draw('blurred', null);
  pass(60000);
  draw('focused', 20000);
  pass(19999);
  expect(calls).toEqual(['first']);
  pass(1);
  expect(calls).toEqual(['first', 'focused']);
  unmount();
  pass(60000);
  expect(calls).toHaveLength(2);
});

test.each<[string, TimerDelay, number]>([
  ['0 is a delay', 0, 1],
  ['null is none', null, 0],
  ['undefined is none', undefined, 0],
  ['NaN is none', Number.NaN, 0],
])('%s', (_case, delay, expected) => {
  const { calls } = setUp(useTimeout, delay);
  pass(10);
  expect(calls).toHaveLength(expected);
});

test('a time-out counts from the last change of its delay and fires once', () => {
  const { calls, draw } = setUp(useTimeout, 3000);
  pass(2000);
  draw('longer', 5000);
  pass(4999);
  expect(calls).toEqual([]);
  pass(1);
  draw('same', 5000);
  pass(20000);
  expect(calls).toEqual(['longer']);
});

test('a debounced effect runs once after a burst, as it was at the last change', () => {
  const ran: string[] = [];
  const { rerender } = renderHook(
    ({ text, drawing }: { text: string; drawing: number }) =>
      useDebouncedEffect(() => ran.push(`${text} ${drawing}`), 800, [text]),
    { initialProps: { text: '', drawing: 0 } },
  );
  pass(5000);
  rerender({ text: 'a', drawing: 1 });
  pass(100);
  rerender({ text: 'ab', drawing: 2 });
  pass(100);
  rerender({ text: 'ab', drawing: 3 });
  pass(699);
  expect(ran).toEqual([' 0']);
  pass(1);
  expect(ran).toEqual([' 0', 'ab 2']);
});

test('only the focused screen gets the back button', () => {
  let isFocused = true;
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => delete listeners[event];
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
  );
  const answers: (boolean | undefined)[] = [true, undefined];
  const { rerender, unmount } = renderHook(
    ({ answer }: { answer: boolean | undefined }) => useHardwareBackHandler(() => answer),
    { initialProps: { answer: answers[0] }, wrapper },
  );
  const press = () => mockHandlers.map((handler) => handler());
  expect(press()).toEqual([true]);
  isFocused = false;
  listeners.blur?.();
  rerender({ answer: answers[1] });
  expect(press()).toEqual([]);
  isFocused = true;
  listeners.focus?.();
  expect(press()).toEqual([false]);
  unmount();
  expect(press()).toEqual([]);
});

test('an open menu gets the back button before its screen, however often that is drawn again', () => {
  const { rerender } = renderHook(
    ({ isOpen, drawing }: { isOpen: boolean; drawing: number }) => {
      const asked = (name: string) => () => {
        pressed.push(`${name} ${drawing}`);
        return true;
      };
      useHardwareBackHandler(asked('menu'), isOpen);
      useHardwareBackHandler(asked('screen'));
    },
    { initialProps: { isOpen: false, drawing: 0 } },
  );
  const pressed: string[] = [];
  rerender({ isOpen: true, drawing: 1 });
  rerender({ isOpen: true, drawing: 2 });
  mockHandlers.at(-1)?.();
  rerender({ isOpen: false, drawing: 3 });
  mockHandlers.at(-1)?.();
  expect(pressed).toEqual(['menu 2', 'screen 3']);
});

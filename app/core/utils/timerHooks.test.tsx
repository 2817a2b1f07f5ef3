import { act, renderHook } from '@testing-library/react-native';
import { type TimerDelay, useDebouncedEffect, useInterval, useTimeout } from './timerHooks';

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

import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { HiddenInput, HiddenInputWithoutDebounce } from './HiddenInput';

const navigation = {
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as ContextType<typeof NavigationContext>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function open(Input: typeof HiddenInput | typeof HiddenInputWithoutDebounce) {
  const draw = (onScanned: (text: string) => void) => (
    <NavigationContext.Provider value={navigation}>
      <Input onScanned={onScanned} />
    </NavigationContext.Provider>
  );
  const onScanned = jest.fn();
  const { rerender, unmount } = render(draw(onScanned));
  const field = screen.getByLabelText('Scanner');
  return {
    onScanned,
    unmount,
    field,
    type(text: string, timeStamp = performance.now()) {
      fireEvent(field, 'change', { timeStamp });
      fireEvent.changeText(field, text);
    },
    change: (handler: typeof onScanned) => rerender(draw(handler)),
  };
}

test('a code typed in pieces is handed over once, 500 ms after the last piece, as it was typed', () => {
  const { onScanned, type, field } = open(HiddenInput);
  for (const text of [' A', ' A-5', ' A-5-X ']) {
    type(text);
    pass(499);
  }
  expect(onScanned).not.toHaveBeenCalled();
  pass(1);
  expect(onScanned.mock.calls).toEqual([[' A-5-X ']]);
  expect(field.props.value).toBe('');
  pass(5000);
  expect(onScanned).toHaveBeenCalledTimes(1);
});

test('what was typed just before the scanner is switched off is dropped', () => {
  const { onScanned, type, unmount } = open(HiddenInput);
  type('A-5-X');
  pass(200);
  unmount();
  pass(1000);
  expect(onScanned).not.toHaveBeenCalled();
});

test('without the wait every change is a scan of its own, and an emptied field is none', () => {
  const { onScanned, type } = open(HiddenInputWithoutDebounce);
  for (const text of ['4711', '', 'A', 'B']) type(text);
  expect(onScanned.mock.calls).toEqual([['4711'], ['A'], ['B']]);
});

test('a scan goes to the screen as it is by then, not as it was when the code came in', () => {
  const { onScanned, type, change } = open(HiddenInput);
  type('A-5-X');
  pass(300);
  const later = jest.fn();
  change(later);
  pass(200);
  expect(later).toHaveBeenCalledWith('A-5-X');
  expect(onScanned).not.toHaveBeenCalled();
});

test.each([
  ['after the wait', HiddenInput, 500],
  ['at once', HiddenInputWithoutDebounce, 0],
])('a scan that finds the last one still in the field is handed over by itself, %s', (_, Input, wait) => {
  const { onScanned, type } = open(Input);
  for (const text of ['8901', '89018902', '8902']) {
    type(text);
    pass(wait);
    pass(200);
  }
  expect(onScanned.mock.calls).toEqual([['8901'], ['8902'], ['8902']]);
});

test.each([
  ['after the wait', HiddenInput, 500],
  ['at once', HiddenInputWithoutDebounce, 0],
])('codes that come in while the last one keeps the app busy are told apart, %s', (_, Input, wait) => {
  const { onScanned, type } = open(Input);
  onScanned.mockImplementationOnce(() => jest.advanceTimersByTime(2000));
  type('8901');
  pass(wait);
  type('89018901', performance.now() - 1500);
  type('890189018902', performance.now() - 700);
  for (const text of ['8902', '8902345']) {
    pass(wait);
    // By then the field is empty.
    pass(2000);
    type(text);
  }
  pass(wait);
  expect(onScanned.mock.calls).toEqual([['8901'], ['8901'], ['8902'], ['8902'], ['8902345']]);
});

test('keys that come in one by one behind the last code make up a code of their own', () => {
  const { onScanned, type } = open(HiddenInput);
  type('8901');
  pass(500);
  for (const keys of ['5', '55', '556', '5566', '55667', '556677', '5566778', '55667788']) {
    type(`8901${keys}`);
    pass(100);
  }
  pass(500);
  expect(onScanned.mock.calls).toEqual([['8901'], ['55667788']]);
});

import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { HiddenInput, HiddenInputWithoutDebounce } from './HiddenInput';

// The real text field, since it tells the device when to remove the text.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.mock('react-native/Libraries/Utilities/codegenNativeCommands', () => ({
  __esModule: true,
  default: () => ({
    blur() {},
    focus() {},
    setTextAndSelection: (_field: unknown, eventCount: number, text: string) =>
      setTimeout(() => mockDevice.setText(eventCount, text), mockDevice.delay),
  }),
}));

/** Does to the field what Android does, and reports it as Android does. */
const mockDevice = {
  text: '',
  eventCount: 0,
  /** A frame, unless the device is busy. */
  delay: 16,
  type(keys: string, timeStamp = performance.now()) {
    this.text += keys;
    this.eventCount++;
    const nativeEvent = { text: this.text, eventCount: this.eventCount };
    fireEvent(screen.getByLabelText('Scanner'), 'change', { timeStamp, nativeEvent });
    this.moveCursor();
  },
  /** Ignores a text that the app has set before it heard of the last key. */
  setText(eventCount: number, text: string) {
    if (eventCount < this.eventCount) return;
    this.text = text;
    this.moveCursor();
  },
  moveCursor() {
    const selection = { start: this.text.length, end: this.text.length };
    fireEvent(screen.getByLabelText('Scanner'), 'selectionChange', { nativeEvent: { selection } });
  },
};
const type = (keys: string, timeStamp?: number) => mockDevice.type(keys, timeStamp);

const navigation = {
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as ContextType<typeof NavigationContext>;

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockDevice, { text: '', eventCount: 0, delay: 16 });
});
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
  return { onScanned, unmount, change: (handler: typeof onScanned) => rerender(draw(handler)) };
}

test('a code typed in pieces is handed over once, 500 ms after the last piece, as it was typed', () => {
  const { onScanned } = open(HiddenInput);
  for (const keys of [' A', '-5', '-X ']) {
    type(keys);
    pass(499);
  }
  expect(onScanned).not.toHaveBeenCalled();
  pass(1);
  expect(onScanned.mock.calls).toEqual([[' A-5-X ']]);
  pass(5000);
  expect(mockDevice.text).toBe('');
  expect(onScanned).toHaveBeenCalledTimes(1);
});

test('a key of the last moment still counts, also before the screen is drawn with it', () => {
  const { onScanned } = open(HiddenInput);
  type('8901');
  pass(490);
  act(() => {
    type('8902');
    jest.advanceTimersByTime(10);
  });
  expect(onScanned).not.toHaveBeenCalled();
  pass(500);
  expect(onScanned.mock.calls).toEqual([['89018902']]);
});

test('what was typed just before the scanner is switched off is dropped', () => {
  const { onScanned, unmount } = open(HiddenInput);
  type('A-5-X');
  pass(200);
  unmount();
  pass(1000);
  expect(onScanned).not.toHaveBeenCalled();
});

test('without the wait every change is a scan of its own, and an emptied field is none', () => {
  const { onScanned } = open(HiddenInputWithoutDebounce);
  for (const text of ['4711', '', 'A', 'B']) fireEvent.changeText(screen.getByLabelText('Scanner'), text);
  expect(onScanned.mock.calls).toEqual([['4711'], ['A'], ['B']]);
});

test('a scan goes to the screen as it is by then, not as it was when the code came in', () => {
  const { onScanned, change } = open(HiddenInput);
  type('A-5-X');
  pass(300);
  const later = jest.fn();
  change(later);
  pass(200);
  expect(later).toHaveBeenCalledWith('A-5-X');
  expect(onScanned).not.toHaveBeenCalled();
});

describe.each([
  ['after the wait', HiddenInput, 500],
  ['at once', HiddenInputWithoutDebounce, 0],
])('codes are handed over one by one, %s', (_, Input, wait) => {
  test.each([
    ['soon after the device has emptied the field', 16, 100],
    ['long before a busy device has emptied it', 3000, 700],
  ])('%s', (_when, delay, gap) => {
    mockDevice.delay = delay;
    const { onScanned } = open(Input);
    const codes = ['1', '12', '12', '1', '8901', '89018902'];
    for (const code of codes) {
      type(code);
      pass(wait);
      pass(gap);
    }
    expect(onScanned.mock.calls).toEqual(codes.map((code) => [code]));
  });

  test('also those that come in while the last one keeps the app busy', () => {
    const { onScanned } = open(Input);
    onScanned.mockImplementationOnce(() => jest.advanceTimersByTime(2000));
    type('8901');
    pass(wait);
    type('8901', performance.now() - 1500);
    type('8902', performance.now() - 700);
    for (const code of ['8902', '8902345']) {
      pass(wait + 100);
      type(code);
    }
    pass(wait);
    expect(onScanned.mock.calls).toEqual([['8901'], ['8901'], ['8902'], ['8902'], ['8902345']]);
  });
});

test('keys that come in one by one behind the last code make up a code of their own', () => {
  mockDevice.delay = 3000;
  const { onScanned } = open(HiddenInput);
  type('8901');
  pass(500);
  for (const key of '55667788') {
    type(key);
    pass(100);
  }
  pass(500);
  expect(onScanned.mock.calls).toEqual([['8901'], ['55667788']]);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { Checkbox } from '../Checkbox';
import { DateInput } from '../DateInput';
import { InputText } from '../InputText';
import { QuantityInput } from '../QuantityInput';
import { ShuffleKeyboard } from '../ShuffleKeyboard';
import { TEST_IDS } from '../testIds';
import type { NumberRules } from '../useNumberField';
import { InputField } from './InputField';

jest.mock('@/platform/DatePicker', () => ({ DatePicker: 'DatePicker' }));

const { INPUT, CLEAR, FOCUS, DESCRIPTION } = TEST_IDS.INPUT_FIELD;

const TEXT_BOX = 'text box';
const TwoFields = ({ showFocus = false }) => (
  <>
    <InputField showFocus={showFocus} />
    <InputText setVal={() => {}} testId={TEXT_BOX} />
  </>
);

describe('input field', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('offers to clear only what is being typed, and leaves the clearing to the caller', () => {
    const onClear = jest.fn();
    const onChange = jest.fn();
    render(<InputField onChange={onChange} onClear={onClear} value="12" />);
    expect(screen.queryByTestId(CLEAR)).toBeNull();
    fireEvent(screen.getByTestId(INPUT), 'focus');
    fireEvent.press(screen.getByTestId(CLEAR));
    expect(onClear).toHaveBeenCalledTimes(1);
    expect(onChange).not.toHaveBeenCalled();
    screen.rerender(<InputField disabled value="12" />);
    expect(screen.queryByTestId(CLEAR)).toBeNull();
  });

  test('takes the focus soon, unless another field was chosen meanwhile', () => {
    const { rerender } = render(<TwoFields />);
    const focus = jest.spyOn(screen.UNSAFE_getAllByType(TextInput)[0]?.instance, 'focus');
    const turnOn = (chosen: boolean) => {
      rerender(<TwoFields />);
      rerender(<TwoFields showFocus />);
      if (chosen) fireEvent(screen.getByTestId(TEXT_BOX), 'focus');
      act(() => jest.advanceTimersByTime(1000));
    };
    turnOn(true);
    expect(focus).not.toHaveBeenCalled();
    turnOn(false);
    expect(focus).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['asks once more for a keyboard that a new window refused', false, 2],
    ['leaves an open keyboard alone', true, 1],
  ])('%s', (_, isOpen, times) => {
    render(<InputField showFocus />);
    const field = screen.UNSAFE_getByType(TextInput).instance;
    const focus = jest.spyOn(field, 'focus').mockClear();
    jest.spyOn(field, 'isFocused').mockReturnValue(true);
    jest.spyOn(Keyboard, 'isVisible').mockReturnValue(isOpen);
    act(() => jest.advanceTimersByTime(5000));
    expect(focus).toHaveBeenCalledTimes(times);
  });

  test.each([
    [{ inputDescription: 'Enter units' }, { focused: ['Enter units'], blurred: null }],
    [
      { customInputDescription: { messages: ['Too many', 'No room'] }, forceShowInputDescription: true },
      { focused: ['Too many', 'No room'], blurred: ['Too many', 'No room'] },
    ],
    [
      { customInputDescription: { messages: [] }, forceShowInputDescription: true },
      { focused: null, blurred: null },
    ],
  ])('describes what to type: %j', (props, { focused, blurred }) => {
    const expectDescription = (texts: string[] | null) => {
      expect(screen.queryByTestId(DESCRIPTION) !== null).toBe(texts !== null);
      for (const text of texts ?? []) expect(screen.getByText(text)).toBeOnTheScreen();
    };
    render(<InputField {...props} />);
    expectDescription(blurred);
    fireEvent(screen.getByTestId(INPUT), 'focus');
    expectDescription(focused);
    fireEvent(screen.getByTestId(INPUT), 'blur');
    expectDescription(blurred);
  });

  test('a tap on the label reaches the field unless it is disabled', () => {
    render(<InputField label="Units" />);
    expect(screen.getByTestId(FOCUS)).toBeEnabled();
    screen.rerender(<InputField disabled label="Units" />);
    expect(screen.getByTestId(FOCUS)).toBeDisabled();
  });
});

test.each([
  [undefined, true],
  [true, true],
  [false, false],
])('the plain text box can be edited unless told otherwise: isDisabled %s', (isDisabled, isEditable) => {
  render(<InputText isDisabled={isDisabled} setVal={jest.fn()} />);
  expect(screen.getByTestId('InputTextComponentInputField').props.editable).toBe(isEditable);
});

/** A screen that shows nothing for 0. */
function ScreenWithNumber({ onChange, ...rules }: NumberRules & { onChange: (text: string) => void }) {
  const [value, setValue] = useState('');
  return (
    <InputField
      {...rules}
      onChange={(text) => {
        onChange(text);
        setValue(Number(text) ? text : '');
      }}
      onClear={() => setValue('')}
      value={value}
    />
  );
}

describe('a field for a number', () => {
  const BARCODE = '8902001010105';
  const field = () => screen.getByTestId(INPUT);
  const inSight = (): string => field().props.value;
  const typeKeys = (keys: string) => {
    for (const key of keys) fireEvent.changeText(field(), inSight() + key);
  };

  test.each([
    ['24', 0, '24', '24', false],
    ['007', 0, '7', '7', false],
    ['2.5', 0, '2.5', 'NaN', true],
    ['12,5', 0, '12,5', 'NaN', true],
    ['-3', 0, '-3', 'NaN', true],
    ['1200', 0, '1200', '1200', true],
    ['12,5', 2, '12,5', '12.5', false],
    ['.5', 2, '.5', '0.5', false],
    ['0.05', 2, '0.05', '0.05', false],
    ['1.255', 2, '1.255', 'NaN', true],
    ['1.2.3', 2, '1.2.3', 'NaN', true],
  ])('%s with %d decimals stays in sight as %s and counts as %s', (keys, decimals, shown, number, isRed) => {
    const onChange = jest.fn();
    render(<ScreenWithNumber decimals={decimals} limit={999} onChange={onChange} />);
    typeKeys(keys);
    expect(inSight()).toBe(shown);
    expect(onChange).toHaveBeenLastCalledWith(number);
    const red = { color: COLOR_TOKENS.COMMS.NEGATIVE };
    if (isRed) expect(field()).toHaveStyle(red);
    else expect(field()).not.toHaveStyle(red);

    onChange.mockClear();
    for (const scanned of [BARCODE, `${shown}${BARCODE}`]) fireEvent.changeText(field(), scanned);
    expect(onChange).not.toHaveBeenCalled();
    expect(inSight()).toBe(shown);

    fireEvent(field(), 'focus');
    fireEvent.press(screen.getByTestId(CLEAR));
    expect(inSight()).toBe('');
  });

  test('gives way to another number from its screen', () => {
    const draw = (value: string) => <InputField decimals={0} onChange={jest.fn()} value={value} />;
    render(draw('3'));
    typeKeys('.');
    expect(inSight()).toBe('3.');
    screen.rerender(draw('8'));
    expect(inSight()).toBe('8');
  });
});

describe('quantity input', () => {
  test.each([
    [5, '4', '6'],
    [0, '-1', '1'],
    ['', '-1', '1'],
  ])('proposes one less and one more than %j, whatever the limit', (value, less, more) => {
    const onStep = jest.fn();
    render(<QuantityInput maxQty={5} onChange={jest.fn()} onChangeByButton={onStep} value={value} />);
    fireEvent.press(screen.getByTestId('minusBtnQtyInput'));
    fireEvent.press(screen.getByTestId('plusBtnQtyInput'));
    expect(onStep.mock.calls).toEqual([
      [less, 5, false],
      [more, 5, true],
    ]);
  });
});

test('the checkbox follows its default only upwards', () => {
  const onState = jest.fn();
  render(<Checkbox checkBoxText="Store" getCheckboxState={onState} />);
  const expectChecked = (checked: boolean) => expect(screen.getByRole('checkbox', { checked })).toBeTruthy();
  screen.rerender(<Checkbox checkBoxText="Store" getCheckboxState={onState} isDefaultChecked />);
  expectChecked(true);
  screen.rerender(<Checkbox checkBoxText="Store" getCheckboxState={onState} />);
  expectChecked(true);
  expect(onState).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  expectChecked(false);
  expect(onState.mock.calls).toEqual([[false]]);
});

describe('date input', () => {
  const date = new Date(2025, 0, 5);
  test.each([
    [{ show: true, date }, true],
    [{ show: false, date }, false],
    [{ show: true }, false],
    [{ show: true, date, disabled: true }, false],
  ])('opens the dialog only when asked to and able to: %j', (props, isOpen) => {
    const onPress = jest.fn();
    render(<DateInput {...props} maximumDate="" minimumDate="2025-01-02" onPress={onPress} />);
    const dialog = screen.queryByTestId('dateTimePickerInwardingEditPage');
    expect(dialog !== null).toBe(isOpen);
    if (dialog) {
      expect(dialog.props).toMatchObject({ minimumDate: new Date('2025-01-02'), maximumDate: undefined });
    }
    fireEvent.press(screen.getByTestId(TEST_IDS.DATE_INPUT.FOCUS));
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

describe('keypad', () => {
  const { NUMS, BACK, SUBMIT } = TEST_IDS.SHUFFLE_NUMERIC_KEYBOARD;
  const digits = () => screen.getAllByTestId(NUMS).map(({ props }) => props.accessibilityLabel);

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('has every digit once and keeps their places while it is used', () => {
    const onKeyPress = jest.fn();
    const onBackPress = jest.fn();
    const onSubmit = jest.fn();
    const handlers = { onKeyPress, onBackPress, onSubmit };
    render(<ShuffleKeyboard {...handlers} />);
    const places = digits();
    expect([...places].sort().join('')).toBe('0123456789');

    fireEvent.press(screen.getByLabelText('7'));
    fireEvent.press(screen.getByLabelText('7'));
    fireEvent.press(screen.getByTestId(BACK));
    fireEvent.press(screen.getByTestId(SUBMIT));
    expect(onKeyPress.mock.calls).toEqual([['7'], ['7']]);
    expect(onBackPress).toHaveBeenCalledTimes(1);
    expect(onSubmit).toHaveBeenCalledTimes(1);

    screen.rerender(<ShuffleKeyboard {...handlers} dismissKeyboard />);
    act(() => jest.advanceTimersByTime(255));
    expect(screen.queryAllByTestId(NUMS)).toEqual([]);
    screen.rerender(<ShuffleKeyboard {...handlers} />);
    expect(digits()).toEqual(places);
    screen.rerender(<ShuffleKeyboard {...handlers} disableShuffle />);
    expect(digits().join('')).toBe('1234567890');
  });
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { BottomConfirmationPrompt } from '../BottomConfirmationPrompt';
import { HalfCard } from '../HalfCard';
import { TEST_IDS } from '../testIds';
import { BottomSheet } from './BottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tapBeside = () => fireEvent.press(screen.getByLabelText('Close'));

test('a sheet that is down is out of reach, and one that is up only reports a tap beside it', () => {
  const onClose = jest.fn();
  const content = <Text>Content</Text>;
  render(<BottomSheet onClose={onClose}>{content}</BottomSheet>);
  expect(screen.queryByText('Content')).toBeNull();

  screen.rerender(
    <BottomSheet onClose={onClose} onExpand>
      {content}
    </BottomSheet>,
  );
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByText('Content'));
  expect(onClose).not.toHaveBeenCalled();
  tapBeside();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Content')).toBeOnTheScreen();
});

test('a tap beside a half card does what its first button does, even while that is disabled', () => {
  const onPress = jest.fn();
  const onHide = jest.fn();
  render(<HalfCard firstCta={{ onPress, isDisabled: true }} />);
  fireEvent.press(screen.getByTestId(TEST_IDS.HALF_CARD.FIRST_BUTTON));
  expect(onPress).not.toHaveBeenCalled();
  tapBeside();
  expect(onPress).toHaveBeenCalledTimes(1);

  screen.rerender(<HalfCard firstCta={{ onPress }} onHalfCardHideHandler={onHide} />);
  tapBeside();
  expect(onHide).toHaveBeenCalledTimes(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});

describe('confirmation prompt', () => {
  const { GO_BACK, BACKDROP, CONFIRM } = TEST_IDS.BOTTOM_CONFIRMATION_PROMPT;

  test.each([GO_BACK, BACKDROP])('reports its closing once, after it has slid away: %s', (closer) => {
    const onClose = jest.fn();
    render(<BottomConfirmationPrompt isProcessing onClose={onClose} />);
    fireEvent.press(screen.getByTestId(closer));
    act(() => jest.advanceTimersByTime(1000));
    expect(onClose).not.toHaveBeenCalled();

    screen.rerender(<BottomConfirmationPrompt onClose={onClose} />);
    fireEvent.press(screen.getByTestId(closer));
    fireEvent.press(screen.getByTestId(closer));
    act(() => jest.advanceTimersByTime(199));
    expect(onClose).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1000));
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('hands over the report reason only when it asks for one', () => {
    const onConfirm = jest.fn();
    render(<BottomConfirmationPrompt onConfirm={onConfirm} showReportIssueCheckbox />);
    fireEvent.press(screen.getByTestId(CONFIRM));
    fireEvent.press(screen.getByRole('radio', { name: 'Item(s) damaged' }));
    fireEvent.press(screen.getByTestId(CONFIRM));
    screen.rerender(<BottomConfirmationPrompt onConfirm={onConfirm} />);
    fireEvent.press(screen.getByTestId(CONFIRM));
    expect(onConfirm.mock.calls).toEqual([['Item(s) missing', false], ['Item(s) damaged', true], []]);
  });

  test.each([
    [{ totalQtyLeft: 5 }, 'x 5'],
    [{ totalQtyLeft: 5, selectedQty: 3 }, 'x 3'],
    [{ totalQtyLeft: 5, selectedQty: 0, showCapacity: true }, 'x 0 (out of 5)'],
  ])('shows the quantity of its product: %j', (props, text) => {
    const item = { sku_id: 'A-1,SKU1,0', copyFromSkuId: 'SKU1', name: 'Milk', variant: '500 ml' };
    render(<BottomConfirmationPrompt item={{ ...item, expiry_date: '2025-01-05' }} {...props} />);
    expect(screen.getByText('500 ml')).toBeOnTheScreen();
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByText('SKU ID: SKU1')).toBeOnTheScreen();
    expect(screen.getByText('EXP. Jan 5, 2025')).toBeOnTheScreen();
  });
});

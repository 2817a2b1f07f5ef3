import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { ErrorModal } from '../ErrorModal';
import { OKAlertModal } from '../OKAlertModal';
import { PinchToZoom } from '../PinchToZoom';
import { PINCH_GESTURE_ID, PINCH_TO_ZOOM_TEXT } from '../PinchToZoom/PinchableImage';
import { TEST_IDS } from '../testIds';
import { FullPageModal } from './FullPageModal';

const pressBack = (testId: string) => fireEvent(screen.getByTestId(testId), 'requestClose');

test('modals hand the back key to their caller and stay open', () => {
  const onCTAClick = jest.fn();
  const onDismiss = jest.fn();
  render(<OKAlertModal ctaTxt="OK" isVisible onCTAClick={onCTAClick} onDismiss={onDismiss} titlePart1="!" />);
  pressBack(TEST_IDS.MODAL_VIEW);
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(onCTAClick).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('OK'));
  expect(onCTAClick).toHaveBeenCalledTimes(1);
  expect(screen.getByText('!')).toBeOnTheScreen();

  const onClose = jest.fn();
  render(<ErrorModal ctaText="OK" onClose={onClose} show />);
  pressBack(TEST_IDS.MODAL_VIEW);
  fireEvent.press(screen.getByText('OK'));
  expect(onClose).toHaveBeenCalledTimes(2);

  render(<FullPageModal visible />);
  expect(() => pressBack(TEST_IDS.FULL_PAGE_MODAL)).not.toThrow();
});

test.each([
  [{ titlePart1: 'Wrong ', titlePart2: 'A-1', titlePart3: ' scanned' }, 'Wrong A-1 scanned'],
  [{ titlePart2: 'A-1' }, null],
])('the title of an alert needs more than its middle: %j', (parts, title) => {
  render(<OKAlertModal isVisible {...parts} />);
  if (title) expect(screen.getByRole('header')).toHaveTextContent(title);
  else expect(screen.queryByRole('header')).toBeNull();
});

// Analytics events are sent by this function, which Jest's environment lacks.
globalThis.requestIdleCallback = jest.fn();

test('each pinch goes on from the size that the last one left, between one and three times', () => {
  render(<PinchToZoom imageUrl="milk.png" visible />);
  const pinch = (...scales: number[]) =>
    act(() =>
      fireGestureHandler(getByGestureTestId(PINCH_GESTURE_ID), [
        { state: State.BEGAN, scale: 1 },
        { state: State.ACTIVE, scale: 1 },
        ...scales.map((scale) => ({ scale })),
        { state: State.END, scale: scales.at(-1) },
      ]),
    );
  const width = () => screen.getByTestId('pinchable-picture').props.style.width;
  expect(screen.getByText(PINCH_TO_ZOOM_TEXT.CTA)).toBeOnTheScreen();
  pinch(1.5, 2);
  expect(width()).toBe(600);
  expect(screen.queryByText(PINCH_TO_ZOOM_TEXT.CTA)).toBeNull();
  pinch(1.25);
  expect(width()).toBe(750);
  pinch(9);
  expect(width()).toBe(900);
  pinch(0.01);
  expect(width()).toBe(300);
});

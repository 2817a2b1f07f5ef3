import { act, render, screen } from '@testing-library/react-native';
import { Timer } from './Timer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('the end is reported once a countdown, a second after it shows', () => {
  const onTimerEnd = jest.fn();
  const draw = (seconds: number) => <Timer onTimerEnd={onTimerEnd} timeRemaining={seconds} />;
  const { rerender } = render(draw(3));
  pass(2);
  expect(screen.getByText('00:01 secs')).toBeTruthy();
  pass(1);
  expect(screen.getByText('00:00 secs')).toBeTruthy();
  expect(onTimerEnd).not.toHaveBeenCalled();
  pass(10);
  expect(onTimerEnd).toHaveBeenCalledTimes(1);

  rerender(draw(75));
  expect(screen.getByText('01:15 mins')).toBeTruthy();
  rerender(draw(0));
  pass(80);
  expect(onTimerEnd).toHaveBeenCalledTimes(2);
});

test('a device that slept shows the time that is really left', () => {
  render(<Timer timeRemaining={600} />);
  jest.setSystemTime(Date.now() + 300_000);
  pass(1);
  expect(screen.getByText('04:59 mins')).toBeTruthy();
});

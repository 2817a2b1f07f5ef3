import { act, render } from '@testing-library/react-native';
import { DatePicker } from './DatePicker';

const mockOpen = jest.fn();
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({
  open: (options: unknown) => mockOpen(options),
}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleTimePicker', () => ({}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleMaterialDatePicker', () => ({}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleMaterialTimePicker', () => ({}));
jest.mock('./errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));

const CHOSEN = new Date(2027, 0, 15);

test.each([
  ['OK gives the date', { action: 'dateSetAction', timestamp: +CHOSEN }, [{ type: 'set' }, CHOSEN]],
  ['CANCEL gives none', { action: 'dismissedAction' }, [{ type: 'dismissed' }]],
])('the dialog opens once however often its screen is drawn; %s', async (_, outcome, answer) => {
  let close = (_outcome: unknown) => {};
  mockOpen.mockReset().mockReturnValue(
    new Promise((resolve) => {
      close = resolve;
    }),
  );
  const onChange = jest.fn();
  const { rerender } = render(<DatePicker date={new Date(2026, 5, 1)} onChange={jest.fn()} />);
  rerender(<DatePicker date={new Date(2026, 5, 2)} onChange={onChange} />);
  await act(async () => close(outcome));

  expect(mockOpen).toHaveBeenCalledTimes(1);
  expect(onChange.mock.calls).toEqual([answer]);
});

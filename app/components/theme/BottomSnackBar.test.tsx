import { act, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { BottomSnackBar, BottomSnackBarHost } from './BottomSnackBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const show = (...message: Parameters<typeof BottomSnackBar>) => act(() => BottomSnackBar(...message));

test('a message stays for its own time, also when it replaces another; an empty one changes nothing', () => {
  render(<BottomSnackBarHost />);
  show('Wrong item', 3000);
  pass(2000);
  show('Saved', 0);
  show('', 1000);
  pass(9999);
  expect(screen.queryByText('Wrong item')).toBeNull();
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  pass(1);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a message shows once, in the window that lies on top', () => {
  const app = (hasWindow: boolean) => (
    <>
      <BottomSnackBarHost />
      {hasWindow && (
        <View testID="window">
          <BottomSnackBarHost />
        </View>
      )}
    </>
  );
  render(app(true));
  show('Offline');
  expect(screen.getAllByText('Offline')).toHaveLength(1);
  expect(within(screen.getByTestId('window')).getByText('Offline')).toBeOnTheScreen();
  screen.rerender(app(false));
  expect(screen.getAllByText('Offline')).toHaveLength(1);
});

import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { DateDialog } from '@/components/reusable/DateDialog';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { OKAlertModal } from '@/components/reusable/OKAlertModal';
import { Popup } from '@/components/reusable/Popup';
import { Button } from '@/components/theme/Button';
import { getCurrentRouteName, goBack, navigate, navigationRef } from './navigationService';
import { useScreenTimeout } from './screenFocus';
import { ScreenNames } from './screenNames';
import { useClose } from './useCloseScreen';

jest.mock('@/platform/DatePicker', () => ({
  DatePicker: () => require('react').createElement('Text', null, 'Time is up'),
}));
jest.useFakeTimers();

const {
  WELCOME: HOME,
  LOGIN_PART_ONE: BELOW,
  ORDER_HISTORY_SCREEN: WORK,
  PICKER_PRINTER_SETUP_SCREEN: COVER,
} = ScreenNames;
const Stack = createStackNavigator();
const Blank = () => null;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Opens `Work` over two other screens. */
function open(Work: ComponentType) {
  render(
    <NavigationContainer
      initialState={{ routes: [{ name: HOME }, { name: BELOW }, { name: WORK }] }}
      ref={navigationRef}
    >
      <Stack.Navigator>
        {[HOME, BELOW, WORK, COVER].map((name) => (
          <Stack.Screen component={name === WORK ? Work : Blank} key={name} name={name} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

test('the windows of a covered screen wait until the worker is back', () => {
  const message = <Text>Time is up</Text>;
  open(() => (
    <>
      <OKAlertModal content={message} isVisible />
      <Popup isVisible>{message}</Popup>
      <FullPageModal visible>{message}</FullPageModal>
      <DateDialog date={new Date()} onChange={() => {}} />
    </>
  ));
  // On the handheld a window shows even if its screen is hidden, so hidden elements count too.
  const shown = () => screen.queryAllByText('Time is up', { includeHiddenElements: true }).length;
  expect(shown()).toBe(4);
  act(() => navigate(COVER));
  expect(shown()).toBe(0);
  act(goBack);
  expect(shown()).toBe(4);
});

test('a screen that closes by time leaves the one above it alone, and closes once the worker has seen it', () => {
  open(() => {
    useScreenTimeout(useClose(), 2000);
    return null;
  });
  pass(1500);
  act(() => navigate(COVER));
  pass(5000);
  expect(getCurrentRouteName()).toBe(COVER);
  act(goBack);
  pass(1900);
  expect(getCurrentRouteName()).toBe(WORK);
  pass(100);
  expect(getCurrentRouteName()).toBe(BELOW);
});

test('two quick presses close one screen', () => {
  open(() => <Button onPress={useClose()} title="Leave" />);
  const button = screen.getByText('Leave');
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(getCurrentRouteName()).toBe(BELOW);
});

import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { MenuDrawer } from './MenuDrawer';

const { HANDLER_START_PAGE: MENU, HANDLER_APP_NAVIGATOR: WORK } = ScreenNames;

function Work() {
  const [isSending, setSending] = useState(false);
  useCloseScreen({ mustStay: isSending });
  return <Text onPress={() => setSending(!isSending)}>Send</Text>;
}

test('no finger pulls the menu in while the worker must stay', () => {
  registerRoutes({}, { [MENU]: { [WORK]: () => Work } });
  render(
    <NavigationContainer>
      <MenuDrawer of={MENU} />
    </NavigationContainer>,
  );
  const canPull = () =>
    screen.UNSAFE_getAllByType(GestureDetector).some(({ props }) => props.gesture.config.enabled);
  expect(canPull()).toBe(true);
  fireEvent.press(screen.getByText('Send'));
  expect(canPull()).toBe(false);
  fireEvent.press(screen.getByText('Send'));
  expect(canPull()).toBe(true);
});

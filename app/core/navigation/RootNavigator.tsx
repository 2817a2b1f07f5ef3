import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { freshForEachSubject } from './freshForEachSubject';
import type { RouteParams } from './routeParams';
import { rootRoutes, routesOf } from './routes';
import { type RouteName, ScreenNames } from './screenNames';
import { STACK_OPTIONS } from './stackOptions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS = { ...STACK_OPTIONS, headerShown: false };

const OWN_OPTIONS: Partial<Record<RouteName, StackNavigationOptions>> = {
  // It lies under the splash screen, where a fade would only take time.
  [ScreenNames.WELCOME]: { animation: 'none' },
  [ScreenNames.PUTAWAY_ITEMS]: { gestureEnabled: false },
};

/** The root stack. Its screens draw their own headers. */
export function RootNavigator() {
  return (
    <Stack.Navigator screenLayout={freshForEachSubject} screenOptions={OPTIONS}>
      {routesOf(rootRoutes).map(({ name, getComponent }) => (
        <Stack.Screen getComponent={getComponent} key={name} name={name} options={OWN_OPTIONS[name]} />
      ))}
    </Stack.Navigator>
  );
}

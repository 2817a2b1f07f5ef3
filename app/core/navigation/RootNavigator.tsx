import { createStackNavigator } from '@react-navigation/stack';
import { freshForEachSubject } from './freshForEachSubject';
import type { RouteParams } from './routeParams';
import { rootRoutes, routesOf } from './routes';
import { ScreenNames } from './screenNames';
import { STACK_OPTIONS } from './stackOptions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS = { ...STACK_OPTIONS, headerShown: false };

/** The root stack. Its screens draw their own headers. */
export function RootNavigator() {
  return (
    <Stack.Navigator screenLayout={freshForEachSubject} screenOptions={OPTIONS}>
      {routesOf(rootRoutes).map(({ name, getComponent }) => (
        <Stack.Screen
          getComponent={getComponent}
          key={name}
          name={name}
          options={name === ScreenNames.PUTAWAY_ITEMS ? { gestureEnabled: false } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}

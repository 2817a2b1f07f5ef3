import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { RouteParams } from '@/core/navigation/routeParams';
import { routesInside } from '@/core/navigation/routes';
import type { RouteName } from '@/core/navigation/screenNames';
import { STACK_OPTIONS } from '@/core/navigation/stackOptions';

const Stack = createStackNavigator<RouteParams>();

const OPTIONS: StackNavigationOptions = { ...STACK_OPTIONS, headerShown: false, title: '' };

interface Props {
  /** The route of this navigator. */
  of: RouteName;
  /** Options of single screens. */
  options?: Partial<Record<RouteName, StackNavigationOptions>>;
}

/** A stack of screens that draw their own headers. */
export function ScreenStack({ of, options = {} }: Props) {
  return (
    <Stack.Navigator screenOptions={OPTIONS}>
      {routesInside(of).map(({ name, getComponent }) => (
        <Stack.Screen getComponent={getComponent} key={name} name={name} options={options[name]} />
      ))}
    </Stack.Navigator>
  );
}

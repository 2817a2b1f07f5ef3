import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { freshForEachSubject } from '@/core/navigation/freshForEachSubject';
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
  /** Leaves the navigator's other screens out. */
  only?: RouteName;
  /** Screens that every order has for itself, so that several can be open. */
  eachOrder?: readonly RouteName[];
}

function orderOf({ params }: { params?: object }) {
  const { orderId, orderJobId }: { orderId?: string; orderJobId?: string } = params ?? {};
  return orderId ?? orderJobId;
}

/** A stack of screens that draw their own headers. */
export function ScreenStack({ of, options = {}, only, eachOrder = [] }: Props) {
  return (
    <Stack.Navigator screenLayout={freshForEachSubject} screenOptions={OPTIONS}>
      {routesInside(of)
        .filter(({ name }) => !only || name === only)
        .map(({ name, getComponent }) => (
          <Stack.Screen
            getComponent={getComponent}
            getId={eachOrder.includes(name) ? orderOf : undefined}
            key={name}
            name={name}
            options={options[name]}
          />
        ))}
    </Stack.Navigator>
  );
}

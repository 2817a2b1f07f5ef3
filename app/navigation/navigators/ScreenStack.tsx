import { CommonActions } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentProps } from 'react';
import { freshForEachSubject, orderOf } from '@/core/navigation/freshForEachSubject';
import type { RouteParams } from '@/core/navigation/routeParams';
import { routesInside } from '@/core/navigation/routes';
import type { RouteName } from '@/core/navigation/screenNames';
import { STACK_OPTIONS } from '@/core/navigation/stackOptions';

const Stack = createStackNavigator<RouteParams>();

type StackListeners = ComponentProps<typeof Stack.Navigator>['screenListeners'];

const OPTIONS: StackNavigationOptions = { ...STACK_OPTIONS, headerShown: false, title: '' };

interface Props {
  /** The route of this navigator. */
  of: RouteName;
  options?: Partial<Record<RouteName, StackNavigationOptions>>;
  /** Leaves the navigator's other screens out. */
  only?: RouteName;
  /** Screens that every order has for itself: they open over those of another order. */
  eachOrder?: readonly RouteName[];
}

/**
 * Keeps open the screens of two orders: of the one in front, and of the one that it has interrupted. Where the
 * store assigns the orders, a picker may never go home between them, and the screens of all would stay open.
 */
const closeOlderOrders: StackListeners = ({ navigation }) => ({
  state() {
    // The event's own state may be outdated: the new screen may have opened the next one at once.
    const state = navigation.getState();
    const newestFirst = new Set(state.routes.map(orderOf).filter(Boolean).reverse());
    const older = [...newestFirst].slice(2);
    if (older.length === 0) return;
    const routes = state.routes.filter((route) => !older.includes(orderOf(route)));
    navigation.dispatch(CommonActions.reset({ ...state, index: routes.length - 1, routes }));
  },
});

/** A stack of screens that draw their own headers. */
export function ScreenStack({ of, options = {}, only, eachOrder }: Props) {
  return (
    <Stack.Navigator
      screenLayout={freshForEachSubject}
      screenListeners={eachOrder && closeOlderOrders}
      screenOptions={OPTIONS}
    >
      {routesInside(of)
        .filter(({ name }) => !only || name === only)
        .map(({ name, getComponent }) => (
          <Stack.Screen
            getComponent={getComponent}
            getId={eachOrder?.includes(name) ? orderOf : undefined}
            key={name}
            name={name}
            options={options[name]}
          />
        ))}
    </Stack.Navigator>
  );
}

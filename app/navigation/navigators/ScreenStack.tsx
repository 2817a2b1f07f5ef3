import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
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
  /** Screens that every order has for itself: they open over those of another order. */
  eachOrder?: readonly RouteName[];
}

function orderOf({ params }: { params?: object }) {
  const { orderId, orderJobId }: { orderId?: string; orderJobId?: string } = params ?? {};
  return orderId ?? orderJobId;
}

/**
 * Keeps open the screens of two orders: of the one in front, and of the one that it has interrupted. Where the
 * store assigns the orders, a picker may never go home between them, and the screens of all would stay open.
 */
const closeOlderOrders = <Action extends NavigationAction>(
  router: Router<StackNavigationState<RouteParams>, Action>,
): Partial<typeof router> => ({
  getStateForAction(state, action, options) {
    const next = router.getStateForAction(state, action, options);
    if (next?.stale !== false) return next;
    const newestFirst = new Set(next.routes.map(orderOf).filter(Boolean).reverse());
    const older = [...newestFirst].slice(2);
    const routes = next.routes.filter((route) => !older.includes(orderOf(route)));
    return { ...next, index: routes.length - 1, routes };
  },
});

/** A stack of screens that draw their own headers. */
export function ScreenStack({ of, options = {}, only, eachOrder }: Props) {
  return (
    <Stack.Navigator
      screenLayout={freshForEachSubject}
      screenOptions={OPTIONS}
      UNSTABLE_router={eachOrder && closeOlderOrders}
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

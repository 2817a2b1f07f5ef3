import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  StackActions,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useMemo } from 'react';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { wait } from '@/core/utils/commonUtils';
import type { ParamsArgument, RouteParams } from './routeParams';
import type { RouteName } from './screenNames';

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Goes back to a screen that is already open instead of opening it a second time. */
const REOPEN = { pop: true };

const LAST_ATTEMPT = 6;
const secondsAfterAttempt = (attempt: number) => Math.max(Math.min(2 ** (attempt + 1), 600), 1);

const open = (name: RouteName, params?: object) =>
  navigationRef.dispatch(CommonActions.navigate(name, params, REOPEN));

export function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

export function navigate<Route extends RouteName>(name: Route, ...[params]: ParamsArgument<Route>) {
  if (navigationRef.isReady()) open(name, params);
}

export const navigateScreen = navigate;

/**
 * Opens a route although the navigation container may not exist yet. `mayOpen` can hold it back longer. After
 * two minutes it gives up.
 */
export function navigateWithRetry<Route extends RouteName>(
  name: Route,
  params?: RouteParams[Route],
  mayOpen: () => boolean = () => true,
) {
  const attempt = async (turn: number): Promise<void> => {
    if (navigationRef.isReady() && mayOpen()) open(name, params);
    else if (turn < LAST_ATTEMPT) {
      await wait(secondsAfterAttempt(turn) * 1000);
      await attempt(turn + 1);
    }
  };
  attempt(1);
}

export function reset(name: RouteName) {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name }] });
}

export const resetNavigation = reset;

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export function nestedNavigateScreen<Route extends RouteName>(
  parent: RouteName,
  name: Route,
  ...[params]: ParamsArgument<Route>
) {
  if (navigationRef.isReady()) open(parent, { screen: name, params, ...REOPEN });
}

export function nestedResetScreen<Route extends RouteName>(
  parent: RouteName,
  name: Route,
  ...[params]: ParamsArgument<Route>
) {
  if (!navigationRef.isReady()) return;
  const nested = { index: 0, routes: [{ name, params }] };
  navigationRef.resetRoot({ index: 0, routes: [{ name: parent, state: nested }] });
}

export function replaceCurrentScreen<Route extends RouteName>(
  name: Route,
  ...[params]: ParamsArgument<Route>
) {
  dispatch(StackActions.replace(name, params));
}

export const popNavigation = (count: number) => dispatch(StackActions.pop(count));

/** Merges parameters into those of the focused route; one that is undefined is cleared. */
export const setNavigationParams = (params: object) => dispatch(CommonActions.setParams(params));

const currentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

export const getCurrentRouteName = (): string => currentRoute()?.name ?? ERROR_TEXTS.SCREEN_NOT_FOUND;

export const getCurrentRouteParams = (): object | undefined => currentRoute()?.params;

/** The navigation object of the calling screen. Its `navigate`, too, goes back to a screen that is open. */
export function useNavigationWrapper() {
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  return useMemo(
    () => ({
      ...navigation,
      navigate: <Route extends RouteName>(name: Route, ...[params]: ParamsArgument<Route>) =>
        navigation.dispatch(CommonActions.navigate(name, params, REOPEN)),
    }),
    [navigation],
  );
}

const NO_PARAMS = {};

/** Name and parameters of the calling screen's route. */
export function useRouteWrapper<Route extends RouteName>() {
  const route = useRoute();
  return { name: route.name, params: (route.params ?? NO_PARAMS) as NonNullable<RouteParams[Route]> };
}

export const useIsFocusedWrapper = (): boolean => useIsFocused();

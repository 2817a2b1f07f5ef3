import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useMemo } from 'react';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { wait } from '@/core/utils/wait';
import type { ParamsArgument, RouteParams } from './routeParams';
import { pathTo } from './routes';
import { type RouteName, ScreenNames } from './screenNames';

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Goes back to a screen that is already open instead of opening it a second time. */
const REOPEN = { pop: true };

const LAST_ATTEMPT = 6;
const secondsAfterAttempt = (attempt: number) => Math.max(Math.min(2 ** (attempt + 1), 600), 1);

type State = NavigationState | PartialState<NavigationState>;

/** Whether a navigator around the focused screen has the route, which then opens by its name alone. */
function isWithinReach(name: RouteName, state: State | undefined = navigationRef.getRootState()): boolean {
  if (!state) return false;
  const nested = state.routes[state.index ?? 0]?.state;
  return state.routeNames?.includes(name) || (nested !== undefined && isWithinReach(name, nested));
}

/** The navigators below `parent` that lead to a route, and the route itself. */
function pathBelow(parent: RouteName, name: RouteName) {
  const path = pathTo(name);
  return path.includes(parent) ? path.slice(path.indexOf(parent) + 1) : [name];
}

/** The parameters with which the first navigator of a path opens the rest of it. */
const openingParams = (path: RouteName[], params?: object) =>
  path.reduceRight<object | undefined>((inner, screen) => ({ screen, params: inner, ...REOPEN }), params);

function open(name: RouteName, params?: object) {
  const [first = name, ...rest] = isWithinReach(name) ? [name] : pathTo(name);
  navigationRef.dispatch(CommonActions.navigate(first, openingParams(rest, params), REOPEN));
}

function resetTo(path: RouteName[], params?: object) {
  const state = path.reduceRight<PartialState<NavigationState> | undefined>(
    (inner, name) => ({ index: 0, routes: [inner ? { name, state: inner } : { name, params }] }),
    undefined,
  );
  if (state) navigationRef.resetRoot(state);
}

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

/** Leaves the route as the only one open, inside its navigators if it has any. */
export function reset(name: RouteName) {
  if (navigationRef.isReady()) resetTo(pathTo(name));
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
  if (navigationRef.isReady()) open(parent, openingParams(pathBelow(parent, name), params));
}

export function nestedResetScreen<Route extends RouteName>(
  parent: RouteName,
  name: Route,
  ...[params]: ParamsArgument<Route>
) {
  if (navigationRef.isReady()) resetTo([parent, ...pathBelow(parent, name)], params);
}

/** Leaves the picker's home as the only screen open. */
export const resetToPickerHome = () =>
  nestedResetScreen(ScreenNames.PICKER_PAGES_WITH_DRAWER, ScreenNames.PICKER_HOMESCREEN);

export function replaceCurrentScreen<Route extends RouteName>(
  name: Route,
  ...[params]: ParamsArgument<Route>
) {
  dispatch(StackActions.replace(name, params));
}

/** Opens a screen of the focused stack on top, even if it is open further below. A second press opens no second one. */
export function pushScreen<Route extends RouteName>(name: Route, ...[params]: ParamsArgument<Route>) {
  if (getCurrentRouteName() !== name) dispatch(StackActions.push(name, params));
}

export const popNavigation = (count: number) => dispatch(StackActions.pop(count));

/** Merges parameters into those of the focused route; one that is undefined is cleared. */
export const setNavigationParams = (params: object) => dispatch(CommonActions.setParams(params));

/** Opens or closes the side menu of the focused screen. */
export const toggleDrawer = () => dispatch(DrawerActions.toggleDrawer());

const currentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

export const getCurrentRouteName = (): string => currentRoute()?.name ?? ERROR_TEXTS.SCREEN_NOT_FOUND;

export const getCurrentRouteParams = (): object | undefined => currentRoute()?.params;

/** Whether a screen of the root stack is open, be it below others. */
export const isScreenOpen = (name: RouteName) =>
  navigationRef.getRootState()?.routes.some((route) => route.name === name);

/**
 * The navigation object of the calling screen. Like `navigateScreen`, its `navigate` goes back to a screen
 * that is already open. But it reaches only the screens of the navigators around the calling one: for others
 * use `navigateScreen`.
 */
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

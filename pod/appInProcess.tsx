import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
  useRoute,
} from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/core/navigation/navigationService';
import type { UserRole } from '@/core/session/authTypes';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import type { connectPod } from './inProcess';
import { STORE } from './store/stores';

/** The app as unit tests run it against a connected pod: its own state, and screens that draw nothing. */

/** Gives the app its store, without Redux Toolkit's checks at each action: they take longer than all else. */
export const openUncheckedStore = () =>
  fillStore(
    configureStore({
      reducer: rootReducer,
      middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
    }) as AppStore,
  );

/** Logs a worker in, at the pod and in the app. Gives the login's token. */
export function logInToApp(
  { logIn }: Pick<ReturnType<typeof connectPod>, 'logIn'>,
  mobile: string,
  userRole: UserRole,
) {
  const { data: user, tid } = logIn(mobile, userRole);
  store.dispatch({ type: 'UPDATE_AUTH_STORE', payload: { user, tid, userRole, storeId: STORE.id } });
  return tid;
}

const { Navigator, Screen } = createNavigatorFactory(({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return (
    <NavigationContent>
      {state.routes.map(({ key }) => (
        <Fragment key={key}>{descriptors[key]?.render()}</Fragment>
      ))}
    </NavigationContent>
  );
})();

/** A stack whose covered screens stay mounted, as on the device. */
export const stackOf = (screens: Record<string, ComponentType>) => () => (
  <Navigator>
    {Object.entries(screens).map(([name, component]) => (
      <Screen component={component} key={name} name={name} />
    ))}
  </Navigator>
);

const controllers: Record<string, () => unknown> = {};
const seenLast = {};

function StandIn() {
  const { name } = useRoute();
  const useController = controllers[name] ?? (() => undefined);
  Object.assign(seenLast, { [name]: useController() });
  return null;
}

/**
 * Screens that draw nothing and only run their controllers. `seen` holds what each controller returned last:
 * all that a worker can see and press there.
 */
export function standIn<Screens extends Record<string, () => unknown>>(screens: Screens) {
  Object.assign(controllers, screens);
  const seen = seenLast as { [Name in keyof Screens]: ReturnType<Screens[Name]> };
  return { seen, App: stackOf(Object.fromEntries(Object.keys(screens).map((name) => [name, StandIn]))) };
}

export const renderApp = (Root: ComponentType) =>
  render(
    <Provider store={store as AppStore}>
      <NavigationContainer ref={navigationRef}>
        <Root />
      </NavigationContainer>
    </Provider>,
  );

import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import { type ComponentType, Fragment, type ReactNode } from 'react';

const Stack = createNavigatorFactory(function Screens(props: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const screens = state.routes.map(({ key }) => <Fragment key={key}>{descriptors[key]?.render()}</Fragment>);
  return <NavigationContent>{screens}</NavigationContent>;
})();

/** For unit tests that go from screen to screen: the app's stack, without headers, gestures and animations. */
export const stackOf = (screens: Record<string, ComponentType>) => () => (
  <Stack.Navigator>
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen component={component} key={name} name={name} />
    ))}
  </Stack.Navigator>
);

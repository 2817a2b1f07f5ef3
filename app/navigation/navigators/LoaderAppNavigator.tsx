import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { RouteParams } from '@/core/navigation/routeParams';
import { routesInside } from '@/core/navigation/routes';
import { ScreenNames, ScreenTitleNames } from '@/core/navigation/screenNames';
import { STACK_OPTIONS } from '@/core/navigation/stackOptions';
import { useClose } from '@/core/navigation/useCloseScreen';

const Stack = createStackNavigator<RouteParams>();

function Header() {
  const close = useClose();
  return (
    <HeaderBarCustom2
      action1Type={ActionType.BACK}
      navigationHeader
      onAction1={close}
      title={ScreenTitleNames.SELECT_TASKS}
    />
  );
}

const OPTIONS: StackNavigationOptions = {
  ...STACK_OPTIONS,
  title: '',
  headerStyle: { backgroundColor: Colors.DarkBlue, height: 56 },
  headerTintColor: Colors.WHITE,
  headerLeft: () => <Header />,
};

/** The put-away tasks of one job. */
export function LoaderAppNavigator() {
  const { params } = useRouteWrapper<typeof ScreenNames.LOADER_PAGES_WITH_DRAWER>();
  const initialParams = { jobId: params.jobId ?? '' };
  return (
    <Stack.Navigator screenOptions={OPTIONS}>
      {routesInside(ScreenNames.LOADER_PAGES_WITH_DRAWER).map(({ name, getComponent }) => (
        <Stack.Screen getComponent={getComponent} initialParams={initialParams} key={name} name={name} />
      ))}
    </Stack.Navigator>
  );
}

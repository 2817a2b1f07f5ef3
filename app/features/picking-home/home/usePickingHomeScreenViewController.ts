import { type DrawerNavigationProp, getDrawerStatusFromState } from '@react-navigation/drawer';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { nestedNavigateScreen, useIsFocusedWrapper } from '@/core/navigation/navigationService';
import type { RouteParams } from '@/core/navigation/routeParams';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRolePicker } from '@/core/session/userRules';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { PICKING_TEXTS } from '@/orders/texts';
import type { OrderJobGroup } from '@/orders/types';
import { usePickingViewModel } from '../usePickingViewModel';
import { openJobGroup } from './openJobGroup';
import { useHomeFetches } from './useHomeFetches';
import { useHomeImpression } from './useHomeImpression';
import { useStoreSwitch } from './useStoreSwitch';

const { logClick } = createScreenEvents(ScreenNamesForInstrumentation.HOME, Defaults.CONTEXT);

const navigateToPerformanceScreen = () =>
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_PERFORMANCE_SCREEN);
const navigateToIncentiveScreen = () =>
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_INCENTIVE_SCREEN);

function useMenu() {
  const navigation = useNavigation<DrawerNavigationProp<RouteParams>>();
  return useCallback(() => {
    const isOpen = getDrawerStatusFromState(navigation.getState()) === 'open';
    navigation.toggleDrawer();
    logClick(ObjectNames[isOpen ? 'CLOSE-MENU' : 'OPEN-MENU']);
  }, [navigation]);
}

export function usePickingHomeScreenViewController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const {
    user,
    userInfo,
    jobGroups,
    isStoreOpen,
    storeStatus,
    authorizedToPerformStoreActions,
    pickerMetrics,
    pickerIncentives,
    gigV3Enabled,
    gigV4Enabled,
  } = usePickingViewModel(
    'user',
    'userInfo',
    'jobGroups',
    'isStoreOpen',
    'storeStatus',
    'authorizedToPerformStoreActions',
    'pickerMetrics',
    'pickerIncentives',
    'gigV3Enabled',
    'gigV4Enabled',
  );
  const { checkCelebrations, askToCloseStore, closeImpression, ...impression } = useHomeImpression();
  const fetches = useHomeFetches(isFocused, checkCelebrations);
  const { closeStore, openStore, isSwitching } = useStoreSwitch(isFocused, askToCloseStore);
  const [firstName] = userInfo?.name?.split(' ') ?? [];

  return {
    ...impression,
    closeImpression,
    closeStoreSwitchPopup: closeImpression,
    onConfirmStoreSwitchPopup: useCallback(() => {
      closeImpression();
      closeStore();
    }, [closeImpression, closeStore]),
    openStore,
    user,
    userInfo,
    jobGroups,
    ...fetches,
    isStoreOpen: storeStatus && isStoreOpen,
    isSwitching,
    showStoreCloseMsg: storeStatus !== null && !isStoreOpen && authorizedToPerformStoreActions,
    pickerMetrics,
    pickerIncentives,
    gigV3Enabled,
    gigV4Enabled,
    getName: isRolePicker(userInfo) && firstName ? firstName + PICKING_TEXTS.GOING_GOOD : null,
    openDrawer: useMenu(),
    onOrderGroupSelected: useCallback((group: OrderJobGroup) => dispatch(openJobGroup(group)), [dispatch]),
    navigateToPerformanceScreen,
    navigateToIncentiveScreen,
  };
}

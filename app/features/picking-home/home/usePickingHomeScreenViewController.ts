import { type DrawerNavigationProp, getDrawerStatusFromState } from '@react-navigation/drawer';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useDispatchWrapper } from '@/components/theme/storeHooks';
import { useInterval } from '@/components/theme/timerHooks';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { reportText } from '@/core/logging/reportText';
import {
  nestedNavigateScreen,
  setNavigationParams,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import type { RouteParams } from '@/core/navigation/routeParams';
import { ScreenNames } from '@/core/navigation/screenNames';
import { usePoll } from '@/core/requests/usePoll';
import { useRequest } from '@/core/requests/useRequest';
import { isRolePicker } from '@/core/utils/commonUtils';
import { getPollTimerMs, isStoreStatusPollingCalledWithinInterval } from '../jobGroupRules';
import { PICKING_TEXTS } from '../texts';
import type { OrderJobGroup } from '../types';
import { usePickingViewModel } from '../usePickingViewModel';
import { canOpenJobGroup, openJobGroup } from './openJobGroup';
import { useHomeImpression } from './useHomeImpression';

const { HOME } = ScreenNamesForInstrumentation;

const navigateToPerformanceScreen = () =>
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_PERFORMANCE_SCREEN);
const navigateToIncentiveScreen = () =>
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_INCENTIVE_SCREEN);

/** Keeps the home's orders, store state and figures fresh while it is in front. */
function useHomeFetches(isFocused: boolean, checkCelebrations: () => void) {
  const { tid, storeId, user, gigV3Enabled, pickerMetrics, ...model } = usePickingViewModel(
    'tid',
    'storeId',
    'user',
    'gigV3Enabled',
    'pickerMetrics',
  );
  const isReady = isFocused && tid !== '' && storeId !== '';
  const period = isReady && getPollTimerMs(user);
  const ticks = useRef(0);

  const fetchJobs = usePoll(() => model.fetchActiveJobs({ redirectToOrderScreen: true }), period);
  useInterval(() => {
    checkCelebrations();
    if (isStoreStatusPollingCalledWithinInterval(ticks.current)) {
      ticks.current += 1;
    } else {
      model.fetchStoreStatus();
      ticks.current = 0;
    }
  }, period);

  const onVisit = useEffectEvent(() => {
    fetchJobs();
    model.fetchStoreStatus();
    checkCelebrations();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another login or store has other orders
  useEffect(() => {
    if (isReady) onVisit();
  }, [isReady, tid, storeId]);

  const { fetchPickerMetrics } = model;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another login or store has other figures
  useEffect(() => {
    if (isReady && gigV3Enabled !== null && isRolePicker(user)) fetchPickerMetrics();
  }, [isReady, tid, storeId, user, gigV3Enabled, fetchPickerMetrics]);

  useEffect(() => {
    if (!pickerMetrics) return;
    logGTMEvent({
      screenName: HOME,
      context: ObjectNames.DAILY_LOGIN_HOUR,
      objectName: ObjectNames.DAILY_LOGIN_HOUR,
      objectValue: reportText(pickerMetrics),
    });
  }, [pickerMetrics]);
}

/** Opens and closes the store; the side menu asks for it through the route. */
function useStoreSwitch(isFocused: boolean, askToCloseStore: () => void) {
  const { params } = useRouteWrapper<typeof ScreenNames.PICKER_HOMESCREEN>();
  const { isStoreOpen, updateStoreStatus } = usePickingViewModel('isStoreOpen');
  const { run: switchStore } = useRequest(updateStoreStatus);
  const isAsked = isFocused && params.showStoreSwitchPopup !== undefined;

  const onAsked = useEffectEvent(() => {
    setNavigationParams({ showStoreSwitchPopup: undefined });
    if (isStoreOpen) askToCloseStore();
    else switchStore();
  });
  useEffect(() => {
    if (isAsked) onAsked();
  }, [isAsked]);

  return switchStore;
}

function useMenu() {
  const navigation = useNavigation<DrawerNavigationProp<RouteParams>>();
  return useCallback(() => {
    const isOpen = getDrawerStatusFromState(navigation.getState()) === 'open';
    navigation.toggleDrawer();
    logGTMEvent({
      screenName: HOME,
      context: Defaults.CONTEXT,
      objectName: ObjectNames[isOpen ? 'CLOSE-MENU' : 'OPEN-MENU'],
    });
  }, [navigation]);
}

export function usePickingHomeScreenViewController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { userInfo, jobGroups, storeStatus, authorizedToPerformStoreActions, ...model } = usePickingViewModel(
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
  useHomeFetches(isFocused, checkCelebrations);
  const switchStore = useStoreSwitch(isFocused, askToCloseStore);
  const [firstName] = userInfo?.name?.split(' ') ?? [];

  return {
    ...impression,
    closeImpression,
    closeStoreSwitchPopup: closeImpression,
    onConfirmStoreSwitchPopup: useCallback(() => {
      closeImpression();
      switchStore();
    }, [closeImpression, switchStore]),
    user: model.user,
    userInfo,
    isStoreOpen: model.isStoreOpen,
    pickerMetrics: model.pickerMetrics,
    pickerIncentives: model.pickerIncentives,
    gigV3Enabled: model.gigV3Enabled,
    gigV4Enabled: model.gigV4Enabled,
    jobGroups: useMemo(() => jobGroups.filter(canOpenJobGroup), [jobGroups]),
    showStoreCloseMsg: storeStatus !== null && !model.isStoreOpen && authorizedToPerformStoreActions,
    getName: isRolePicker(userInfo) && firstName ? firstName + PICKING_TEXTS.GOING_GOOD : null,
    openDrawer: useMenu(),
    onOrderGroupSelected: useCallback((group: OrderJobGroup) => dispatch(openJobGroup(group)), [dispatch]),
    navigateToPerformanceScreen,
    navigateToIncentiveScreen,
  };
}

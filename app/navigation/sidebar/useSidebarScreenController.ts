import { useCallback, useMemo, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { IPrimarySkillType, type LoggedInUser } from '@/core/session/authTypes';
import { useLatest } from '@/core/utils/timerHooks';
import { isLengthyArray } from '@/core/utils/valueChecks';
import {
  filterSideMenuOptions,
  SIDE_MENU_OPTIONS,
  type SideMenuOption,
  type SideSubMenuOption,
} from './sideMenuOptions';
import { type MenuProps, useMenuActions } from './useMenuActions';
import { useSidebarViewModel } from './useSidebarViewModel';

const { logClick } = createScreenEvents(Screens.SIDEBAR_MENU_NATIVE_V2, Screens.SIDEBAR_MENU_NATIVE);

function logLogout() {
  logClick(ObjectNames.LOGOUT);
  recordNREvent({ eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_SIDEBAR_V2 });
}

function logNavigation({ title, roles, types }: SideMenuOption) {
  logClick(title, { title, roles, types });
  recordNREvent({
    eventName: NR_EVENT_NAMES.SIDEBAR_NAVIGATE,
    sceenName: title,
  });
}

const roleText = (user: LoggedInUser | null) =>
  user?.primarySkillType === IPrimarySkillType.PHARMACIST
    ? IPrimarySkillType.PHARMACIST
    : (user?.role || user?.type || '').toUpperCase();

export function useSidebarScreenController(props: MenuProps) {
  const { navigation } = props;
  const values = useSidebarViewModel();
  const { user, storeStatus, authorizedToPerformStoreActions, isStoreOpen } = values;
  const list = useMemo(() => filterSideMenuOptions(values.user, SIDE_MENU_OPTIONS(values)), [values]);
  /** By the row's place in the list. */
  const [dropdownState, setDropdownState] = useState<Record<string, boolean>>({});

  // The rows share one lasting handler, so that a new count redraws only its own row.
  const latestList = useLatest(list);

  const onNavigate = useCallback(
    (position: number) => {
      const option = latestList.current[position];
      if (!option) return;
      if (isLengthyArray(option.subMenuOptions)) {
        setDropdownState((state) => ({ ...state, [position]: !state[position] }));
        return;
      }
      option.handler?.();
      navigation.closeDrawer();
      logNavigation(option);
    },
    [latestList, navigation],
  );

  const onNavigateSubMenu = ({ handler }: SideSubMenuOption) => {
    handler();
    navigation.closeDrawer();
  };

  const showSubMenu = (position: number, { subMenuOptions }: SideMenuOption) =>
    dropdownState[position] === true && isLengthyArray(subMenuOptions);

  return {
    ...useMenuActions(props, logLogout),
    userName: user?.name ?? '',
    role: roleText(user),
    mobile: user?.mobile ?? '',
    list,
    showStoreToggle: Boolean(storeStatus) && authorizedToPerformStoreActions,
    isStoreOpen,
    onNavigate,
    onNavigateSubMenu,
    showSubMenu,
  };
}

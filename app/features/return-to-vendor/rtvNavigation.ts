import { nestedResetScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';

/** Leaves the list of returns as the only screen open. */
export const goToRTVHomeScreen = () =>
  nestedResetScreen(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR, ScreenNames.RTV_NAVIGATOR);

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { attempt } from '@/core/logging/attempt';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { LOAD_TIME_APIS, startPerfMarker, stopPerfMarker } from '@/core/logging/monitorEvents';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { MavloSDKModule } from '@/platform/hostModules';
import type { AnnouncementDetails } from '@/platform/hostModuleTypes';
import { expectReturn } from '@/platform/ownWindow';
import { DefaultValues } from './trainingVocabulary';

interface MavloUser {
  userId: string;
  name?: string;
  role?: string;
  storeId?: string;
  city?: string;
  onSuccess: (isAccepted: boolean) => void;
  onFailure?: (error: unknown) => void;
}

/** Logs the worker into the training SDK. */
export async function authenticateMavloUser(user: MavloUser) {
  let isAccepted: boolean;
  try {
    isAccepted = await MavloSDKModule.authenticateMavloUser(
      user.userId,
      user.name || DefaultValues.NAME,
      user.role || DefaultValues.ROLE,
      user.storeId || DefaultValues.STORE_ID,
      user.city || DefaultValues.CITY,
    );
  } catch (error) {
    user.onFailure?.(error);
    return;
  }
  user.onSuccess(isAccepted);
}

/** An error in a press handler would end the app, and the host app may lack the SDK. */
function openPage(open: () => void) {
  expectReturn();
  try {
    open();
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
  }
}

export const navigateToMavloSDKLnDPage = () => openPage(() => MavloSDKModule.navigateToMavloLnDView());

export const navigateToMavloAnnouncementPage = () =>
  openPage(() => MavloSDKModule.navigateToMavloAnnouncementView());

/** Takes the announcement as JSON text. */
export const navigateToMavloSingleAnnouncementPage = (announcement: string) =>
  openPage(() => MavloSDKModule.navigateToMavloSingleAnnouncementView(announcement));

/** Asks the SDK for its announcements. Without an answer the caller hears nothing and keeps what it has. */
export async function getMavloSDKAnnouncementDetails(onDetails: (details: AnnouncementDetails) => void) {
  const marker = LOAD_TIME_APIS.GET_MAVLO_ANNOUNCEMENT_DETAILS;
  startPerfMarker(marker);
  const details = await attempt(() => MavloSDKModule.getMavloSDKAnnouncementDetails());
  stopPerfMarker(marker);
  if (details) onDetails(details);
}

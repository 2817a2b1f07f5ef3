import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { store } from '@/core/store/store';
import { safeStringify } from '@/core/utils/jsonUtils';
import { type MavloAnnouncement, MavloSDKSliceAction } from './mavloSdkSlice';
import {
  getMavloSDKAnnouncementDetails,
  navigateToMavloAnnouncementPage,
  navigateToMavloSingleAnnouncementPage,
} from './trainingSdk';

/** All home screens report as one. */
const { logClick, logImpression } = createScreenEvents(
  ScreenNamesForInstrumentation.HOME,
  ObjectNames.MAVLO_SDK_ANALYTICS_EVENT,
);

const announcementAnswers = createAnswerOrder();

/** Stores what the SDK has to announce. Answers for an earlier login, or older than the one shown, are dropped. */
export function fetchAnnouncementDetailsFromSDK() {
  const isNewest = announcementAnswers.begin();
  const { tid } = store.getState().Auth;
  getMavloSDKAnnouncementDetails((details) => {
    if (store.getState().Auth.tid !== tid || !isNewest()) return;
    store.dispatch(MavloSDKSliceAction.updateMavloAnnouncementDetails(details));
    logImpression(ObjectNames.MAVLO_SDK_ANNOUNCEMENT_DETAILS, details);
  });
}

export function openAnnouncementsFromBell() {
  navigateToMavloAnnouncementPage();
  logClick(ObjectNames.MAVLO_ANNOUNCEMENT_OPEN_BELL);
}

export function openAnnouncementsFromCard() {
  navigateToMavloAnnouncementPage();
  logClick(ObjectNames.MAVLO_ANNOUNCEMENT_OPEN);
}

export function openAnnouncement(announcement: MavloAnnouncement) {
  navigateToMavloSingleAnnouncementPage(safeStringify(announcement, true));
  logClick(ObjectNames.MAVLO_SINGLE_ANNOUNCEMENT_OPEN, { announcementId: announcement.key });
}

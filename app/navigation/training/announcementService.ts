import { type EventValue, logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { store } from '@/core/store/store';
import { safeStringify } from '@/core/utils/commonUtils';
import { type MavloAnnouncement, MavloSDKSliceAction } from './mavloSdkSlice';
import {
  getMavloSDKAnnouncementDetails,
  navigateToMavloAnnouncementPage,
  navigateToMavloSingleAnnouncementPage,
} from './trainingSdk';

/** All home screens report as one. */
const logHomeEvent = (event: { objectName: string; objectValue?: EventValue; eventType?: string }) =>
  logGTMEvent({ screenName: Screens.HOME, context: ObjectNames.MAVLO_SDK_ANALYTICS_EVENT, ...event });

const announcementAnswers = createAnswerOrder();

/** Stores what the SDK has to announce. Answers for an earlier login, or older than the one shown, are dropped. */
export function fetchAnnouncementDetailsFromSDK() {
  const isNewest = announcementAnswers.begin();
  const { tid } = store.getState().Auth;
  getMavloSDKAnnouncementDetails((details) => {
    if (store.getState().Auth.tid !== tid || !isNewest()) return;
    store.dispatch(MavloSDKSliceAction.updateMavloAnnouncementDetails(details));
    logHomeEvent({
      objectName: ObjectNames.MAVLO_SDK_ANNOUNCEMENT_DETAILS,
      objectValue: details,
      eventType: EventNames.IMPRESSION,
    });
  });
}

export function openAnnouncementsFromBell() {
  navigateToMavloAnnouncementPage();
  logHomeEvent({ objectName: ObjectNames.MAVLO_ANNOUNCEMENT_OPEN_BELL });
}

export function openAnnouncementsFromCard() {
  navigateToMavloAnnouncementPage();
  logHomeEvent({ objectName: ObjectNames.MAVLO_ANNOUNCEMENT_OPEN });
}

export function openAnnouncement(announcement: MavloAnnouncement) {
  navigateToMavloSingleAnnouncementPage(safeStringify(announcement, true));
  logHomeEvent({
    objectName: ObjectNames.MAVLO_SINGLE_ANNOUNCEMENT_OPEN,
    objectValue: { announcementId: announcement.key },
  });
}

import { useEffect } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { hostEvents } from '@/platform/hostModules';
import { openAnnouncementsFromBell } from './announcementService';
import { MAVLO_SDK_EVENT_TYPE } from './trainingVocabulary';
import { useMavloSDKViewModel } from './useMavloSDKViewModel';

/** Keeps the announcements fresh while the bell's screen is in front. */
export function useMavloSDKNotificationBellViewController() {
  const isFocused = useIsFocusedWrapper();
  const {
    enableAnnouncement,
    announcementDetails,
    isUserAuthenticatedMavloSDK,
    fetchAnnouncementDetailsFromSDK,
  } = useMavloSDKViewModel();

  useEffect(() => {
    if (isFocused && isUserAuthenticatedMavloSDK && enableAnnouncement) fetchAnnouncementDetailsFromSDK();
  }, [isFocused, isUserAuthenticatedMavloSDK, enableAnnouncement, fetchAnnouncementDetailsFromSDK]);

  useEffect(() => {
    if (!isFocused) return;
    const subscription = hostEvents.addListener(
      MAVLO_SDK_EVENT_TYPE.RE_FETCH_MAVLO_ANNOUNCEMENT,
      fetchAnnouncementDetailsFromSDK,
    );
    return () => subscription.remove();
  }, [isFocused, fetchAnnouncementDetailsFromSDK]);

  return {
    enableAnnouncement,
    mavloNotificationCount: announcementDetails.totalAnnouncementCount,
    goToMavloAnnouncementScreen: openAnnouncementsFromBell,
  };
}

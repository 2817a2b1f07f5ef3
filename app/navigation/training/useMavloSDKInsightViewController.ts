import { openAnnouncement, openAnnouncementsFromCard } from './announcementService';
import { useMavloSDKViewModel } from './useMavloSDKViewModel';

export function useMavloSDKInsightViewController() {
  const { enableAnnouncement, announcementDetails } = useMavloSDKViewModel();
  return {
    enableAnnouncement,
    announcementDetails,
    goToMavloAnnouncementScreen: openAnnouncementsFromCard,
    goToSingleAnnouncementScreen: openAnnouncement,
  };
}

import { useSelectorWrapper } from '@/core/store/storeHooks';
import { fetchAnnouncementDetailsFromSDK } from './announcementService';

export const useMavloSDKViewModel = () => ({
  enableAnnouncement: useSelectorWrapper((state) => state.MavloSDK.enableAnnouncement),
  announcementDetails: useSelectorWrapper((state) => state.MavloSDK.announcementDetails),
  isUserAuthenticatedMavloSDK: useSelectorWrapper((state) => state.MavloSDK.isUserAuthenticatedMavloSDK),
  fetchAnnouncementDetailsFromSDK,
});

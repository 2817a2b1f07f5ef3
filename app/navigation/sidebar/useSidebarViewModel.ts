import type { RootState } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { isPodMultiFloored } from '@/core/utils/floorUtils';

const selectMenuValues = (state: RootState) => {
  const { user, storeId, storeInfo } = state.Auth;
  const { itemsCount, imageUploadIssueCount, packagingItemsCount } = state.ItemReviewsFlow;
  const { authorizedToPerformStoreActions, storeStatus, isStoreOpen } = state.Picking;
  const { enableAnnouncement, announcementDetails } = state.MavloSDK;
  return {
    user,
    storeId,
    storeInfo,
    itemsCount,
    imageUploadIssueCount,
    packagingItemsCount,
    isCycleCountEnabled: state.CycleCount.isCycleCountEnabled,
    isAssetScanningRequired: state.HandoverFlow.isAssetScanningRequired,
    authorizedToPerformStoreActions,
    storeStatus,
    isStoreOpen,
    enableAnnouncement,
    totalAnnouncementCount: announcementDetails.totalAnnouncementCount,
    isManagerApprovalFlowEnabled: state.Packaging.managerApprovalFlowEnabled === true,
    isMultiFloorEnabled: isPodMultiFloored(state.Common.appConfig?.STORE_FLOOR_CONFIG),
  };
};

/** Returns the same object until one of its values changes, so the menu isn't drawn again without need. */
export const useSidebarViewModel = () => useSelectorWrapper(selectMenuValues, shallowEqualWrapper());

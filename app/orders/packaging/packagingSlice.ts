import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { PodConfig } from '@/task-service/pod-config/podConfigTypes';

/** Switches of the store. Until its configuration arrives, neither flow runs. */
export interface PackagingState {
  giftBagFlowEnabled: boolean;
  /** A manager must approve that a recommended bag is left out. */
  managerApprovalFlowEnabled: boolean;
}

export const PackagingFlowStore: PackagingState = {
  giftBagFlowEnabled: false,
  managerApprovalFlowEnabled: false,
};

export const packagingFlowSlice = createSlice({
  name: 'Packaging',
  initialState: PackagingFlowStore,
  reducers: {
    addPackagingPodConfig: (
      state,
      { payload }: PayloadAction<{ data?: PodConfig | null } | null | undefined>,
    ) => {
      state.giftBagFlowEnabled = payload?.data?.GIFTING_CAMPAIGN_ENABLED ?? true;
      state.managerApprovalFlowEnabled = payload?.data?.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED ?? false;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => PackagingFlowStore);
  },
});

export const PackagingFlowSliceAction = packagingFlowSlice.actions;
export default packagingFlowSlice.reducer;

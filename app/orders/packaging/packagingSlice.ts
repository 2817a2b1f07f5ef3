import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PodConfig } from '@/core/config/podConfigTypes';
import { ActionTypes } from '@/core/store/actionTypes';

/** Switches of the store; null until its configuration has arrived. */
export interface PackagingState {
  giftBagFlowEnabled: boolean | null;
  /** A manager must approve that a recommended bag is left out. */
  managerApprovalFlowEnabled: boolean | null;
}

export const PackagingFlowStore: PackagingState = {
  giftBagFlowEnabled: null,
  managerApprovalFlowEnabled: null,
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

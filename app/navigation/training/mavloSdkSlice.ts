import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PodConfig } from '@/core/config/podConfigTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { isSameData } from '@/core/utils/unchangedRecords';
import type { AnnouncementDetails } from '@/platform/hostModuleTypes';

export interface MavloAnnouncement {
  key?: string | null;
  name?: string | null;
  miniThumbnail?: string | null;
  /** Epoch milliseconds, as a number or a text. */
  createdAt?: number | string | null;
}

export interface MavloSDKState {
  /** The SDK's own answer to the login, kept as it came. */
  isUserAuthenticatedMavloSDK: boolean;
  enableAnnouncement: boolean;
  announcementDetails: {
    totalAnnouncementCount: number;
    announcementObject: MavloAnnouncement | null;
  };
}

export const initialMavloSDKState: MavloSDKState = {
  isUserAuthenticatedMavloSDK: false,
  enableAnnouncement: false,
  announcementDetails: { totalAnnouncementCount: 0, announcementObject: null },
};

const mavloSDKSlice = createSlice({
  name: 'mavloSDKSlice',
  initialState: initialMavloSDKState,
  reducers: {
    updateMavloUserAuthenticationStatus: (state, { payload }: PayloadAction<boolean>) => {
      state.isUserAuthenticatedMavloSDK = payload;
    },
    updateMavloAnnouncementDetails: (
      state,
      { payload }: PayloadAction<Partial<AnnouncementDetails> | null | undefined>,
    ) => {
      if (!payload) return;
      const details = {
        totalAnnouncementCount: payload.totalAnnouncementCount || 0,
        announcementObject: safeJsonParse<MavloAnnouncement>(payload.announcementObject ?? ''),
      };
      if (!isSameData(state.announcementDetails, details)) state.announcementDetails = details;
    },
    addMavloSDKConfigs: (
      state,
      { payload }: PayloadAction<{ data?: PodConfig | null } | null | undefined>,
    ) => {
      state.enableAnnouncement = payload?.data?.MAVLO_ANNOUNCEMENT_ENABLED ?? false;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => initialMavloSDKState);
  },
});

export const MavloSDKSliceAction = mavloSDKSlice.actions;
export default mavloSDKSlice.reducer;

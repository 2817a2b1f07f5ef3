import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { HandoverSlotFlowStore } from './types';

const handoverSlotInitState: HandoverSlotFlowStore = {
  orderJobId: '',
  onboardingShownCount: 0,
  vendorVerificationRequired: false,
  managerInterventionEnabled: false,
  pigeonHole: '',
};

type HandoverSlotDetails = Pick<
  HandoverSlotFlowStore,
  'orderJobId' | 'vendorVerificationRequired' | 'managerInterventionEnabled'
>;

const handoverSlotSlice = createSlice({
  name: 'HandoverSlot',
  initialState: handoverSlotInitState,
  reducers: {
    addHandoverSlotDetails: (state, { payload }: PayloadAction<HandoverSlotDetails>) => {
      state.orderJobId = payload.orderJobId;
      state.vendorVerificationRequired = payload.vendorVerificationRequired;
      state.managerInterventionEnabled = payload.managerInterventionEnabled;
    },
    incrementOnboardingCounter: (state) => {
      state.onboardingShownCount += 1;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => handoverSlotInitState);
  },
});

export const HandoverSlotFlowSliceAction = handoverSlotSlice.actions;
export default handoverSlotSlice.reducer;

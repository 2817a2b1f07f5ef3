import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { BottomSheetData } from './types';

export interface BarcodeIssueConfig {
  isPopupVisible: boolean;
  isBarcodeIssueMode: boolean;
  errorMessage?: string;
  errorMessageDesc?: string;
}

/** What the screens of order picking share while the list of items is open. */
export interface ScanState {
  barcodeIssueConfig: BarcodeIssueConfig;
  scannedBarcode: string;
  isScanEnabled: boolean;
  bottomSheetData: BottomSheetData;
  isLoading: boolean;
}

const initialScanState: ScanState = {
  barcodeIssueConfig: { isPopupVisible: false, isBarcodeIssueMode: false },
  scannedBarcode: '',
  isScanEnabled: true,
  bottomSheetData: { data: null, type: null },
  isLoading: false,
};

const scanStateSlice = createSlice({
  name: 'Picking',
  initialState: initialScanState,
  reducers: {
    setBarcodeIssueConfig: (state, { payload }: PayloadAction<BarcodeIssueConfig>) => {
      state.barcodeIssueConfig = payload;
    },
    setScannedBarcode: (state, { payload }: PayloadAction<string>) => {
      state.scannedBarcode = payload;
    },
    setScanEnabled: (state, { payload }: PayloadAction<boolean>) => {
      state.isScanEnabled = payload;
    },
    setBottomSheetData: (state, { payload }: PayloadAction<BottomSheetData>) => {
      state.bottomSheetData = payload;
    },
    setIsLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoading = payload;
    },
    resetDataToDefaultState: (state) => {
      Object.assign(state, initialScanState);
    },
  },
  extraReducers: (builder) =>
    builder.addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, initialScanState);
    }),
});

export const ScanStateAction = scanStateSlice.actions;
export default scanStateSlice.reducer;

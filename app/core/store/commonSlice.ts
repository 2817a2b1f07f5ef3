import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PodConfig } from '@/core/config/podConfigTypes';
import type { RouteName } from '@/core/navigation/screenNames';
import type { EGlobalComponent } from '@/navigation/alerts/stressTypes';
import { ActionTypes } from './actionTypes';

export interface GlobalComponentState {
  /** The top bars that alerts have asked for. A manager sees one of them at most, above every screen. */
  globalComponents: EGlobalComponent[];
  /** An alert screen to open as soon as navigation is ready and a manager is logged in. */
  redirectToScreen: RouteName | null;
}

export interface CommonState extends GlobalComponentState {
  appConfig: PodConfig | null;
}

const initialCommonState: CommonState = {
  globalComponents: [],
  redirectToScreen: null,
  appConfig: null,
};

const commonSlice = createSlice({
  name: 'commonSlice',
  initialState: initialCommonState,
  reducers: {
    setGlobalComponent: (state, { payload }: PayloadAction<EGlobalComponent>) => {
      if (!state.globalComponents.includes(payload)) state.globalComponents.push(payload);
    },
    removeGlobalComponents: (state, { payload }: PayloadAction<EGlobalComponent>) => {
      if (!state.globalComponents.includes(payload)) return;
      state.globalComponents = state.globalComponents.filter((id) => id !== payload);
    },
    updateRedirectToScreen: (state, { payload }: PayloadAction<RouteName | null>) => {
      state.redirectToScreen = payload;
    },
    addAppConfig: (state, { payload }: PayloadAction<{ data?: PodConfig | null } | null | undefined>) => {
      state.appConfig = payload?.data ?? null;
    },
  },
  extraReducers: (builder) => builder.addCase(ActionTypes.CLEAR_ALL, () => initialCommonState),
});

export const CommonSliceAction = commonSlice.actions;
export default commonSlice.reducer;

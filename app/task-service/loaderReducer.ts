import type { Reducer } from '@reduxjs/toolkit';
import loaderSettings, {
  type LoaderSettings,
  loaderSettingsInitState,
} from '@/core/config/loaderSettingsReducer';
import putAway, { type PutAwayState, putAwayInitState } from '@/features/putaway/putAwayReducer';
import jobTasks, { type JobTasksState, jobTasksInitState } from './jobTasksReducer';

export type LoaderState = PutAwayState & JobTasksState & LoaderSettings;

export const loaderInitState: LoaderState = {
  ...putAwayInitState,
  ...jobTasksInitState,
  ...loaderSettingsInitState,
};

// Each answers for fields of its own and leaves the others as they are. They share one record on the device.
const reducers = [putAway, jobTasks, loaderSettings] as Reducer[] as Reducer<LoaderState>[];

const Loader: Reducer<LoaderState> = (state = loaderInitState, action) =>
  reducers.reduce((current, reducer) => reducer(current, action), state);

export default Loader;

import type { Dispatch, Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

export type { RootState };
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction> & Dispatch<UnknownAction>;
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;
export type AppStore = Omit<Store<RootState, UnknownAction>, 'dispatch'> & { dispatch: AppDispatch };

let current: AppStore | undefined;

function filled(): AppStore {
  if (!current) throw new Error('The store is read before start-up has built it');
  return current;
}

/**
 * The one application store, for code outside screens. It lies here apart from the reducers, so that what
 * they need (network, logging, configuration) can read it without an import cycle.
 */
export const store: Pick<AppStore, 'getState' | 'dispatch' | 'subscribe'> = {
  getState: () => filled().getState(),
  dispatch: ((action: UnknownAction) => filled().dispatch(action)) as AppDispatch,
  subscribe: (listener) => filled().subscribe(listener),
};

export const isStoreFilled = () => current !== undefined;

export function fillStore(built: AppStore) {
  current = built;
}

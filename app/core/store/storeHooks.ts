import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from './store';

export const useSelectorWrapper = <Picked>(
  selector: (state: RootState) => Picked,
  equality?: (before: Picked, now: Picked) => boolean,
): Picked => useSelector(selector, equality);

export const useDispatchWrapper = (): AppDispatch => useDispatch<AppDispatch>();

/** Returns `shallowEqual`, for the second argument of `useSelectorWrapper`. */
export const shallowEqualWrapper = () => shallowEqual;

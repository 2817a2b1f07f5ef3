import { store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ScanStateAction } from './scanStateSlice';
import type { BottomSheetData } from './types';

export const setBottomSheetData = (sheet: BottomSheetData) =>
  void store.dispatch(ScanStateAction.setBottomSheetData(sheet));
export const closeBottomSheet = () => setBottomSheetData({ data: null, type: null });
export const setIsLoading = (isLoading: boolean) =>
  void store.dispatch(ScanStateAction.setIsLoading(isLoading));

/** What the screens of the picking flow share: the open sheet, and whether one of their requests runs. */
export function usePickerGlobalModel() {
  const values = useSelectorWrapper(
    ({ Picking }) => ({ bottomSheetData: Picking.bottomSheetData, isLoading: Picking.isLoading }),
    shallowEqualWrapper(),
  );
  return { ...values, setBottomSheetData };
}

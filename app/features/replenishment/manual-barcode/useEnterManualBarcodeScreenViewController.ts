import { useCallback, useMemo } from 'react';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { replaceCurrentScreen, useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { batchOf } from '../replenishmentTaskAdapter';
import type { BasicSkuDetails } from '../types';
import { useReplenishmentTask } from '../useReplenishmentTask';

export function useEnterManualBarcodeScreenViewController() {
  const close = useClose();
  const navigation = useNavigationWrapper();
  const { task, events } = useReplenishmentTask();
  const sku = useMemo(() => [task.getBasicSkuDetails], [task]);
  const filterFunction = useCallback(
    (userInput: string, list: BasicSkuDetails[]) => {
      events.logImpression(ObjectNames.ENTER_BARCODE_MANUALLY_USER_INPUT, {
        userInput,
        barcodes: task.getBarcode,
        locationId: task.getSourceLocationID,
        ...batchOf(task),
      });
      return task.matchUserInputTextWithBarcode(userInput, list);
    },
    [task, events],
  );
  return {
    sku,
    filterFunction,
    onBack: close,
    // The second of two quick presses comes when this screen is left already.
    onConfirm() {
      if (navigation.isFocused()) replaceCurrentScreen(ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN);
    },
  };
}

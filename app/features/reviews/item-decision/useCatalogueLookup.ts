import { useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { isRequestFailed } from '@/core/network/networkModule';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import type { ReviewSku } from '../types';

/**
 * The catalogue's items with a reported barcode: an empty list if the catalogue refuses the barcode,
 * `undefined` until it has answered. A request that fails leaves them as they are.
 */
export function useCatalogueLookup(tid: string, sku: ReviewSku | null) {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const [lookupSkuList, setLookupSkuList] = useState<DynamicShelfLifeSku[]>();
  const barcode = sku?.issueType === ReviewIssueType.BARCODE_ISSUE ? (sku.userScannedBarcode ?? '') : null;

  const {
    run: lookUp,
    isLoading: isLookingUp,
    hasEnded,
  } = useRequest((live) =>
    deliverAnswer(getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode ?? ''), {
      dispatch,
      onSuccess: live(({ data }) => setLookupSkuList(data?.skus ?? [])),
      onError: live((_message, answer) => {
        if (isRequestFailed(answer)) return;
        BottomSnackBar(ERROR_TEXTS.FAILED_TO_FETCH_SKU_WITH_BARCODE);
        setLookupSkuList([]);
      }),
    }),
  );

  useEffect(() => {
    if (isFocused && barcode !== null) lookUp();
  }, [isFocused, barcode, lookUp]);

  return { lookupSkuList, hasLookupFailed: hasEnded && !isLookingUp && !lookupSkuList, isLookingUp, lookUp };
}

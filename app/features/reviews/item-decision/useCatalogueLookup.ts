import { useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/features/loader/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/features/loader/racks/skuTypes';
import type { ReviewSku } from '../types';

/** What the catalogue holds under a reported barcode. A lookup that fails says nothing about the barcode. */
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
    }),
  );

  useEffect(() => {
    if (isFocused && barcode !== null) lookUp();
  }, [isFocused, barcode, lookUp]);

  return { lookupSkuList, hasLookupFailed: hasEnded && !isLookingUp && !lookupSkuList, isLookingUp, lookUp };
}

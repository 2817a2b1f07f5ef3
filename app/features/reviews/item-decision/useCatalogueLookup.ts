import { useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { NetworkModule } from '@/core/network/networkModule';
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
  const [hasFailed, setHasFailed] = useState(false);
  const barcode = sku?.issueType === ReviewIssueType.BARCODE_ISSUE ? (sku.userScannedBarcode ?? '') : null;

  const { run: lookUp, isLoading: isLookingUp } = useRequest(async (live) => {
    const response = await getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode ?? '');
    NetworkModule.handleAPIResponse({
      response,
      dispatch,
      callbackFn: live(({ data }) => {
        setLookupSkuList(data?.skus ?? []);
        setHasFailed(false);
      }),
      // The page says so where the answer would stand.
      errCallback: live(() => setHasFailed(true)),
    });
  });

  useEffect(() => {
    if (isFocused && barcode !== null) lookUp();
  }, [isFocused, barcode, lookUp]);

  return { lookupSkuList, hasLookupFailed: hasFailed && !lookupSkuList, isLookingUp, lookUp };
}

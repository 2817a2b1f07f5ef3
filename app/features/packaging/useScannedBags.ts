import { useRef, useState } from 'react';
import { getShownMessage, takeBack } from '@/components/theme/BottomSnackBar';
import type { OnBody } from '@/core/requests/deliverAnswer';
import { isPackagingItemGiftBag, isReusableBag } from '@/orders/packaging/bagRules';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { getAssetIssueRequest, getAssetReturnRequest } from './bagScanRules';
import type { PackagingViewModel } from './usePackagingViewModel';

interface IssueCallbacks {
  onIssued?: OnBody;
  /** The worker has been told already; status 409 means that no handler scanned the bag back in. */
  onRefused?: (message: string, status: number) => void;
}

/**
 * Adds scanned bags to an order and removes them again. For bags that the store tracks one by one, the back
 * end must agree first. `addBag` and `removeBag` resolve with whether the order has changed.
 */
export function useScannedBags(packaging: PackagingViewModel) {
  const [issuing, setIssuing] = useState(0);
  const [returningIds, setReturningIds] = useState<readonly number[]>([]);
  const refusal = useRef<object>(undefined);

  const isTracked = (bag: PackagingBag) =>
    packaging.isNoBillEnabled || isReusableBag(bag) || isPackagingItemGiftBag(bag);

  async function addBag(bag: PackagingBag, { onIssued, onRefused }: IssueCallbacks = {}) {
    // Hides the message that refused the bag before: it would seem to be about this one.
    takeBack(refusal.current);
    if (!isTracked(bag)) {
      packaging.addScannedBag(bag);
      return true;
    }
    let isAdded = false;
    setIssuing((count) => count + 1);
    await packaging.getPickAssetPackaging(
      getAssetIssueRequest(bag, packaging.currentPackagingOrderId),
      (answer) => {
        packaging.addScannedBag(bag);
        isAdded = true;
        onIssued?.(answer);
      },
      (message, { status }) => {
        refusal.current = getShownMessage();
        onRefused?.(message, status);
      },
    );
    setIssuing((count) => count - 1);
    return isAdded;
  }

  async function removeBag(id: number, bag: PackagingBag) {
    if (!isTracked(bag)) {
      packaging.removeScannedBag(id);
      return true;
    }
    let isRemoved = false;
    setReturningIds((ids) => [...ids, id]);
    await packaging.getDropAssetPackaging(
      getAssetReturnRequest(bag, packaging.storeId),
      () => {
        packaging.removeScannedBag(id);
        isRemoved = true;
      },
      () => {},
    );
    setReturningIds((ids) => ids.filter((other) => other !== id));
    return isRemoved;
  }

  return {
    isIssuing: issuing > 0,
    returningIds,
    /** The bags whose scan can't be undone now; while the packaging is being confirmed, all of them. */
    lockedIds: packaging.isConfirming
      ? getProcessedItems(packaging.packagingRecommendations, false).map(({ id }) => id ?? -1)
      : returningIds,
    addBag,
    removeBag,
  };
}

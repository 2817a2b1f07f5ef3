import { useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useRequest } from '@/core/requests/useRequest';
import { fetchRackLocationsBySkuIdV2 } from '@/features/loader/racks/rackLocationService';
import type { SkuLocationMapping } from '@/features/loader/racks/rackLocationTypes';
import { useRackManagementViewModel } from './useRackManagementViewModel';

interface Filter {
  onlyLocation?: string;
  excludeLocation?: string;
}

/** Reads the item's locations whenever the screen comes to the front. The last ones stay until an answer comes. */
export function useSkuLocationsRead({ onlyLocation, excludeLocation }: Filter) {
  const { dispatch, tid, storeId, skuId } = useRackManagementViewModel();
  const isFocused = useIsFocusedWrapper();
  const [mappings, setMappings] = useState<SkuLocationMapping[]>();
  const [hasFailed, setFailed] = useState(false);

  const read = useRequest(
    async (live) => {
      const answer = await fetchRackLocationsBySkuIdV2(
        dispatch,
        () => undefined,
        () => undefined,
        tid,
        storeId,
        skuId,
        onlyLocation,
        excludeLocation,
      );
      live(() => {
        setFailed(!answer);
        if (answer) setMappings(answer.data?.locationDetails?.locationMappings ?? []);
      })();
    },
    { latest: true },
  );

  const { run } = read;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is asked for decides when to ask again
  useEffect(() => {
    if (isFocused && skuId) run();
  }, [isFocused, run, skuId, tid, storeId, onlyLocation, excludeLocation]);

  const isFirstRead = skuId !== '' && !mappings && !hasFailed;
  return { mappings, hasFailed, isLoading: read.isLoading || isFirstRead, readAgain: run };
}

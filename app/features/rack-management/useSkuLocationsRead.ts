import { useState } from 'react';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { fetchRackLocationsBySkuIdV2 } from '@/task-service/racks/rackLocationService';
import type { SkuLocationMapping } from '@/task-service/racks/rackLocationTypes';
import { useRackManagementViewModel } from './useRackManagementViewModel';

interface Filter {
  onlyLocation?: string;
  excludeLocation?: string;
}

/** Reads the item's locations whenever the screen comes to the front. The last ones stay until an answer comes. */
export function useSkuLocationsRead({ onlyLocation, excludeLocation }: Filter) {
  const { dispatch, tid, storeId, skuId } = useRackManagementViewModel();
  const [mappings, setMappings] = useState<SkuLocationMapping[]>();

  const { isLoading, hasFailed, fetch } = useFetchOnFocus(
    async (live) => {
      if (!skuId) return {};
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
      if (answer) live(setMappings)(answer.data?.locationDetails?.locationMappings ?? []);
      return answer;
    },
    { hasRetry: true },
  );

  return { mappings, hasFailed, isLoading, readAgain: () => fetch() };
}

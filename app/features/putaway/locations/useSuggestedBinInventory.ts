import { useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { fetchRackLocationsBySkuIdV2 } from '@/task-service/racks/rackLocationService';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { createPutAwayEvents } from '../putAwayEvents';
import { PutAwayScreenHelper } from './putAwayScreenHelper';

const { FAILED_TO_FETCH_INVENTORY } = TEXTS.PUTAWAY_FLOW;

/** How many units of the first item the suggested bin holds; asked for while another bin could be chosen. */
export function useSuggestedBinInventory(task: LoaderTask | null, isWanted: boolean) {
  const dispatch = useDispatchWrapper();
  const { tid, storeId } = useSelectorWrapper(({ Auth }) => Auth);
  const [count, setCount] = useState<number | string>(0);

  const asked = isWanted && task;
  useFetchOnFocus(
    async (live, reason) => {
      if (!asked) return {};
      const isRepeated = reason === 'poll';
      const [item] = getTaskItems(asked);
      const { logImpression } = createPutAwayEvents(Screens.PUT_AWAY, asked);
      return fetchRackLocationsBySkuIdV2(
        dispatch,
        live(({ data }) => {
          const mappings = data?.locationDetails?.locationMappings ?? [];
          setCount(PutAwayScreenHelper.getInventoryCountForPrimaryLoc(mappings, asked));
          logImpression(ObjectNames['INVENTORY-FETCHED'], { locationMapping: mappings });
        }),
        live((message) => {
          if (isRepeated) return;
          logImpression(ObjectNames['FAILED-TO-FETCH-INVENTORY'], {
            error: message || FAILED_TO_FETCH_INVENTORY,
          });
        }),
        tid,
        storeId,
        item?.sku_id ?? '',
        item?.primary_location?.location_id,
        undefined,
        undefined,
        false,
        isRepeated ? '' : FAILED_TO_FETCH_INVENTORY,
      );
    },
    { subject: asked },
  );

  return count;
}

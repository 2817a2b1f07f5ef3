import { useEffect, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { fetchRackLocationsBySkuIdV2 } from '@/task-service/racks/rackLocationService';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { createPutAwayEvents } from '../putAwayEvents';
import { PutAwayScreenHelper } from './putAwayScreenHelper';

const { FAILED_TO_FETCH_INVENTORY } = TEXTS.PUTAWAY_FLOW;

/** How many units of the task's item the suggested bin holds; asked for while another bin could be chosen. */
export function useSuggestedBinInventory(task: LoaderTask | null, isWanted: boolean) {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { tid, storeId } = useSelectorWrapper(({ Auth }) => Auth);
  const [count, setCount] = useState<number | string>(0);

  const { run } = useRequest(
    (live, asked: LoaderTask) => {
      const [item] = getTaskItems(asked);
      const { logImpression } = createPutAwayEvents(Screens.PUT_AWAY, asked);
      return fetchRackLocationsBySkuIdV2(
        dispatch,
        live(({ data }) => {
          const mappings = data?.locationDetails?.locationMappings ?? [];
          setCount(PutAwayScreenHelper.getInventoryCountForPrimaryLoc(mappings, asked));
          logImpression(ObjectNames['INVENTORY-FETCHED'], { locationMapping: mappings });
        }),
        live((message) =>
          logImpression(ObjectNames['FAILED-TO-FETCH-INVENTORY'], {
            error: message || FAILED_TO_FETCH_INVENTORY,
          }),
        ),
        tid,
        storeId,
        item?.sku_id ?? '',
        item?.primary_location?.location_id,
        undefined,
        undefined,
        false,
        FAILED_TO_FETCH_INVENTORY,
      );
    },
    { subject: task?.task_id, latest: true },
  );

  useEffect(() => {
    if (isFocused && isWanted && task) run(task);
  }, [isFocused, isWanted, task, run]);

  return count;
}

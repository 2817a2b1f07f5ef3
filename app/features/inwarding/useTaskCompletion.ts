import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { shouldAddItemMappingForNewLocation } from './dispositionRules';
import { getPartialTaskCompletePayload, getSkuId } from './inwardingRules';
import { INWARDING_ERROR_TEXTS } from './texts';
import type { InwardingLocationEntry, InwardingTask, InwardingTaskCompletePayload } from './types';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';

interface Completion {
  /** The screen's name in reports. */
  screen: string;
  /** The location whose input ends the task. Left out if all locations were finished before. */
  locationId?: string;
  jobId?: string;
  lpnId: string;
  /** How long the success shows, in milliseconds. */
  successTimer: number;
  onRefused: (message: string) => void;
  /** The success has been seen. */
  onFinished: (sentPayload: InwardingTaskCompletePayload) => void;
}

/**
 * Reports what lies at the task's locations. If the loader chose a location to which the item isn't mapped
 * yet, maps it there first.
 */
export function useTaskCompletion({
  screen,
  locationId,
  jobId,
  lpnId,
  successTimer,
  onRefused,
  onFinished,
}: Completion) {
  const { ongoingTask, partiallyCompleteTask, addItemMapping } = useInwardingLoaderViewModel();
  const [sentPayload, setSentPayload] = useState<InwardingTaskCompletePayload | null>(null);
  const taskId = ongoingTask?.task_id ?? '';

  const recordFailure = (eventName: string, error: string, details?: { skuId: string }) =>
    recordNREvent({
      eventName,
      error,
      screen,
      jobId: jobId ?? '',
      taskId,
      lpnId: lpnId || '-',
      ...details,
    });

  function mapToNewLocation(live: Live, task: InwardingTask) {
    const skuId = getSkuId(task);
    const { logClick } = createScreenEvents(screen, taskId, { ongoingTask: task, lpnId });
    logClick(ObjectNames['ADD-ITEM-MAPPING-FOR-NEW-LOCATION']);
    return addItemMapping(
      skuId,
      () => logClick(ObjectNames['ADD-ITEM-MAPPING-SUCCESS']),
      live((errMsg: string) => {
        BottomSnackBar(errMsg);
        logClick(ObjectNames['ADD-ITEM-MAPPING-FAILURE'], { errMsg });
        recordFailure(NR_EVENT_NAMES.ADD_ITEM_MAPPING_FAILURE, errMsg, { skuId });
      }),
    );
  }

  const completion = useRequest(
    async (live, entries: readonly InwardingLocationEntry[]) => {
      if (!ongoingTask) return;
      if (shouldAddItemMappingForNewLocation(ongoingTask) && !(await mapToNewLocation(live, ongoingTask))) {
        return;
      }
      const payload = getPartialTaskCompletePayload(ongoingTask, entries, [], lpnId);
      await partiallyCompleteTask(
        payload,
        live(() => setSentPayload(payload)),
        live((err: string) => {
          onRefused(err);
          recordFailure(
            NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
            err || INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK,
          );
          createScreenEvents(Screens.ITEM_INWARDING, taskId).logClick(
            ObjectNames.COMPLETE_INWARDING_TASK_INFO_FAILURE,
            { locationId: locationId ?? null, jobId, payload, err, lpnId: lpnId || '-' },
          );
        }),
      );
    },
    { subject: taskId },
  );

  const isCompleted = sentPayload !== null;
  useScreenTimeout(() => {
    if (sentPayload) onFinished(sentPayload);
  }, isCompleted && successTimer);

  return {
    complete: (entries: readonly InwardingLocationEntry[]) => completion.run(entries),
    isCompleted,
    isCompleting: completion.isLoading || isCompleted,
  };
}

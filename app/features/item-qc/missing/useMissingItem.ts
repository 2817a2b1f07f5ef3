import { useCallback, useMemo, useState } from 'react';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import type { QcJob } from '../qcService';
import { reportItemMissing } from './missingItemService';

/** Reports an item of which nothing came, once the worker has confirmed it. `onReported` leaves the item's own page. */
export function useMissingItem(job: QcJob, screen: string, onReported?: () => void) {
  const dispatch = useDispatchWrapper();
  const [openId, setOpenId] = useState('');
  const [askedId, setAskedId] = useState('');
  const [reportedId, setReportedId] = useState('');
  const { run, isLoading } = useRequest(async (live, taskId: string) => {
    setReportedId(taskId);
    const isDone = await dispatch(reportItemMissing(taskId, job, screen));
    if (isDone && onReported) live(onReported)();
  });
  const closeQuestion = useCallback(() => setAskedId(''), []);
  return {
    /** For each card whose menu can report its item as missing. */
    menu: useMemo(() => ({ openId, setOpenId, onMissing: setAskedId }), [openId]),
    isAsking: askedId !== '',
    isReporting: isLoading,
    /** The task that is being reported as missing. If it is in hand meanwhile, nobody has to resume it. */
    reportedId: isLoading ? reportedId : '',
    closeQuestion,
    confirm() {
      closeQuestion();
      run(askedId);
    },
  };
}

export type MissingItem = ReturnType<typeof useMissingItem>;

import { useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { ProcuredSkuDetails } from '@/task-service/racks/skuTypes';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { isCompletedTask } from '../qcRules';
import { awaitMrps, createForm, takeLookedUpMrps, withKnownDates } from './batchRules';
import { fetchProcuredDetails, lookUpMrps } from './shipmentService';
import type { QcForm } from './types';

/** The form of the task in hand with what the back end adds. It is kept while another screen covers it. */
export function useQcForm(needsPrices: boolean) {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const task = useSelectorWrapper(({ Loader }) => Loader.ongoingInwardingTask);
  const [form, setForm] = useState<QcForm>();
  const [procured, setProcured] = useState<ProcuredSkuDetails | null>();
  const [runningLookups, setRunningLookups] = useState(0);
  // The task can leave the worker's hand while its form is open, as when an earlier hand-in is answered late.
  const isOver = form !== undefined && form.task.task_id !== task?.task_id;

  const edit = (change: (form: QcForm) => QcForm) => setForm((held) => held && change(held));

  // The lookups of several batches run side by side, and each answer finds its own batch.
  async function lookUpBatch(asked: QcForm, position: number) {
    const batch = getTaskItems(asked.task)[position];
    const row = asked.rows[position];
    if (!batch || !row) return;
    setRunningLookups((count) => count + 1);
    await dispatch(
      lookUpMrps(batch, (mrps) => edit((held) => takeLookedUpMrps(held, row.key, row.expDate, mrps))),
    );
    setRunningLookups((count) => count - 1);
  }

  const procuring = useRequest(
    (live, wanted: LoaderTask) => dispatch(fetchProcuredDetails(wanted, live(setProcured))),
    { subject: task?.task_id },
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: when the screen comes up or the task changes
  useEffect(() => {
    if (!isFocused || !task || isOver) return;
    setProcured(undefined);
    procuring.run(task);
    if (form) {
      edit((held) => ({ ...held, task: { ...held.task, version: task.version } }));
      return;
    }
    const fresh = createForm(withKnownDates(task));
    const isPriced = !needsPrices || isCompletedTask(task);
    setForm(isPriced ? fresh : awaitMrps(fresh));
    if (!isPriced) for (const position of fresh.rows.keys()) lookUpBatch(fresh, position);
  }, [isFocused, task]);

  return {
    form,
    isOver,
    procured,
    hasProcuringFailed: !procured && procuring.hasEnded && !procuring.isLoading,
    retryProcuring: () => form && procuring.run(form.task),
    mrpLookupLoading: runningLookups > 0,
    edit,
    lookUpBatch,
  };
}

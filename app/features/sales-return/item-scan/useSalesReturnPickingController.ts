import { useRef, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import type { ApiResponse } from '@/core/network/networkTypes';
import type { OnError } from '@/core/requests/deliverAnswer';
import { reportCallbackError } from '@/core/requests/runCallback';
import { isInDoubt } from '@/core/requests/sendChange';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { readChangedTask } from '@/task-service/tasks/taskService';
import { ObjectNames } from '../analytics';
import { recordReturnFailure } from '../salesReturnEvents';
import { getCompleteTaskPayload } from '../salesReturnItemRules';
import { VERBIAGES } from '../texts';
import {
  BOTTOM_HIDING_TIME_FOR_SR,
  DEFAULT_VERSION,
  ESALES_RETURN_ENABLE_FLOW,
  type SalesReturnTask,
} from '../types';
import { useSREPickingModel } from '../useSREPickingModel';
import { readTakenBack } from './readReturnItems';
import {
  asConfirmed,
  changeQuantity,
  choose,
  confirmItem,
  findLatest,
  NOTHING_SCANNED,
  putBack,
  takeChangedTask,
  takeFound,
} from './returnScanRules';
import { createReviewEvents, createScanEvents } from './scanEvents';
import { useFinishReturn } from './useFinishReturn';
import { useReturnLookup } from './useReturnLookup';

const showFailure = (message: string) =>
  BottomSnackBar(message || VERBIAGES.SOMETHING_WENT_WRONG, BOTTOM_HIDING_TIME_FOR_SR);

/** Takes the items of a returned order back: scans, counts, confirmations, and the end of the return. */
export function useSalesReturnPickingController() {
  const { params } = useRouteWrapper<typeof ScreenNames.SALES_RETURN_PICKING_SCREEN>();
  const { orderId = '', orderDate = 0, isSRTypeInwarding = false, inwardingJobId = '' } = params;
  const returnJobId = isSRTypeInwarding ? inwardingJobId : undefined;
  const { getSRETasksByJobId, createSRETask, patchSRECompleteTask } = useSREPickingModel();
  const [scan, setScan] = useState(NOTHING_SCANNED);
  const [showManualQrModal, updateManualQRModal] = useState(false);
  const { reviewed, confirmed, choice } = scan;
  /** Whether the job may hold the item in hand, though its confirmation failed. */
  const mayBeHeld = useRef(false);

  const onBackPress = useCloseScreen();

  /** Whether the job's list was read. An item that is scanned before that could be taken back twice. */
  const [isJobRead, setJobRead] = useState(!returnJobId);
  const {
    isFocused,
    isLoading,
    hasFailed,
    fetch: fetchItems,
  } = useFetchOnFocus(
    async (live, reason) => {
      if (!returnJobId) return {};
      const outcome = await getSRETasksByJobId(
        returnJobId,
        live((tasks) => {
          const items = readTakenBack(tasks);
          setScan((now) => ({ ...now, confirmed: items, showScanNudge: now.showScanNudge && !items.length }));
        }),
        (message) => {
          if (reason === 'poll') return;
          recordReturnFailure(NR_EVENT_NAMES.SRE_FAILED_TO_LOAD_TASK_BY_JOB_ID, { error: message || '-' });
        },
      );
      // A back end that refuses the list will go on doing so: the customer's items are taken back without it.
      if (outcome !== null) live(setJobRead)(true);
      return outcome;
    },
    { subject: returnJobId, hasRetry: true, isKept: true },
  );
  /** After a confirmation that failed, only the job's own list tells what it holds. */
  const readAgain = () => {
    if (mayBeHeld.current) setJobRead(false);
    mayBeHeld.current = false;
    fetchItems('change');
  };
  const isLoadingTasks = isLoading && Boolean(returnJobId);
  const haveItemsFailed = hasFailed && !isJobRead;

  const lookup = useReturnLookup({
    orderId,
    returnJobId,
    reviewedItemId: reviewed?.item.itemId,
    onFound: (items, needsTask) =>
      setScan((now) => takeFound(now, { items, needsTask, goesOn: !isSRTypeInwarding })),
    onNotFound: showFailure,
  });

  /** Sends the item in hand to the return job, which gets each item as soon as it is confirmed. */
  async function takeBack(live: Live, jobId: string, expiryDate: string) {
    if (!reviewed) return;
    const isWrongBarcodeScanned = reviewed.needsTask;
    const completeTaskPayload = getCompleteTaskPayload(reviewed.item, jobId, expiryDate);
    const [task] = completeTaskPayload.tasks;
    const onSuccess = live(() => {
      setScan(confirmItem);
      readAgain();
    });
    let refusal: ApiResponse<SalesReturnTask> | undefined;
    const onError: OnError<SalesReturnTask> = (message, answer) => {
      mayBeHeld.current = true;
      refusal = answer;
      const sent = isWrongBarcodeScanned ? completeTaskPayload : task;
      recordReturnFailure(NR_EVENT_NAMES.SRE_COMPLETE_TASK_FAILURE, {
        data: { completeTaskPayload: sent, isWrongBarcodeScanned },
      });
      live(showFailure)(message);
    };
    createReviewEvents(orderId).logClick(ObjectNames.CONFIRM_TASK, {
      completeTaskPayload,
      isWrongBarcodeScanned,
    });
    if (isWrongBarcodeScanned) {
      await createSRETask(completeTaskPayload, onSuccess, onError);
      return;
    }
    await patchSRECompleteTask(task, onSuccess, onError);
    const changedTask = refusal && (await readChangedTask(task.task_id, refusal));
    if (!changedTask) return;
    const isUnclear = isInDoubt(task.task_id);
    live(setScan)((now) => takeChangedTask(now, changedTask, isUnclear));
  }

  const { run: sendItem, isLoading: isConfirming } = useRequest(
    async (live, jobId: string, expiryDate: string) => {
      try {
        await takeBack(live, jobId, expiryDate);
      } catch (error) {
        reportCallbackError(error);
        recordReturnFailure(NR_EVENT_NAMES.SRE_COMPLETE_TASK_FAILURE_EXECPTION);
        live(showFailure)('');
      }
    },
  );

  /** An item that is being sent can be neither changed nor put down: the job could be ended without it. */
  const reduceQuantity = () => {
    if (!isConfirming) setScan((now) => changeQuantity(now, -1));
  };
  const closeReview = () => {
    if (isConfirming) return;
    setScan(putBack);
    // The scanner is off while the list is fetched. So it is fetched only if it may have changed.
    if (returnJobId && mayBeHeld.current) readAgain();
  };

  const onTaskQCConfirm = (expiryDate = '') => {
    if (returnJobId !== undefined) {
      sendItem(returnJobId, expiryDate);
      return;
    }
    const jobType = ESALES_RETURN_ENABLE_FLOW.PICKING_JOB;
    createScanEvents(orderId).logClick(ObjectNames.CONFIRM_TASK, {
      scannedItem: reviewed && asConfirmed(reviewed.item),
      jobType,
    });
    setScan(confirmItem);
  };

  const { isHandingIn, ...finish } = useFinishReturn({
    orderId,
    returnJobId,
    version: params.version || DEFAULT_VERSION,
    confirmed,
    onFinished: onBackPress,
  });

  return {
    ...finish,
    orderId,
    orderDate,
    isFocused,
    isInwardingFlowEnabled: isSRTypeInwarding,
    isLoading: lookup.isLoading || isLoadingTasks || isHandingIn,
    haveItemsFailed,
    fetchItems: () => fetchItems(),
    // No scans while the return is being completed: the page closes after that, and the item would be lost.
    enableScan:
      isJobRead &&
      !(lookup.isLoading || isLoadingTasks || isHandingIn || finish.isCompleting || isConfirming || choice),
    isConfirming,
    currentScanningItem: reviewed?.item,
    salesReturnItemList: confirmed,
    latestIndex: findLatest(scan),
    itemVariants: choice?.items,
    showScanNudge: scan.showScanNudge,
    showManualQrModal,
    updateManualQRModal: (isShown: boolean) => updateManualQRModal(isShown && !finish.isCompleting),
    barcodeScanHandler: lookup.barcodeScanHandler,
    onBarcodeScanned: lookup.onBarcodeScanned,
    onChooseVariant: (index: number) => setScan((now) => choose(now, index)),
    closeVaraints: () => setScan(putBack),
    reducedSelectedQuantity: reduceQuantity,
    resetSelectedItem: closeReview,
    onTaskQCConfirm,
    onBackPress,
  };
}

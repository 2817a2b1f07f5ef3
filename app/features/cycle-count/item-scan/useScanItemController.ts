import { useState } from 'react';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { getResponseMessage } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import {
  doesSkuExistInTaskList,
  getSelectedSkuFromTaskList,
  getSelectedTaskById,
  getValidSkusFromBarcodeRes,
  hasUserComeFromScanNCountMoreItemsFlow,
  skuOf,
} from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
import { EItemIdentifiedState } from '../types';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { useCountTask } from './useCountTask';

const NO_SKU = { skuId: '', name: '', quantity: '', image: '' };

export function useScanItemController() {
  const close = useCloseScreen();
  const { tid, dispatch, taskList } = useCycleCountViewModel();
  const {
    itemCountFlow: rItemCountFlow,
    locationId: rLocationId,
    jobId: rJobId,
    selectedTaskId: rSelectedTaskId = '',
  } = useRouteWrapper<typeof ScreenNames.SCAN_CYCLE_COUNT_ITEM_SCREEN>().params;
  const isFocused = useIsFocusedWrapper();
  const isCountingMore = hasUserComeFromScanNCountMoreItemsFlow(rItemCountFlow);
  const [isScanningOn, setScanningOn] = useState(true);
  const [errorMsg, setErrorMsg] = useState('');
  const [impression, setImpression] = useState(EItemIdentifiedState.NONE);
  const [scannedSkuInfo, setScannedSkuInfo] = useState(NO_SKU);
  const [showItemOnHoldPopup, setShowItemOnHoldPopup] = useState(false);

  const { logClick, logImpression } = useCycleCountEvents(
    ScreenNamesForInstrumentation.SCAN_CYCLE_COUNT_ITEM_PAGE,
  );
  const common = { rLocationId, rJobId, rItemCountFlow, rSelectedTaskId };

  const updateErrorMsg = (modalTitle: string) => {
    setErrorMsg(modalTitle);
    logImpression(ObjectNames.ALERT_MODAL, { modalTitle, ...common });
  };

  const { assignTask, createNewTask, partialCompleteTask, showLoader } = useCountTask({
    jobId: rJobId,
    selectedTaskId: rSelectedTaskId,
    skuId: scannedSkuInfo.skuId,
    logImpression,
    common,
    onFailed: (message, isOnHold) => {
      setShowItemOnHoldPopup(isOnHold);
      updateErrorMsg(message);
    },
  });

  const setImpressionWithSkuInfo = (
    skuId: string,
    quantity?: string | null,
    images?: string[] | null,
    name?: string | null,
    state = EItemIdentifiedState.IDENTIFIED,
  ) => {
    logImpression(ObjectNames.ITEM_IDENTIFICATION_STATE, { ...common, skuId, isItemIdentified: state });
    setScannedSkuInfo({ skuId, name: name ?? '', quantity: quantity ?? '', image: images?.[0] ?? '' });
    setImpression(state);
    setScanningOn(false);
    updateErrorMsg('');
  };

  const identify = (skus: DynamicShelfLifeSku[]) => {
    const selectedSku = getSelectedSkuFromTaskList(taskList, rSelectedTaskId);
    const [sku] = getValidSkusFromBarcodeRes(skus, rSelectedTaskId, selectedSku);
    if (skus.length === 0) updateErrorMsg(MODAL_TITLE.NO_MATCHING_ITEM_FOUND_FOR_BARCODE);
    else if (!sku || (!isCountingMore && !selectedSku)) updateErrorMsg(MODAL_TITLE.UNKNOWN_ITEM_SCANNED);
    else if (isCountingMore && doesSkuExistInTaskList(taskList, sku.id)) {
      updateErrorMsg(MODAL_TITLE.ITEM_NOT_ALLOWED);
    } else setImpressionWithSkuInfo(sku.id, sku.variant, sku.images, sku.attributes?.productName);
  };

  const lookup = useRequest(
    (live, scanned: string) => {
      const barcode = scanned.trim();
      return CycleCountRepository.getSkuDetailsFromBarcode(
        tid,
        barcode,
        dispatch,
        live(identify),
        live((errMsg, answer) => {
          updateErrorMsg(
            getResponseMessage(answer) || MODAL_TITLE.FAILED_TO_VALIDATE_SKU_DETAILS_FROM_BARCODE,
          );
          logImpression(ObjectNames.FETCH_BARCODE_FAILED, {
            errMsg,
            error: describeError(answer.error),
            ...common,
            barcode,
          });
        }),
      );
    },
    // If the worker reports the item as not found meanwhile, the answer to the scan is dropped.
    { subject: impression },
  );

  const onItemBarcodeScanned = (barcode: string) => {
    logImpression(ObjectNames.ITEM_BARCODE_SCANNED, { barcode, ...common });
    if (barcode.trim()) lookup.run(barcode);
    else updateErrorMsg(MODAL_TITLE.EMPTY_BARCODE_SCANNED);
  };

  const handleItemNotFoundCTA = () => {
    const selectedTask = getSelectedTaskById(taskList, rSelectedTaskId);
    logClick(ObjectNames.ITEM_NOT_FOUND, { ...common, selectedTask });
    const sku = skuOf(selectedTask);
    if (!sku?.sku_id) return;
    setImpressionWithSkuInfo(sku.sku_id, sku.variant, sku.images, sku.name, EItemIdentifiedState.NOT_FOUND);
  };

  const handleImpressionSubmitState = () => {
    const details = { ...common, showIsItemIdentifiedImpression: impression };
    logClick(ObjectNames.ITEM_IMPRESSION_SUBMIT, details);
    if (impression === EItemIdentifiedState.NOT_FOUND) partialCompleteTask();
    else if (isCountingMore) createNewTask();
    else {
      const selectedTask = getSelectedTaskById(taskList, rSelectedTaskId);
      if (selectedTask.task_id) assignTask(selectedTask.task_id, selectedTask.version);
      logImpression(ObjectNames.GO_FOR_ASSIGN_TASK, { selectedTask, ...common });
    }
  };

  const handleImpressionCloseState = () => {
    if (showLoader) return;
    updateErrorMsg('');
    setScannedSkuInfo(NO_SKU);
    setImpression(EItemIdentifiedState.NONE);
    setScanningOn(true);
    logClick(ObjectNames.ITEM_IMPRESSION_CLOSED, common);
  };

  return {
    close,
    onItemBarcodeScanned,
    isIdentifying: lookup.isLoading,
    shouldAllowScanning: isFocused && isScanningOn && !lookup.isLoading && !errorMsg && !showLoader,
    errorMsg,
    handleCloseModal: () => {
      // After a failed call the item stays in sight: the worker goes on with it, or scans another one.
      setScanningOn(true);
      updateErrorMsg('');
    },
    isImpressionShown: impression !== EItemIdentifiedState.NONE,
    showIsItemIdentifiedImpression: impression,
    scannedSkuInfo,
    rLocationId,
    isCountingMore,
    handleImpressionSubmitState,
    handleImpressionCloseState,
    handleItemNotFoundCTA,
    showLoader,
    showItemOnHoldPopup,
  };
}

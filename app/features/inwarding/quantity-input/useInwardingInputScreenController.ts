import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose, useCloseScreen } from '@/core/navigation/useCloseScreen';
import { ObjectNames as InwardingObjectNames } from '../analytics';
import {
  areAnyShortage,
  calculateInwardingDisposition,
  checkBothExpiryWithQtyFilledAndSameExpiryCheck,
  combineBatchesAndCalculateExcessAndExpired,
  findNextLocaion,
  getShortage,
  isAnyExcessOrExpiredItemPresentBatches,
  isQuantityMismatchInLPNLevel,
  updateBatchesByLocation,
} from '../dispositionRules';
import { createOngoingTaskInwards, extractRequestedBatches } from '../inwardingRules';
import type { ExcessDateGroup, InwardingBatch, LpnQuantityMismatch } from '../types';
import { useCrateInHand } from '../useCrateInHand';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import { useTaskCompletion } from '../useTaskCompletion';
import { areUnitsAllowed } from './inputBatchRules';
import { useBatchInput } from './useBatchInput';

const COMPLETED_NUDGE_TIMER = 2000;

export function useInwardingInputScreenController() {
  const navigation = useNavigationWrapper();
  const close = useClose();
  const closeWithLocationScan = useClose(2);
  const { ongoingTask, ongoingTaskInwards, updateTask, addNextLocation } = useInwardingLoaderViewModel();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_INPUT_SCREEN>();
  const { locationId } = params;
  const { lpnId, remainingInwardableQty } = useCrateInHand(params);
  const taskId = ongoingTask?.task_id ?? '';
  const jobId = ongoingTask?.job_id;
  const { logClick } = createScreenEvents(Screens.ITEM_INWARDING, taskId, { locationId, jobId });

  const { batches, ...edits } = useBatchInput(locationId, lpnId);
  const [showSafetyStockInput, setShowSafetyStockInput] = useState(false);
  const [safetyStockInputValue, setSafetyStockInputValue] = useState('');
  const [isSafetyStockCounted, setSafetyStockCounted] = useState(false);
  const [showExcessPopup, setShowExcessPopup] = useState<ExcessDateGroup[] | null>(null);
  const [showLPNLevelMismatchNudge, setShowLPNLevelMismatchNudge] = useState<LpnQuantityMismatch | null>(
    null,
  );

  const completion = useTaskCompletion({
    screen: Screens.INWARDING_INPUT_SCREEN,
    locationId,
    jobId,
    lpnId,
    successTimer: COMPLETED_NUDGE_TIMER,
    onRefused: (message) => BottomSnackBar(message),
    onFinished(payload) {
      closeWithLocationScan();
      logClick(ObjectNames.COMPLETE_INWARDING_TASK_INFO, { payload, lpnId });
    },
  });
  const { isCompleting } = completion;

  /** A second press while the screen slides away would count the location's units once more. */
  const takesNoPress = () => isCompleting || !navigation.isFocused();

  const onBackPress = useCloseScreen({ mustStay: isCompleting });

  const dispose = (hasSafetyStock: boolean) =>
    calculateInwardingDisposition(
      batches,
      remainingInwardableQty,
      hasSafetyStock,
      Number(safetyStockInputValue),
    );
  const enterBatches = (disposed: InwardingBatch[]) =>
    updateBatchesByLocation(locationId, ongoingTaskInwards, disposed);

  /**
   * The task's locations with what was typed here. Undefined if the press doesn't count, or if the loader
   * must confirm something first.
   */
  function enterUnits({ hasSafetyStock = false, skipExcess = false, skipLpnCheck = false }) {
    if (!ongoingTask || takesNoPress()) return undefined;
    const { batches: disposed, remainingQtyLeft } = dispose(hasSafetyStock);
    const entries = enterBatches(disposed);
    // The units of one crate may lie in several bins, so the batches of all bins count.
    const allBatches = entries.flatMap((entry) => entry.batches);
    const mismatchData = isQuantityMismatchInLPNLevel(ongoingTask, lpnId, allBatches);
    if (!skipLpnCheck && mismatchData.isInvalid) {
      setShowLPNLevelMismatchNudge(mismatchData.quantityMismatch);
      if (hasSafetyStock) {
        logClick(InwardingObjectNames.LPN_INPUT_QUANTITY_MISMATCH, {
          lpnId,
          mismatchData,
          safetyStockInputValue,
        });
      }
      return undefined;
    }
    setShowLPNLevelMismatchNudge(null);
    if (!skipExcess && isAnyExcessOrExpiredItemPresentBatches(disposed)) {
      setSafetyStockCounted(hasSafetyStock);
      setShowSafetyStockInput(false);
      setShowExcessPopup(combineBatchesAndCalculateExcessAndExpired(entries, ongoingTask));
      return undefined;
    }
    return { entries, remainingQtyLeft };
  }

  // The field is filled in with the missing units, which may be more than the usual limit of a field.
  const safetyStockLimit = Math.max(edits.limit, getShortage(batches, remainingInwardableQty));

  const closeSafetyStockPopup = () => {
    setShowSafetyStockInput(false);
    setSafetyStockInputValue('');
  };

  return {
    edits,
    locationId,
    batches,
    ongoingTask,
    ongoingTaskInwards,
    remainingInwardableQty,
    showButtonLoading: isCompleting,
    showCompleteNudge: completion.isCompleted,
    showCTAs:
      checkBothExpiryWithQtyFilledAndSameExpiryCheck(batches, extractRequestedBatches(ongoingTask)) &&
      areUnitsAllowed(batches, edits.limit),
    showNextLocationCta: areAnyShortage(batches, remainingInwardableQty),
    safetyStockInputValue,
    safetyStockLimit,
    isSafetyStockAllowed: Number(safetyStockInputValue) <= safetyStockLimit,
    showSafetyStockInput,
    showExcessPopup,
    showLPNLevelMismatchNudge,
    onBackPress,
    closeSafetyStockPopup,
    onSafetyStockClear: () => setSafetyStockInputValue(''),
    hideLPNLevelMismatchNudge: () => setShowLPNLevelMismatchNudge(null),

    onSafetyStockChange: (text: string) => setSafetyStockInputValue(text || '0'),

    onNextLocationPress() {
      if (!ongoingTask || takesNoPress()) return;
      const nextLocation = findNextLocaion(ongoingTaskInwards, locationId, ongoingTask);
      const shortageCount = nextLocation ? '' : String(getShortage(batches, remainingInwardableQty));
      if (nextLocation) {
        const { batches: disposed, remainingQtyLeft } = dispose(false);
        const { id, qr_code, floor_level } = nextLocation;
        updateTask(enterBatches(disposed), remainingQtyLeft);
        addNextLocation(createOngoingTaskInwards(ongoingTask, id, qr_code, floor_level));
        close();
      } else {
        setSafetyStockInputValue(shortageCount);
        setShowSafetyStockInput(true);
      }
      logClick(ObjectNames.FIND_NEXT_LOCATION, {
        nextLocation,
        isSafetyStock: !nextLocation,
        shortageCount,
        lpnId,
      });
    },

    onSafetyStockConfirm({ ignnoreQuantityMismatch = false } = {}) {
      const entered = enterUnits({ hasSafetyStock: true, skipLpnCheck: ignnoreQuantityMismatch });
      if (!entered) return;
      updateTask(entered.entries, entered.remainingQtyLeft);
      close();
    },

    onComplete(skipExcess = false, skipLpnCheck = false) {
      const entered = enterUnits({ hasSafetyStock: isSafetyStockCounted, skipExcess, skipLpnCheck });
      if (entered) completion.complete(entered.entries);
    },
  };
}

import { useCallback, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { navigateScreen, resetToPickerHome } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { UserRole } from '@/core/session/authTypes';
import { askFor } from '@/core/session/shiftNeeds';
import { isRolePicker } from '@/core/session/userRules';
import { OrderDataState } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames } from '../analytics';
import { isImageCaptureEnabled, isLeftToPickers } from '../confirmPickupRules';
import { createPickingEvents } from '../pickingEvents';
import { EBottomSheetType, type ECANCEL_REASONS } from '../types';
import { usePickerGlobalModel } from '../usePickerGlobalModel';
import { useEarlierChange, usePickingRequest } from '../usePickingRequest';
import { useOrderActionModel } from './useOrderActionModel';

const SHORT_ERROR_IN_MS = 5000;

const showError = (message: string) => BottomSnackBar(message);
const showErrorShortly = (message: string) => BottomSnackBar(message, SHORT_ERROR_IN_MS);

/** Begins, confirms and cancels the order of the picking screen. */
export function useOrderActionController({ route }: { route: { params: { orderJobId?: string } } }) {
  const { orderJobId = '' } = route.params;
  const { currentOrderJob, ongoingPickingJobs, user, ...model } = useOrderActionModel({ orderJobId });
  const { isLoading, setBottomSheetData } = usePickerGlobalModel();
  const [iscCTAClicked, setCTAClicked] = useState(false);
  const { logClick } = useMemo(() => createPickingEvents(orderJobId), [orderJobId]);

  useEarlierChange(orderJobId);
  // A picker who left before his confirmation was accepted is led to the next step when he comes back.
  const isPicked = currentOrderJob?.state === OrderDataState.PICKED;
  useLeaveWhen(isPicked && !isLoading, model.openNextStep);

  const onAcknowledgeOrder = usePickingRequest(async (live) => {
    logClick(PickingObjectNames.CLICK_START_CONFIRMING_ITEMS, orderJobId);
    // A picker may begin orders in every store, so he needn't wait for the store's details.
    const details = isRolePicker(user) ? null : await askFor('storeDetails');
    if (!live.isOpen() || isLeftToPickers(details?.storeConfig, user)) return;
    await model.acknowledgeOrder(() => undefined, live(showErrorShortly), {
      accepted: true,
      acknowledgeAt: Date.now(),
      role: UserRole.PICKER,
      orderJobId,
    });
  }, orderJobId);

  const confirmPickup = usePickingRequest(async (live) => {
    const details = await askFor('storeDetails');
    if (!live.isOpen() || isLeftToPickers(details?.storeConfig, user)) return;
    if (details && isImageCaptureEnabled(details)) {
      live(() => navigateScreen(ScreenNames.PICKER_IMAGE_CAPTURE, { orderJobId }))();
    } else await model.confirmOrderPickup(live(model.openNextStep), live(showError));
  }, orderJobId);
  const confirmOrder = () => {
    if (isLoading) return;
    setCTAClicked(true);
    recordNREvent({ eventName: PICKING_NR_EVENT_NAMES.CONFIRM_ITEM_CTA_CLICK });
    logClick(PickingObjectNames.ORDER_DETAILS, currentOrderJob ?? '');
    logClick(PickingObjectNames.CONFIRM_ORDER2, ongoingPickingJobs ?? '');
    confirmPickup();
  };

  const cancelFor = usePickingRequest(
    (live, reasonId: ECANCEL_REASONS) =>
      model.cancelOrder(live(resetToPickerHome), live(showErrorShortly), { reasonId }),
    orderJobId,
  );
  /** Without a reason it asks for one. */
  const onCancelOrder = useCallback(
    (reason?: ECANCEL_REASONS) => {
      if (isLoading) return;
      logClick(PickingObjectNames.CANCEL_ORDER, { reason: reason ?? '' });
      if (reason) cancelFor(reason);
      else setBottomSheetData({ type: EBottomSheetType.CANCEL_ORDER, data: null });
    },
    [isLoading, logClick, cancelFor, setBottomSheetData],
  );

  return { onAcknowledgeOrder, confirmOrder, onCancelOrder, iscCTAClicked };
}

import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { useClose } from '@/core/navigation/useCloseScreen';
import { batchOf } from '../replenishmentTaskAdapter';
import type { LessQtyReason } from '../types';
import { useReplenishmentTask } from '../useReplenishmentTask';

export const EScreen4InputScreenModals = {
  UNSET: 'UNSET',
  LESS_QTY_PICKED_POPUP: 'LESS_QTY_PICKED_POPUP',
} as const;
type Modal = (typeof EScreen4InputScreenModals)[keyof typeof EScreen4InputScreenModals];

const { UNSET, LESS_QTY_PICKED_POPUP } = EScreen4InputScreenModals;

export function useInputScreenViewController() {
  const { task, setSourceItemScanned } = useReplenishmentTask();
  const { logClick, logImpression } = createScreenEvents(
    ScreenNamesForInstrumentation.REPLENISHMENT_QTY_INPUT,
    task.getTaskId,
  );
  const navigation = useNavigationWrapper();
  const leave = useClose();
  const [userInputQty, setUserInputQty] = useState('');
  const [modal, setModal] = useState<Modal>(UNSET);
  const [lessQtyReason, setLessQtyReason] = useState<LessQtyReason>('');

  // A new copy of the task may ask for other units, or be moved already: the pickup screen handles that.
  useLeaveWhen(!task.isSourceLocationScanned || task.isInventoryMoved, leave);

  const describe = (enteredQty: string) => ({
    locationId: task.getSourceLocationID,
    ...batchOf(task),
    enteredQty,
  });

  function finish(objectName: string, reason: LessQtyReason) {
    if (!navigation.isFocused()) return;
    setSourceItemScanned(Number(userInputQty), reason);
    leave();
    const details = { ...describe(userInputQty), ...(reason && { reason }) };
    logClick(objectName, details);
  }

  return {
    productName: task.getProductName,
    image: task.getImage,
    quantity: task.getQuantity,
    variant: task.getVariant,
    expiryDate: task.getExpiryDate,
    locationId: task.getSourceLocationID,
    userInputQty,
    showConfirmCTA: task.validateUserInputQty(userInputQty),
    modal,
    lessQtyReason,
    setLessQtyReason,

    onBackPress: leave,
    onInputChange(text: string) {
      logImpression(ObjectNames.QTY_INPUT, describe(text));
      setUserInputQty(text);
    },
    onInputClear: () => setUserInputQty(''),
    onConfirm() {
      Keyboard.dismiss();
      if (task.isEqualQty(userInputQty)) finish(ObjectNames.PICKUP_QTY_MATCH, '');
      else setModal(LESS_QTY_PICKED_POPUP);
    },
    closeModal: () => setModal(UNSET),
    onLessQtyConfirm: () => finish(ObjectNames.PICKUP_QTY_DOESNT_MATCH, lessQtyReason),
  };
}

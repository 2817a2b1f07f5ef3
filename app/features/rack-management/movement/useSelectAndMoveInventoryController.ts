import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { moveInventory } from '../rackMappingService';
import { useOutcome } from '../useOutcome';
import { useRackManagementViewModel } from '../useRackManagementViewModel';
import { useSkuLocationsRead } from '../useSkuLocationsRead';
import {
  type BatchChoice,
  countUnits,
  countUnitsAt,
  getChosenBatches,
  getFailurePopup,
  getInventoryMovementInfo,
  getUnitsLeftPopup,
  listBatches,
  MOST_BATCHES,
  type MovementPopup,
  toggleBatch,
} from './movementRules';
import { MOVEMENT_TEXTS } from './movementTexts';

const TOAST_IN_MS = 1000;

export function useSelectAndMoveInventoryController() {
  const close = useClose();
  const finish = useOutcome();
  const rack = useRackManagementViewModel();
  const { dispatch, tid, storeId, skuId, nextAction } = rack;
  const {
    fromLocationId,
    locationId = '',
    uuid,
  } = useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_SELECT_AND_MOVE_INVENTORY_SCREEN>().params;
  const read = useSkuLocationsRead({ onlyLocation: fromLocationId });
  const mapping = read.isLoading ? undefined : read.mappings?.[0];
  const batches = listBatches(mapping?.batches ?? []);

  const [choice, setChoice] = useState<BatchChoice>('all');
  const [popup, setPopup] = useState<MovementPopup>();
  const chosen = getChosenBatches(batches, choice);
  const isRemovalPending = nextAction?.type === 'NEXT_ACTION_RACK_MANAGEMENT_REMOVE_LOCATION';

  const toggle = (key: string) => {
    const changed = toggleBatch(choice, key);
    if (getChosenBatches(batches, changed).length <= MOST_BATCHES) {
      setChoice(changed);
      return;
    }
    BottomSnackBar(MOVEMENT_TEXTS.tooManyBatches, TOAST_IN_MS);
  };

  const leave = () => {
    if (!isRemovalPending) close();
    else {
      replaceCurrentScreen(ScreenNames.RACK_MANAGEMENT_REMOVAL_POST_MOVEMENT_SCREEN, {
        fromLocationId,
        locationId,
      });
    }
  };

  const movement = useRequest(async (live) => {
    const inventoryMovementInfo = getInventoryMovementInfo(chosen, fromLocationId, locationId);
    const before = { from: countUnits(batches), to: countUnitsAt(rack.locations, locationId) };
    const request = moveInventory(tid, storeId, uuid, { skuId, inventoryMovementInfo }, before);
    await deliverAnswer(request, {
      dispatch,
      onSuccess: (answer) => {
        const unitsLeft = getUnitsLeftPopup(answer);
        finish(
          live,
          { type: 'RACK_MANAGEMENT_INVENTORY_MOVED', meta1: fromLocationId, meta2: locationId },
          () => (unitsLeft ? setPopup(unitsLeft) : leave()),
        );
      },
      onError: (message) => live(setPopup)(getFailurePopup(message)),
      failureText: '',
    });
  });

  return {
    scannedSku: rack.scannedSku,
    skuMetadata: rack.skuMetadata,
    mapping,
    batches,
    isReading: read.isLoading,
    hasFailed: read.hasFailed,
    readAgain: read.readAgain,
    isAll: choice === 'all',
    chosen,
    chooseAll: () => setChoice('all'),
    toggle,
    canMove: Boolean(mapping?.physicalInventory) && (choice === 'all' || countUnits(chosen) > 0),
    move: () => movement.run(),
    isMoving: movement.isLoading,
    popup,
    closePopup: () => {
      setPopup(undefined);
      if (popup?.isMoved) leave();
    },
    confirmPopup: () => {
      setPopup(undefined);
      if (popup?.isMoved) leave();
      else close();
    },
  };
}

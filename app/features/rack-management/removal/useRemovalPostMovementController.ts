import { useRef } from 'react';
import { replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import type { SkuLocationMapping } from '@/task-service/racks/rackLocationTypes';
import { fetchRemoveRackMappingLocationsDataApi } from '../rackMappingService';
import { useOutcome } from '../useOutcome';
import { useRackManagementViewModel } from '../useRackManagementViewModel';
import { useSkuLocationsRead } from '../useSkuLocationsRead';

const ignore = () => undefined;

export type RemovalStep = 'move' | 'refresh' | 'remove';

/** What the back end wants done before the location can go. */
function getNextStep({ postMovementPageConstruct: construct }: SkuLocationMapping): RemovalStep {
  if (construct?.showMoveInventoryButton) return 'move';
  return construct?.showRefreshButton ? 'refresh' : 'remove';
}

export function useRemovalPostMovementController() {
  const finish = useOutcome();
  const rack = useRackManagementViewModel();
  const { dispatch, tid, storeId, skuId } = rack;
  const { fromLocationId, locationId } =
    useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_REMOVAL_POST_MOVEMENT_SCREEN>().params;
  const read = useSkuLocationsRead({ onlyLocation: fromLocationId });
  const { readAgain } = read;
  const found = read.mappings?.[0];
  // An answer without the location says as little as none: what was known before stays.
  const known = useRef(found);
  if (found) known.current = found;
  const mapping = known.current;

  const removal = useRequest((live) =>
    fetchRemoveRackMappingLocationsDataApi(
      tid,
      dispatch,
      skuId,
      storeId,
      fromLocationId,
      ignore,
      () => finish(live, { type: 'RACK_MANAGEMENT_LOCATION_REMOVED', meta1: fromLocationId }),
      live(readAgain),
    ),
  );

  return {
    scannedSku: rack.scannedSku,
    skuMetadata: rack.skuMetadata,
    fromLocationId,
    locationId,
    mapping,
    nextStep: mapping && getNextStep(mapping),
    isReading: read.isLoading,
    hasFailed: read.hasFailed || !mapping,
    readAgain,
    isRemoving: removal.isLoading,
    remove: (refuse: (reason: string) => void) => {
      const reason = mapping?.postMovementPageConstruct?.reason;
      if (reason) refuse(reason);
      else removal.run();
    },
    moveRemaining: (refuse: (reason: string) => void) => {
      const { allowed, reason } = mapping?.moveInventoryConstruct ?? {};
      if (!allowed) {
        refuse(reason ?? '');
        return;
      }
      replaceCurrentScreen(ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN, {
        locationId: mapping?.locationId ?? '',
      });
    },
  };
}

import { memo } from 'react';
import { LocationListItem, type LocationLook } from '@/components/reusable/LocationList';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { StoreFloorConfig } from '@/core/utils/floorUtils';
import { getFloorInfo, getFloorLevel } from '@/core/utils/floorUtils';
import { defaultValues } from '../constants';
import { selectItemsByLocation } from '../orderSelectors';
import { getCurrentLocationSummary } from '../pickingItemRules';
import { LOCATION_SUMMARY_TEXTS } from '../texts';
import { type ItemListHandlers, OrderPickingItemList } from './OrderPickingItemList';

const { OVERORDERED, OTHERS } = LOCATION_SUMMARY_TEXTS;

interface PickingLocationProps extends LocationLook {
  locationId: string;
  floorConfig?: StoreFloorConfig | null;
  isLocationMappingVersioV2: boolean;
  cardProps: ItemListHandlers;
}

/**
 * One location of the order. It selects its own lines from the state, so that a scan draws neither the list
 * nor the other locations again.
 */
export const PickingLocation = memo(function PickingLocation({
  locationId,
  floorConfig,
  isLocationMappingVersioV2,
  cardProps,
  ...look
}: PickingLocationProps) {
  const { orderJobId, isPicker } = cardProps;
  const items = useSelectorWrapper(
    (state) => selectItemsByLocation(state, orderJobId)[locationId] ?? [],
    shallowEqualWrapper(),
  );
  const { isLocationCompletelyPicked, ...progress } = getCurrentLocationSummary(items, locationId);
  const isUnmapped = defaultValues.includes(locationId.toLowerCase());
  const title = isUnmapped ? (isLocationMappingVersioV2 ? OVERORDERED : OTHERS) : undefined;
  return (
    <LocationListItem
      {...look}
      entry={{
        ...progress,
        locationId,
        title,
        isTitleLetterSpacingNotRequired: isUnmapped,
        showSuccessIcon: isPicker && isLocationCompletelyPicked,
        hideLocationHeaderText: !isPicker || progress.parentProvidedHeaderText.firstText === title,
        floorInfo: getFloorInfo(floorConfig, getFloorLevel(items)),
        children: <OrderPickingItemList {...cardProps} items={items} />,
      }}
    />
  );
});

import { memo, useMemo, useRef } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { LocationList, type LocationListEntry } from '@/components/reusable/LocationList';
import { Colors } from '@/components/theme/colors';
import {
  getAllFloorsInfo,
  getFloorInfo,
  getFloorLevel,
  isPodMultiFloored,
} from '@/components/theme/floorUtils';
import { FontSizeDLS } from '@/components/theme/fonts';
import { RefreshIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { format } from '@/core/utils/commonUtils';
import type { StoreFloorConfig } from '@/features/loader/podConfigTypes';
import type { OrderReviewStatus, PickingItem } from '@/features/picking-home/types';
import { defaultValues } from '../constants';
import { ReviewBox } from '../issues/ReviewBox';
import { getCurrentLocationSummary, getLocationListTransformedData } from '../pickingItemRules';
import { LOCATION_SUMMARY_TEXTS, ORDER_PICKING_TEXTS } from '../texts';
import { FloorPickupLocation } from './FloorPickupLocation';
import { type ItemListHandlers, OrderPickingItemList } from './OrderPickingItemList';

interface OrderPickingLocationListProps extends ItemListHandlers {
  itemList: readonly PickingItem[];
  reviewItems: OrderReviewStatus | null;
  storeFloorConfig?: StoreFloorConfig | null;
  resetScanState: () => void;
}

type Locations = Record<string, PickingItem[]>;

/** The lines by location. A location in which nothing changed keeps its list, so that it is not drawn again. */
function useLocations(itemList: readonly PickingItem[]): Locations {
  const held = useRef<Locations>({});
  return useMemo(() => {
    const locations = getLocationListTransformedData(itemList);
    for (const [id, items] of Object.entries(locations)) {
      const before = held.current[id];
      const isSame = before?.length === items.length && items.every((item, place) => item === before[place]);
      if (isSame) locations[id] = before;
    }
    held.current = locations;
    return locations;
  }, [itemList]);
}

function getEntry(
  locationId: string,
  items: PickingItem[],
  props: ItemListHandlers,
  floorConfig?: StoreFloorConfig | null,
): LocationListEntry {
  const { isLocationCompletelyPicked, ...progress } = getCurrentLocationSummary(items, locationId);
  const isUnmapped = defaultValues.includes(locationId.toLowerCase());
  const { OVERORDERED, OTHERS } = LOCATION_SUMMARY_TEXTS;
  const title = isUnmapped ? (props.isLocationMappingVersioV2 ? OVERORDERED : OTHERS) : undefined;
  return {
    ...progress,
    locationId,
    title,
    isTitleLetterSpacingNotRequired: isUnmapped,
    showSuccessIcon: props.isPicker && isLocationCompletelyPicked,
    hideLocationHeaderText: !props.isPicker || progress.parentProvidedHeaderText.firstText === title,
    floorInfo: getFloorInfo(floorConfig, getFloorLevel(items)),
    children: <OrderPickingItemList {...props} items={items} />,
  };
}

/** What is to be picked, in the order of the shelves. */
export const OrderPickingLocationList = memo(function OrderPickingLocationList({
  itemList,
  reviewItems,
  storeFloorConfig,
  resetScanState,
  ...itemProps
}: OrderPickingLocationListProps) {
  const locations = useLocations(itemList);
  const floorConfig = isPodMultiFloored(storeFloorConfig) ? storeFloorConfig : undefined;
  // Entries are kept by their lines for as long as all that they share stays the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same properties every time
  const entries = useMemo(
    () => new WeakMap<PickingItem[], LocationListEntry>(),
    [floorConfig, ...Object.values(itemProps)],
  );
  const list = Object.entries(locations).map(([locationId, items]) => {
    const entry = entries.get(items) ?? getEntry(locationId, items, itemProps, floorConfig);
    entries.set(items, entry);
    return entry;
  });
  const skus = reviewItems?.skus ?? [];
  return (
    <View style={styles.container}>
      {floorConfig && <FloorPickupLocation floors={getAllFloorsInfo(locations, floorConfig)} />}
      <View style={styles.headingRow}>
        <Text accessibilityRole="header" style={styles.heading}>
          {format(ORDER_PICKING_TEXTS.ITEM_PICKED_LOCATION, list.length)}
        </Text>
        {itemProps.isPicker && (
          <TouchableOpacity
            accessibilityLabel="Restart the scanner"
            accessibilityRole="button"
            onPress={resetScanState}
            style={styles.refresh}
          >
            <RefreshIcon height={20} width={20} />
          </TouchableOpacity>
        )}
      </View>
      <LocationList
        customItemStyles={styles.location}
        ListFooterComponent={<View style={styles.roomForButton} />}
        ListHeaderComponent={
          skus.length > 0 ? (
            <View style={styles.reviews}>
              <ReviewBox orderJobId={itemProps.orderJobId} skus={skus} />
            </View>
          ) : null
        }
        list={list}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: { flex: 1, paddingLeft: 12 },
  headingRow: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', minHeight: 48 },
  heading: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE),
  refresh: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  location: { paddingRight: 12 },
  reviews: { marginBottom: 16, marginRight: 12 },
  // The last card can be scrolled above the button at the screen's bottom.
  roomForButton: { height: 130 },
});

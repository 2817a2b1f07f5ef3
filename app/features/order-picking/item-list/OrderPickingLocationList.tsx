import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { LocationTimeline } from '@/components/reusable/LocationList';
import { Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { RefreshIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import type { StoreFloorConfig } from '@/core/utils/floorUtils';
import { getAllFloorsInfo, isPodMultiFloored } from '@/core/utils/floorUtils';
import { format } from '@/core/utils/stringUtils';
import { isSameData } from '@/core/utils/unchangedRecords';
import type { OrderReviewStatus } from '@/orders/types';
import { ReviewBox } from '../issues/ReviewBox';
import { selectItemsByLocation } from '../orderSelectors';
import { ORDER_PICKING_TEXTS } from '../texts';
import { FloorPickupLocation } from './FloorPickupLocation';
import type { ItemListHandlers } from './OrderPickingItemList';
import { PickingLocation } from './PickingLocation';

interface OrderPickingLocationListProps extends ItemListHandlers {
  reviewItems: OrderReviewStatus | null;
  storeFloorConfig?: StoreFloorConfig | null;
  resetScanState: () => void;
  isLocationMappingVersioV2: boolean;
  /** Lies over the list, which keeps its scroll position meanwhile. */
  children?: ReactNode;
}

/** Lines are hidden, never moved or deleted: what happens to them changes neither locations nor floors. */
const hasSameLocations = (one: object, other: object) =>
  one === other || isSameData(Object.keys(one), Object.keys(other));

/** What is to be picked, in the order of the shelves. */
export const OrderPickingLocationList = memo(function OrderPickingLocationList({
  reviewItems,
  storeFloorConfig,
  resetScanState,
  isLocationMappingVersioV2,
  children,
  ...itemProps
}: OrderPickingLocationListProps) {
  const locations = useSelectorWrapper(
    (state) => selectItemsByLocation(state, itemProps.orderJobId),
    hasSameLocations,
  );
  const floorConfig = isPodMultiFloored(storeFloorConfig) ? storeFloorConfig : undefined;
  const list = Object.keys(locations).map((locationId) => ({ locationId }));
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
      <LocationTimeline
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
        renderLocation={({ locationId }, look) => (
          <PickingLocation
            {...look}
            cardProps={itemProps}
            floorConfig={floorConfig}
            isLocationMappingVersioV2={isLocationMappingVersioV2}
            locationId={locationId}
          />
        )}
      />
      {children}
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

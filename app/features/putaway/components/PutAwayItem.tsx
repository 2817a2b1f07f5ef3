import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { SuccessMark } from '@/components/theme/illustrations';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import type { ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import type { ScannedItemLocationGroup } from '../types';
import { styles } from './PutAwayItem.styles';

export interface PutAwayItemProps {
  locationId: string;
  items: readonly ScannedPutAwayItem[];
  images: readonly string[];
  isActive?: boolean;
  /** How many of the items lie in the bin. */
  itemScannedCount: number;
  isLastItem?: boolean;
  onViewItemClicked: (placedItems: ScannedItemLocationGroup[]) => void;
}

function groupPlaced(items: readonly ScannedPutAwayItem[]): ScannedItemLocationGroup[] {
  const placed = items.filter(({ isPlacedItem }) => isPlacedItem);
  const [first] = items;
  if (!first || placed.length === 0) return [];
  const { location_id: locationId, location_qr_code: locationQRCode } = first.primary_location;
  return [{ sku_id: first.sku_id, locationId, locationQRCode, data: placed }];
}

/** A bin in the timeline of a put-away. */
export const PutAwayItem = memo(function PutAwayItem({
  locationId,
  items,
  images,
  isActive = false,
  itemScannedCount,
  isLastItem = false,
  onViewItemClicked,
}: PutAwayItemProps) {
  const isDone = itemScannedCount === items.length;
  const count = `${items.length} Item(s)`;
  return (
    <View style={styles.bin}>
      <View style={styles.timeline}>
        <View style={[styles.dot, isActive && styles.activeMark]} />
        {!isLastItem && <View style={[styles.line, isActive && styles.activeMark]} />}
      </View>
      <View style={styles.content}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={[styles.locationId, isActive && styles.activeLocationId]}>
            {locationId}
          </Text>
          {isDone && (
            <View accessibilityLabel="All put away" accessible>
              <SuccessMark height={32} width={32} />
            </View>
          )}
        </View>
        {!isActive && (
          <Text style={styles.hint}>{`${count} • Put Away items In ${locationId} To Unlock`}</Text>
        )}
        {isActive && itemScannedCount === 0 && (
          <Text style={[styles.hint, styles.activeHint]}>
            {`${count} • Scan ${locationId} QR Code To Unlock Location`}
          </Text>
        )}
        {isActive && itemScannedCount > 0 && (
          <Text style={[styles.hint, styles.activeHint]}>
            {`${itemScannedCount}/${items.length} Item(s) Put Away`}
            <Text
              accessibilityRole="button"
              onPress={() => onViewItemClicked(groupPlaced(items))}
              style={styles.link}
            >
              {' • View Items'}
            </Text>
          </Text>
        )}
        {isActive && !isDone && (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
            {images.length === 0 && <View style={styles.emptyTile} />}
            {images.map((image, index) => (
              <CachedImage key={index} style={styles.image} url={getCompressedCdnImageURL(image)} />
            ))}
          </ScrollView>
        )}
      </View>
    </View>
  );
});

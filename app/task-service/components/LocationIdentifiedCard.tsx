import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { LocationMark } from '@/components/theme/illustrations';
import { styles } from './locationCards.styles';
import { PhysicalAndAvailableInventory } from './PhysicalAndAvailableInventory';

export interface LocationIdentifiedCardProps {
  title?: string;
  locationId?: string;
  physicalInventory?: string;
  availableSpace?: string;
  showCardBottom?: boolean;
  /** Placed under the location id. */
  children?: ReactNode;
}

/** A scanned or chosen location, with its inventory when wanted. */
export const LocationIdentifiedCard = ({
  title,
  locationId,
  physicalInventory = '',
  availableSpace = '',
  showCardBottom = false,
  children,
}: LocationIdentifiedCardProps) => (
  <View style={styles.identified}>
    <View style={[styles.identifiedTop, !children && !showCardBottom && styles.identifiedAlone]}>
      <LocationMark />
      <Text style={styles.identifiedTitle} testID="tstLocTitle">
        {title}
      </Text>
      <Text style={styles.identifiedId} testID="tstLocPlaceholder">
        {locationId}
      </Text>
    </View>
    {children}
    {showCardBottom && (
      <PhysicalAndAvailableInventory availableSpace={availableSpace} physicalInventory={physicalInventory} />
    )}
  </View>
);

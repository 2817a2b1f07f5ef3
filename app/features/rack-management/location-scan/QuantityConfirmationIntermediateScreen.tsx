import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import {
  LocationIdentifiedCard,
  type LocationIdentifiedCardProps,
} from '@/task-service/components/LocationIdentifiedCard';
import type { SkuMetadata } from '@/task-service/racks/rackLocationTypes';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { FooterButton } from '../components/FooterButton';
import { styles } from './quantityPanels.styles';

interface QuantityConfirmationIntermediateScreenProps
  extends Pick<
    LocationIdentifiedCardProps,
    'locationId' | 'physicalInventory' | 'availableSpace' | 'showCardBottom'
  > {
  hide?: boolean;
  header?: ReactNode;
  item?: SkuInfo | null;
  skuMetadata?: SkuMetadata | null;
  locationIdentifiedCardTitle?: string;
  buttonText?: string;
  buttonLoading?: boolean;
  onSubmit?: () => void;
  /** Colours the upper part behind the content. */
  showHalfBgColor?: boolean;
  halfBgColor?: string;
}

/** Lies over the scan and has the scanned location confirmed. */
export function QuantityConfirmationIntermediateScreen({
  hide = false,
  header,
  item,
  skuMetadata,
  locationIdentifiedCardTitle,
  buttonText = BUTTON_TEXTS.CONFIRM,
  buttonLoading = false,
  onSubmit,
  showHalfBgColor = false,
  halfBgColor = Colors.TOLVARIA_PINK_COLOR,
  ...location
}: QuantityConfirmationIntermediateScreenProps) {
  if (hide) return null;
  return (
    <View style={[styles.panel, styles.dark]}>
      {showHalfBgColor && <View style={[styles.halfBackground, { backgroundColor: halfBgColor }]} />}
      {header}
      <ScrollView contentContainerStyle={styles.cards}>
        <ExpandableItemCard item={item} skuMetadata={skuMetadata} />
        <LocationIdentifiedCard {...location} title={locationIdentifiedCardTitle} />
      </ScrollView>
      <FooterButton
        disabled={buttonLoading}
        isLoading={buttonLoading}
        onPress={onSubmit}
        title={buttonText}
      />
    </View>
  );
}

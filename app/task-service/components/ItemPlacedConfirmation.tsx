import { ScrollView, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2/HeaderBarCustom2';
import type { SkuMetadata } from '../racks/rackLocationTypes';
import type { LoaderTaskItem } from '../tasks/taskTypes';
import { styles } from './AutoCloseImpression.styles';
import { centredHeader } from './centredHeader';
import { ExpandableItemCard } from './ExpandableItemCard';
import { LocationIdentifiedCard } from './LocationIdentifiedCard';

export interface ItemPlacedConfirmationProps {
  pageSubTitle?: string;
  onGoBack?: () => void;
  skuMetadata?: SkuMetadata | null;
  itemPlaced: LoaderTaskItem;
  locationId?: string;
  /** The capacity entered for the bin. Some other notices of `ImpressionContent` have their heading here. */
  placedText?: string;
}

/** The page that confirms a new location of an item. */
export const ItemPlacedConfirmation = ({
  pageSubTitle,
  onGoBack,
  skuMetadata,
  itemPlaced,
  locationId,
  placedText,
}: ItemPlacedConfirmationProps) => (
  <View style={styles.confirmation}>
    <HeaderBarCustom2
      {...centredHeader}
      action1Type={ActionType.BACK}
      onAction1={onGoBack}
      subTitle={pageSubTitle}
      title="New Location"
    />
    <ScrollView contentContainerStyle={styles.confirmationContent}>
      <ExpandableItemCard item={itemPlaced} skuMetadata={skuMetadata} />
      <LocationIdentifiedCard locationId={locationId} showCardBottom={false} title="New Location Mapped">
        <View style={styles.capacity}>
          <Text style={styles.capacityLabel}>Bin Capacity</Text>
          <Text style={styles.capacityValue} testID="tstPlacedTxt">
            {placedText}
          </Text>
        </View>
      </LocationIdentifiedCard>
    </ScrollView>
  </View>
);

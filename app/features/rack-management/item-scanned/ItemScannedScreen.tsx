import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { navigateScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import { LocationIdentifiedCard } from '@/task-service/components/LocationIdentifiedCard';
import { RackMgmtPageType } from '@/task-service/racks/rackLocationTypes';
import { FooterButton } from '../components/FooterButton';
import { RackHeader } from '../components/RackHeader';
import { useRackManagementViewModel } from '../useRackManagementViewModel';

interface ItemScannedTexts {
  title: string;
  cardTitle: string;
  button: string;
  showsInventory?: boolean;
}

const NO_TEXTS: ItemScannedTexts = { title: '', cardTitle: '', button: '' };
const MAPPED = { title: 'Mapped Item Location', cardTitle: 'Location Identified', showsInventory: true };

const TEXTS: { readonly [pageType: string]: ItemScannedTexts | undefined } = {
  [RackMgmtPageType.RACK_MANAGEMENT_ADD_LOCATION]: {
    title: 'New Location',
    cardTitle: 'Location Scanned',
    button: 'Confirm New Location',
  },
  [RackMgmtPageType.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION]: {
    ...MAPPED,
    button: 'Move Inventory To Remove Location',
  },
  [RackMgmtPageType.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY]: { ...MAPPED, button: 'Move Inventory' },
};

/** An item with the location identified for it. */
export function ItemScannedScreen() {
  const { pageType, item } = useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_ITEM_SCANNED_SCREEN>().params;
  const { skuMetadata } = useRackManagementViewModel();
  const texts = TEXTS[pageType] ?? NO_TEXTS;
  const goOn = () => {
    if (pageType !== RackMgmtPageType.RACK_MANAGEMENT_ADD_LOCATION) return;
    navigateScreen(ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN, { pageType });
  };
  return (
    <View style={styles.screen}>
      <RackHeader hideShadow title={texts.title} />
      <ScrollView contentContainerStyle={styles.cards}>
        <ExpandableItemCard item={item} skuMetadata={skuMetadata} />
        <LocationIdentifiedCard
          locationId={item?.primary_location?.location_id}
          showCardBottom={texts.showsInventory}
          title={texts.cardTitle}
        />
      </ScrollView>
      <FooterButton onPress={goOn} title={texts.button.toUpperCase()} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  cards: { gap: 16, padding: 16 },
});

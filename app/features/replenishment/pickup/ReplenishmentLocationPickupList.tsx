import { Text, TouchableOpacity, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { IPosition } from '@/components/reusable/ItemCard/itemCardDate';
import { LocationList } from '@/components/reusable/LocationList';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { DoneIcon, UndoIcon } from '@/components/theme/icons';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { REPLENISHMENT_FLOW_TEST_IDS } from '../testIds';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { PickupItemMenu, type PickupItemMenuProps } from './PickupItemMenu';
import { styles } from './ReplenishmentLocationPickupList.styles';

interface ReplenishmentLocationPickupListProps extends PickupItemMenuProps {
  image: string;
  productName: string;
  variant: string;
  quantity: number;
  expiryDate: string;
  locationId: string;
  isItemScanned: boolean;
  enablePinchToZoom: boolean;
  /** The units picked up and those asked for, such as "3 / 5". */
  scannedInput: string;
  itemWithQty: string;
  onUndoPress: () => void;
  setEnablePinchToZoom: (isOpen: boolean) => void;
}

const PickedFooter = ({
  scannedInput,
  onUndoPress,
}: Pick<ReplenishmentLocationPickupListProps, 'scannedInput' | 'onUndoPress'>) => (
  <View style={styles.footer}>
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onUndoPress}
      style={styles.undo}
      testID={REPLENISHMENT_FLOW_TEST_IDS.REPLENISHMENT_LOCATION_PICKUP_LIST.UNDO_BUTTON}
    >
      <UndoIcon />
      <Text style={styles.undoText}>{REPLENISHMENT_FLOW_TEXTS.UNDO_SCAN}</Text>
    </TouchableOpacity>
    <View style={styles.picked}>
      <DoneIcon height={16} width={16} />
      <Text style={styles.pickedText}>{scannedInput}</Text>
    </View>
  </View>
);

const PickedItem = (props: ReplenishmentLocationPickupListProps) => (
  <ItemCard
    backgroundColor={COLOR_TOKENS.PRIMARY.GREEN_4}
    cardFooterProps={{
      showFooter: true,
      addDivider: true,
      footerView: <PickedFooter onUndoPress={props.onUndoPress} scannedInput={props.scannedInput} />,
    }}
    date={{
      date: props.expiryDate,
      dateType: BatchDateType.EXPIRY,
      postion: IPosition.RIGHT_BOTTOM,
      color: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
      backgroundColor: 'transparent',
      showBoldDate: true,
    }}
    imageStyle={styles.pickedImage}
    imageUrl={props.image}
    title={props.productName}
    variant={props.variant}
  />
);

const ItemToPick = ({ setEnablePinchToZoom, ...props }: ReplenishmentLocationPickupListProps) => (
  <ItemCard
    backgroundColor={Colors.WHITE}
    date={{ date: props.expiryDate, dateType: BatchDateType.EXPIRY }}
    dropDownChildren={
      <PickupItemMenu
        openEnterManualBarcodeFlow={props.openEnterManualBarcodeFlow}
        openItemNotFoundPopup={props.openItemNotFoundPopup}
        setShowItemDropdown={props.setShowItemDropdown}
        showItemDropdown={props.showItemDropdown}
      />
    }
    enablePinchToZoom
    imageStyle={styles.image}
    imageUrl={props.image}
    qty={props.quantity}
    showOptionsDots
    title={props.productName}
    variant={props.variant}
    zoomProps={{
      zoomEnableHandler: () => setEnablePinchToZoom(true),
      ZoomComponent: props.enablePinchToZoom && (
        <PinchToZoom
          imageUrl={props.image}
          instrumentData={{
            screenName: ScreenNamesForInstrumentation.REPLENISHMENT,
            context: props.locationId,
          }}
          onClose={() => setEnablePinchToZoom(false)}
          title={props.productName}
          visible
        />
      ),
    }}
  />
);

/** The pickup location with the item that lies there, before and after it is picked up. */
export function ReplenishmentLocationPickupList(props: ReplenishmentLocationPickupListProps) {
  const { locationId, itemWithQty, isItemScanned } = props;
  const Item = isItemScanned ? PickedItem : ItemToPick;
  return (
    <View style={styles.screen}>
      <Text accessibilityRole="header" style={styles.heading}>
        {REPLENISHMENT_FLOW_TEXTS.ITEM_PICKUP_LOCATION}
      </Text>
      <LocationList
        list={[
          {
            locationId,
            title: locationId,
            hideLocationHeaderText: true,
            children: (
              <>
                <Text style={styles.summary}>{itemWithQty}</Text>
                <Item {...props} />
              </>
            ),
          },
        ]}
      />
    </View>
  );
}

import { StyleSheet, View } from 'react-native';
import { ErrorModal } from '@/components/reusable/ErrorModal';
import { HalfCard } from '@/components/reusable/HalfCard';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { format } from '@/core/utils/stringUtils';
import { LocationScanPanel } from '../components/LocationScanPanel';
import { REPLENISHMENT_FLOW_TEST_IDS } from '../testIds';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { ReplenishmentLocationPickupList } from './ReplenishmentLocationPickupList';
import {
  EReplenishmentSourceScanningScreenModals,
  type Modal,
  useItemScanningScreenViewController,
} from './useItemScanningScreenViewController';

const TEXTS = REPLENISHMENT_FLOW_TEXTS;
const TEST_ID = REPLENISHMENT_FLOW_TEST_IDS.SCREEN_2_SOURCE_SCANNING_SCREEN;
const { UNKNOWN_LOCATION_SCANNED, UNKNOWN_ITEM_SCANNED, ITEM_NOT_FOUND } =
  EReplenishmentSourceScanningScreenModals;

interface NoticesProps {
  modal: Modal;
  locationId: string;
  apiErrorMsg: string;
  loader: boolean;
  closeModal: () => void;
  onItemNotFoundConfirm: () => void;
}

const Notices = ({
  modal,
  locationId,
  apiErrorMsg,
  closeModal,
  loader,
  onItemNotFoundConfirm,
}: NoticesProps) => (
  <>
    <ErrorModal
      ctaText={TEXTS.OKAY_GOT_IT}
      errorDescription={format(TEXTS.PLEASE_SCAN_LOCATION_TO_START_REPLENISHMENT, locationId)}
      errorMessage={TEXTS.WRONG_LOCATION_SCANNED}
      onClose={closeModal}
      show={modal === UNKNOWN_LOCATION_SCANNED}
    />
    <ErrorModal
      ctaText={TEXTS.SCAN_ANOTHER_ITEM}
      errorDescription={apiErrorMsg || TEXTS.ITEM_SCANNED_IS_NOT_PART_OF_THIS_TASK}
      errorMessage={TEXTS.WRONG_ITEM_SCANNED}
      onClose={closeModal}
      show={modal === UNKNOWN_ITEM_SCANNED}
    />
    {modal === ITEM_NOT_FOUND && (
      <HalfCard
        firstCta={{ title: TEXTS.GO_BACK, onPress: closeModal, isDisabled: loader }}
        secondCta={{ title: TEXTS.CONFIRM, onPress: onItemNotFoundConfirm, isLoading: loader }}
        subTitle={format(TEXTS.ARE_YOU_SURE_YOU_DIDNT_FIND_QTY, locationId)}
        title={TEXTS.ITEM_NOT_FOUND}
      />
    )}
  </>
);

/** Where a replenishment picks up its item: the location is scanned first, then the item. */
export function ItemScanningScreen() {
  const pickup = useItemScanningScreenViewController();
  const { showItemForScanning, isItemScanned } = pickup;
  return (
    <View style={styles.screen}>
      {pickup.isFocused && pickup.enableScan && !pickup.disableScan && (
        <HiddenInputWithoutDebounce onScanned={pickup.onScan} />
      )}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        attachedTitleText={showItemForScanning ? `  ${pickup.trimTaskId}` : undefined}
        attachedTitleTextStyle={styles.taskId}
        onAction1={pickup.onBack}
        subTitle={pickup.headerSubTitle}
        title={showItemForScanning ? TEXTS.REPLENISH_TASK : TEXTS.SCAN_PICKUP_LOCATION}
      />
      {showItemForScanning ? (
        <ReplenishmentLocationPickupList
          enablePinchToZoom={pickup.enablePinchToZoom}
          expiryDate={pickup.expiryDate}
          image={pickup.image}
          isItemScanned={pickup.isItemScanned}
          itemWithQty={pickup.itemWithQty}
          locationId={pickup.locationId}
          onUndoPress={pickup.onUndoPress}
          openEnterManualBarcodeFlow={pickup.openEnterManualBarcodeFlow}
          openItemNotFoundPopup={pickup.openItemNotFoundPopup}
          productName={pickup.productName}
          quantity={pickup.quantity}
          scannedInput={pickup.scannedInput}
          setEnablePinchToZoom={pickup.setEnablePinchToZoom}
          setShowItemDropdown={pickup.setShowItemDropdown}
          showItemDropdown={pickup.showItemDropdown}
          variant={pickup.variant}
        />
      ) : (
        <LocationScanPanel locationId={pickup.locationId} />
      )}
      {isItemScanned && (
        <View style={styles.footer} testID={TEST_ID.FOOTER}>
          <ReusableButton
            onPress={pickup.navigateToNextScreen}
            testId={TEST_ID.FOOTER_CTA}
            title={TEXTS.FINISH_QTY_PICKUP}
          />
        </View>
      )}
      {pickup.isLookingUp && (
        <View style={styles.footer}>
          <Loader disableContainer />
        </View>
      )}
      <Notices
        apiErrorMsg={pickup.apiErrorMsg}
        closeModal={pickup.closeModal}
        loader={pickup.loader}
        locationId={pickup.locationId}
        modal={pickup.modal}
        onItemNotFoundConfirm={pickup.onItemNotFoundConfirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  taskId: { color: Colors.Orange },
  footer: { padding: 16 },
});

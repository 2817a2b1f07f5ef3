import { ScrollView, StyleSheet, View } from 'react-native';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression, ViewType } from '@/task-service/components/AutoCloseImpression';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import { LookupSpinner } from '@/task-service/components/LookupSpinner';
import { RackHeader } from '../components/RackHeader';
import { QuantityConfirmationInputScreen } from './QuantityConfirmationInputScreen';
import { QuantityConfirmationIntermediateScreen } from './QuantityConfirmationIntermediateScreen';
import { ScanErrorModal } from './ScanErrorModal';
import { useAddRackMappingLocationController } from './useAddRackMappingLocationController';

const {
  ADD_BIN_CAPACITY,
  ADD_LOCATION_FOR_THIS_ITEM,
  ADD_RANK,
  CONFIRM_LOCATION,
  CONFIRM_LOCATION_2,
  NEW_LOCATION,
} = TEXTS.STORE_MAP_FLOW;

/** Scans the location to add, to remove, to move from or to move to, and has it confirmed. */
export function AddRackMappingLocationScreen() {
  const screen = useAddRackMappingLocationController();
  const { purpose, confirmationPurpose, confirmation, scannedSku, skuMetadata, placedStep } = screen;
  return (
    <View style={styles.screen}>
      {screen.isScanning && <HiddenInput onScanned={screen.scan} />}
      <RackHeader hideShadow title={purpose.pageTitle} />
      {purpose.showsItem && (
        <ScrollView style={styles.item}>
          <ExpandableItemCard
            item={scannedSku}
            onStateChanged={screen.onItemCardChanged}
            skuMetadata={skuMetadata}
          />
        </ScrollView>
      )}
      <StaticCarousel
        footerComponent={<LookupSpinner isShown={screen.isLookingUp} />}
        hide={screen.isItemOpen}
        subTitle={purpose.instructionDescription}
        svgImage={<ScanIllustration />}
        title={purpose.instructionTitle}
      />
      <QuantityConfirmationIntermediateScreen
        availableSpace={confirmation.meta2}
        buttonLoading={screen.isBusy}
        buttonText={confirmationPurpose.confirmButton}
        header={<RackHeader isCentred onBack={screen.reset} title={confirmationPurpose.panelTitle} />}
        hide={!confirmation.isVisible}
        item={scannedSku}
        locationId={screen.selectedLocation}
        locationIdentifiedCardTitle={confirmationPurpose.cardTitle}
        onSubmit={screen.confirmLocation}
        physicalInventory={confirmation.meta1}
        showCardBottom={confirmationPurpose.showsInventory}
        skuMetadata={skuMetadata}
      />
      {screen.isCapacityAsked && (
        <QuantityConfirmationInputScreen
          addQtyHeaderText={ADD_BIN_CAPACITY}
          addQtyHeaderText2={ADD_RANK}
          buttonDisabled={screen.isBusy}
          buttonLoading={screen.isBusy}
          buttonText={CONFIRM_LOCATION}
          header={
            <RackHeader hideShadow isCentred onBack={screen.reset} title={ADD_LOCATION_FOR_THIS_ITEM} />
          }
          item={scannedSku}
          locationId={screen.selectedLocation}
          onSubmit={screen.submitCapacity}
          skuMetadata={skuMetadata}
          subTitle={NEW_LOCATION}
        />
      )}
      {placedStep && scannedSku && (
        <AutoCloseImpression
          button={{
            showButton: true,
            text: CONFIRM_LOCATION_2,
            onPress: screen.addPlaced,
            disable: screen.isBusy,
            loading: screen.isBusy,
          }}
          itemPlaced={scannedSku}
          locationId={screen.selectedLocation}
          onGoBack={screen.closePlacedStep}
          pageSubTitle={screen.storeSubTitle}
          placedText={String(placedStep.capacity)}
          skuMetadata={skuMetadata}
          viewType={ViewType.ITEM_PLACED_CONFIRMATION}
        />
      )}
      <ScanErrorModal error={screen.scanError} onClose={screen.reset} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  item: { flexGrow: 0, flexShrink: 1 },
});

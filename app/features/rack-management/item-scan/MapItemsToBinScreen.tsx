import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { toggleDrawer } from '@/core/navigation/navigationService';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression } from '@/task-service/components/AutoCloseImpression';
import { ChooseVariant } from '@/task-service/components/ChooseVariant';
import { ItemAlreadyPlaced } from '@/task-service/components/ItemAlreadyPlaced';
import { LookupSpinner } from '@/task-service/components/LookupSpinner';
import { useMapItemsToBinController } from './useMapItemsToBinController';

const { MAP_ITEMS_BIN_TITLE, SCAN_ITEM_TO_MAP, PRESS_THE_SCAN_BTN } = TEXTS.STORE_MAP_FLOW;

/** Where location management starts: the manager scans the item whose locations are to be looked after. */
export function MapItemsToBinScreen() {
  const screen = useMapItemsToBinController();
  return (
    <View style={styles.screen}>
      {screen.isScanning && <HiddenInput onScanned={screen.scan} />}
      {!screen.isChoosing && (
        <HeaderBarCustom2
          action1Type={ActionType.HAMBURGER}
          onAction1={toggleDrawer}
          subTitle={screen.storeSubTitle}
          title={MAP_ITEMS_BIN_TITLE}
        />
      )}
      <StaticCarousel
        footerComponent={<LookupSpinner isShown={screen.isLookingUp} />}
        hide={screen.isChoosing}
        subTitle={PRESS_THE_SCAN_BTN}
        svgImage={<ScanIllustration />}
        title={SCAN_ITEM_TO_MAP}
      />
      {screen.isChoosing && screen.candidates.length > 0 && (
        <ChooseVariant
          backDropTitle="ITEM_VARIANTS_FOUND"
          hideQty
          isItemQC
          items={screen.candidates}
          onClose={screen.resetScanState}
          onSubmit={screen.selectVariant}
          title="CHOOSE_VARIANT"
        />
      )}
      <ItemAlreadyPlaced
        barcode={screen.unmatchedBarcode}
        isVisible={screen.unmatchedBarcode !== ''}
        onClose={screen.resetScanState}
        subText={screen.lookupError || ERROR_TEXTS.NO_CATALOGUE_ENTRY_FOR_BARCODE_NUMBER}
        text={ERROR_TEXTS.UNKNOWN_ITEM_SCANNED}
      />
      {screen.chosenSku && (
        <AutoCloseImpression
          hideExpiry
          hideMRP
          itemPlaced={screen.chosenSku}
          noOpacityBG
          onClose={screen.openReview}
          placedText={screen.chosenSku.name}
          showQty={false}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: Colors.DarkBlue, flex: 1 } });

import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { ChevronIcon } from '@/components/theme/icons';
import { ScanIllustration } from '@/components/theme/illustrations';
import { bodyFont } from '@/components/theme/typography';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { getCdnImageURL } from '@/core/texts/resources';
import { LookupSpinner } from '@/task-service/components/LookupSpinner';
import { CountAlert } from '../components/CountAlert';
import { ItemExistImpression } from '../components/ItemExistImpression';
import { ItemOnHoldPopup } from '../components/ItemOnHoldPopup';
import { CHEVRON_RIGHT_ICON_HEIGHT } from '../constants';
import { isItemIdentified } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS, MODAL_CTA } from '../texts';
import { useScanItemController } from './useScanItemController';

const NotFoundLink = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.notFound}>
    <Text style={styles.notFoundText}>{CYCLE_COUNT_TEXTS.ITEM_NOT_FOUND}</Text>
    <ChevronIcon
      color={Colors.ORANGE_PRIMARY}
      height={CHEVRON_RIGHT_ICON_HEIGHT}
      style={styles.pointRight}
      width={CHEVRON_RIGHT_ICON_HEIGHT}
    />
  </TouchableOpacity>
);

/** The worker identifies the item to count by its barcode. */
export function ScanItem() {
  const scan = useScanItemController();
  const { name, quantity, image } = scan.scannedSkuInfo;
  const item = {
    locationId: scan.rLocationId,
    itemImageUrl: image && getCdnImageURL(image),
    itemName: name,
    itemWeight: quantity,
  };
  const isIdentified = isItemIdentified(scan.showIsItemIdentifiedImpression);
  return (
    <View style={styles.screen}>
      {scan.shouldAllowScanning && <HiddenInput onScanned={scan.onItemBarcodeScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<NotFoundLink onPress={scan.handleItemNotFoundCTA} />}
        action2Type={scan.isCountingMore ? ActionType.NONE : ActionType.CHILDREN}
        onAction1={scan.close}
        title={ScreenTitleNames.SCAN_ITEM}
      />
      <StaticCarousel
        footerComponent={<LookupSpinner isShown={scan.isIdentifying} />}
        subTitle={CYCLE_COUNT_TEXTS.SCAN_ITEM_SUBTITLE}
        svgImage={<ScanIllustration />}
        title={CYCLE_COUNT_TEXTS.SCAN_ITEM_TITLE}
      />
      {scan.isImpressionShown && (
        <ItemExistImpression
          {...item}
          isItemIdentified={isIdentified}
          onClose={scan.handleImpressionCloseState}
          onSubmit={scan.handleImpressionSubmitState}
          showCloseOption={isIdentified}
          showLoader={scan.showLoader}
        />
      )}
      <CountAlert onClose={scan.handleCloseModal} title={scan.showItemOnHoldPopup ? '' : scan.errorMsg} />
      <ItemOnHoldPopup
        {...item}
        isVisible={scan.showItemOnHoldPopup}
        onClose={scan.close}
        onSubmit={scan.close}
        popupCTA={MODAL_CTA.OKAY_GOT_IT}
        popupTitle={scan.errorMsg}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  notFound: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 48 },
  notFoundText: bodyFont(14, Colors.ORANGE_PRIMARY, FontFamily.Gilroy.Bold),
  pointRight: { transform: [{ rotate: '180deg' }] },
});

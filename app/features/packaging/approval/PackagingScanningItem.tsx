import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { DotsMenu } from '@/components/reusable/DotsMenu';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { UndoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { getImage } from '@/orders/packaging/bagRules';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { TEST_IDS } from '../testIds';
import { getItemCardTitle, isItemScanned, showDropdownIcon } from './packagingReviewRules';
import { ReviewBanner } from './ReviewBanner';

const { ITEM_CARD_DROPDOWN, UNDO_SCAN } = PACKAGING_TEXTS.PACKAGING_APPROVAL;

export interface PackagingScanningItemProps {
  packagingItem: PackagingBag;
  orderId: string;
  handleManualQRCodePrompt: (bag: PackagingBag) => void;
  handlePackagingBagUnavailable: (bag: PackagingBag) => void;
  handleUndoItemScan: (id: number, bag: PackagingBag) => void;
  isDisabledUndoScan: boolean;
}

interface BagMenuProps {
  bag: PackagingBag;
  orderId: string;
  onEnterCode: (bag: PackagingBag) => void;
  onReport: (bag: PackagingBag) => void;
}

/** What a picker can do about a bag that can't be scanned. */
function BagMenu({ bag, orderId, onEnterCode, onReport }: BagMenuProps) {
  const [isOpen, setOpen] = useState(false);
  const { logImpression } = createScreenEvents(
    ScreenNamesForInstrumentation.PACKAGING_PICKING_SCREEN,
    orderId,
  );
  const choose = (act: (bag: PackagingBag) => void, objectName: string) => () => {
    act(bag);
    logImpression(objectName, bag);
    setOpen(false);
  };
  const id = String(bag.id);
  return (
    <DotsMenu
      accessibilityLabel="Bag menu"
      isOpen={isOpen}
      listItems={[
        {
          id,
          pressHandler: choose(onEnterCode, ObjectNames.MANUAL_QR_CODE_OPTION_SELECTED),
          testId: TEST_IDS.ENTER_QR_CODE_OPTION,
          text: ITEM_CARD_DROPDOWN.ENTER_MANUAL_QR_CODE,
        },
        {
          customTextStyle: styles.report,
          id,
          pressHandler: choose(onReport, ObjectNames.REPORT_UNVAILABLE_OPTION_SELECTED),
          testId: TEST_IDS.REPORT_UNAVAILABLE_OPTION,
          text: ITEM_CARD_DROPDOWN.REPORT_UNAVAILABLE,
          textColor: COLOR_TOKENS.COMMS.NEGATIVE,
        },
      ]}
      onToggle={() => setOpen(!isOpen)}
      style={styles.menu}
      testID={TEST_IDS.BAG_MENU_BUTTON}
    />
  );
}

interface ScannedCodeProps {
  bag: PackagingBag;
  isDisabled: boolean;
  onUndo: (id: number, bag: PackagingBag) => void;
}

function ScannedCode({ bag, isDisabled, onUndo }: ScannedCodeProps) {
  const color = isDisabled ? Colors.GREY_9 : COLOR_TOKENS.PRIMARY.ORANGE_1;
  return (
    <View style={styles.scanned}>
      <Text numberOfLines={1} style={styles.code}>{`QR: ${getUserScannedBarcode(bag)}`}</Text>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isDisabled}
        onPress={() => onUndo(bag.id ?? -1, bag)}
        style={styles.undo}
        testID={TEST_IDS.UNDO_SCAN}
      >
        <UndoIcon color={color} height={16} width={16} />
        <Text style={[styles.undoText, { color }]}>{UNDO_SCAN}</Text>
      </TouchableOpacity>
    </View>
  );
}

/** One bag of the order, with what the manager says about leaving it out. */
export function PackagingScanningItem(props: PackagingScanningItemProps) {
  const { packagingItem: bag } = props;
  const isScanned = isItemScanned(bag);
  const reviewState = bag.itemProcessed ? undefined : bag.reviewState;
  return (
    <View>
      {reviewState && <ReviewBanner state={reviewState} />}
      <ItemCard
        backgroundColor={isScanned ? Colors.COMPLETED_GREEN_ITEM_COLOR : undefined}
        cardFooterProps={{
          addDivider: true,
          footerView: (
            <ScannedCode bag={bag} isDisabled={props.isDisabledUndoScan} onUndo={props.handleUndoItemScan} />
          ),
          showFooter: isScanned,
        }}
        dropDownChildren={
          <BagMenu
            bag={bag}
            onEnterCode={props.handleManualQRCodePrompt}
            onReport={props.handlePackagingBagUnavailable}
            orderId={props.orderId}
          />
        }
        extraStyles={[!isScanned && styles.card, reviewState && styles.underBanner]}
        imageUrl={getImage(bag)}
        qty={isScanned ? undefined : bag.quantity}
        showOptionsDots={showDropdownIcon(bag)}
        title={getItemCardTitle(bag)}
        titleStyle={styles.title}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // High enough for the open menu, which would otherwise hang out of the card.
  card: { minHeight: 136 },
  underBanner: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  title: { ...typographyStyles.titleLarge, lineHeight: 20 },
  menu: { top: 4 },
  report: { fontFamily: Fonts.Bold },
  scanned: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 12 },
  code: { ...typographyStyles.normalTextMedium, color: Colors.DarkBlue, flex: 1, marginRight: 12 },
  undo: { alignItems: 'center', flexDirection: 'row', minHeight: 48 },
  undoText: { ...typographyStyles.normalTextBold, marginLeft: 6 },
});

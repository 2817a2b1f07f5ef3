import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { HeldForm } from '@/components/reusable/HeldForm';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { InputField } from '@/components/reusable/InputField';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { isScan } from '@/components/reusable/useNumberField';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { CloseIcon, UndoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { takesRepeats } from '@/platform/strayPress';
import { ObjectNames } from '../analytics';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import type { SalesReturnItem } from '../types';
import { EArrowPosition } from './InfoMessage';
import { LocationItemCard } from './LocationItemCard';
import { isExpiryDate, isWholeDate, typeExpiryDate } from './returnScanRules';
import { ScannedItemCard } from './ScannedItemCard';
import { createReviewEvents } from './scanEvents';

const DATE_LENGTH = 10;

interface InwardingReviewTaskProps {
  currentScanningItem: SalesReturnItem;
  orderId: string;
  isLoading: boolean;
  isConfirming: boolean;
  isFocused: boolean;
  enableScan: boolean;
  isInwardingFlowEnabled: boolean;
  onClose: () => void;
  onConfirm: (expiryDate: string) => void;
  barcodeScanHandler: (barcode: string) => void;
  reducedSelectedQuantity: () => void;
}

/** The item in hand: how many units of it come back, and when they expire. */
export function InwardingReviewTask(props: InwardingReviewTaskProps) {
  const { currentScanningItem: item, orderId, isLoading, isInwardingFlowEnabled, onConfirm } = props;
  const { itemId } = item;
  const { quantity } = item.itemData;
  const [expiryDate, setExpiryDate] = useState('');
  const [isDateRefused, setDateRefused] = useState(false);
  const [scannerTurn, setScannerTurn] = useState(0);
  const scroller = useRef<ScrollView>(null);

  useEffect(() => {
    createReviewEvents(orderId).logImpression(ObjectNames.INFORMATION_MESSAGE_ELECTRONIC, {
      itemId,
      quantity,
    });
  }, [itemId, quantity, orderId]);

  /** Mounts the scanner's field anew, to take the focus from the date field: scans would land there. */
  const returnToScanner = () => setScannerTurn((turn) => turn + 1);
  const changeDate = (typed: string) => {
    // The field gets no maximum length, as that would cut a scan off: the rest could pass for the day that is
    // still missing.
    if (typed.length > DATE_LENGTH || (isScan(typed, expiryDate) && !isExpiryDate(typed))) return;
    const text = typeExpiryDate(typed);
    setExpiryDate(text);
    const isRefused = text.length === DATE_LENGTH && !isExpiryDate(text);
    setDateRefused(isRefused);
    if (text.length === DATE_LENGTH && !isRefused) returnToScanner();
  };
  const dateRefusal = isWholeDate(expiryDate) ? TEXTS.NO_SUCH_DAY : TEXTS.EXPIRY_DATE_FORMAT;
  /** The keyboard covers the message below the date field, so it is scrolled into sight. */
  const showRefusal = () => {
    if (isDateRefused) scroller.current?.scrollToEnd();
  };
  const confirm = () => {
    if (expiryDate === '' || isExpiryDate(expiryDate)) onConfirm(expiryDate);
    else setDateRefused(true);
  };

  return (
    <View style={styles.page}>
      <TouchableOpacity
        accessibilityLabel="Close"
        accessibilityRole="button"
        onPress={props.onClose}
        style={styles.close}
        testID={SALES_RETURN_TEST_IDS.FULL_PAGE_MODAL_CLOSE}
      >
        <CloseIcon color={Colors.WHITE} height={18} width={18} />
      </TouchableOpacity>
      {props.enableScan && props.isFocused && (
        <HiddenInput key={scannerTurn} onScanned={props.barcodeScanHandler} />
      )}
      <View style={styles.panel} />
      <ScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={showRefusal}
        ref={scroller}
      >
        <ScannedItemCard
          CustomizedCard={
            <LocationItemCard
              cardBackgroundColor={Colors.WHITE}
              hideFooter
              isElectronicItem={isInwardingFlowEnabled}
              item={item}
              warehouseTooltipPosition={EArrowPosition.BOTTOM_LEFT}
            />
          }
          quantity={quantity}
          quantityScannedTxt={TEXTS.SALES_RETURN_TEM_SCAN.SCANNED_TITLE}
        />
        {quantity > 1 && (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={props.reducedSelectedQuantity}
            ref={takesRepeats}
            style={styles.undo}
            testID={SALES_RETURN_TEST_IDS.UNDO_LAST_SCAN}
          >
            <UndoIcon />
            <Text style={styles.undoText}>{TEXTS.UNDO_LAST_SCAN}</Text>
          </TouchableOpacity>
        )}
        {isInwardingFlowEnabled && !item.batch.expiry_date && (
          <HeldForm isSending={props.isConfirming} style={styles.date}>
            <InputField
              customInputDescription={
                isDateRefused
                  ? { messages: [dateRefusal], text_color: COLOR_TOKENS.COMMS.NEGATIVE }
                  : undefined
              }
              forceShowInputDescription={isDateRefused}
              keyboardType="number-pad"
              label={expiryDate ? TEXTS.EXPIRY_DATE : TEXTS.EXPIRY_DATE_FORMAT}
              onBlur={returnToScanner}
              onChange={changeDate}
              onClear={() => changeDate('')}
              value={expiryDate}
            />
          </HeldForm>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <ReusableButton
          isLoading={props.isConfirming}
          onPress={confirm}
          title={isInwardingFlowEnabled ? TEXTS.MARKED_AS_RETURN : TEXTS.CONFIRM_ITEM}
          {...greyedOut(isLoading)}
        />
      </View>
    </View>
  );
}

/** The card stands over the panel's upper edge. */
const PANEL_TOP = 110;

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, flex: 1 },
  close: { alignItems: 'center', alignSelf: 'flex-end', height: 52, justifyContent: 'center', width: 52 },
  panel: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    bottom: 0,
    left: 0,
    position: 'absolute',
    right: 0,
    top: PANEL_TOP,
  },
  content: { paddingBottom: 16, paddingHorizontal: 16 },
  undo: {
    alignItems: 'center',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  undoText: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  date: { marginTop: 16 },
  footer: { backgroundColor: Colors.WHITE, padding: 16 },
});

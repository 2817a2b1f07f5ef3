import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { ErrorMark, ScanIllustration } from '@/components/theme/illustrations';
import { I18n } from '@/core/texts/cardTexts';
import { styles } from './AutoCloseImpression.styles';
import { ItemPlaced } from './ItemPlaced';
import { ItemPlacedConfirmation, type ItemPlacedConfirmationProps } from './ItemPlacedConfirmation';
import type { CardItem } from './itemCardRules';

export enum ViewType {
  ITEM_PLACED_CONFIRMATION = 0,
}

/**
 * The fields above the empty line choose the notice and its words. If several notices are asked for, the
 * first in this order is shown.
 */
export interface ImpressionContentProps extends Omit<ItemPlacedConfirmationProps, 'itemPlaced'> {
  showQRCodeMessage?: boolean;
  showItemScanMessage?: boolean;
  showWrongLocationErrorMessage?: boolean;
  showWrongItemErrorMessage?: boolean;
  wrongItemErrorMessage?: string;
  wrongItemForLocation?: boolean;
  viewType?: ViewType;
  itemPlaced?: CardItem;
  showItemQCJobDone?: boolean;
  showItemPickMessage?: boolean;
  itemPickVerbiage?: { title?: string; subTitle?: string };

  showPlacedIconOnTop?: boolean;
  hideIcon?: boolean;
  hideExpiry?: boolean;
  hideMRP?: boolean;
  showQty?: boolean;
  /** Of the item-QC notice's heading. */
  textStyle?: StyleProp<TextStyle>;
}

export function ImpressionContent({ locationId = '', ...props }: ImpressionContentProps): ReactNode {
  const { t } = I18n;
  const { itemPlaced, placedText, showQty = true } = props;
  if (props.showQRCodeMessage) {
    return (
      <ScanNotice
        subTitle={t('PRESS_TO_SCAN_QR_CODE')}
        testId="ScanQRCode"
        title={`${t('GO_TO')} ${locationId} ${t('AND_SCAN_THE_QR_CODE')}`}
      />
    );
  }
  if (props.showItemScanMessage) {
    return (
      <ScanNotice
        subTitle={t('PRESS_TO_SCAN_QR_CODE')}
        testId="ScanAndPlaceItem"
        title={`${t('SCAN_AND_PLACE_ITEMS_IN')} ${locationId}`}
      />
    );
  }
  if (props.showWrongLocationErrorMessage) {
    return (
      <ErrorNotice
        testId="locationToUnlock"
        title={`${t('SCAN')} ${locationId} ${t('LOCATION_TO_UNLOCK_ERROR')}`}
      />
    );
  }
  if (props.showWrongItemErrorMessage) {
    return (
      <ErrorNotice
        testId="itemNotScannedInStep1"
        title={props.wrongItemErrorMessage || t('ITEM_WAS_NOT_SCANNED_IN_STEP_1_NOT_PART_OF_PUTAWAY')}
      />
    );
  }
  if (props.wrongItemForLocation) {
    return (
      <ErrorNotice
        testId="itemWasScannedInStep1"
        title={`${t('ITEM_WAS_SCANNED_IN_STEP_1_BUT_WRONG_LOCATION')} ${locationId} ${t('LOCATION')}`}
      />
    );
  }
  if (itemPlaced && props.viewType === ViewType.ITEM_PLACED_CONFIRMATION) {
    return <ItemPlacedConfirmation {...props} itemPlaced={itemPlaced} locationId={locationId} />;
  }
  if (itemPlaced) {
    return (
      <ItemPlaced
        hideExpiry={props.hideExpiry}
        hideIcon={props.hideIcon}
        hideMRP={props.hideMRP}
        item={itemPlaced}
        locationId={locationId}
        showPlacedIconOnTop={props.showPlacedIconOnTop}
        showQuantity={showQty}
        title={placedText || 'ITEM_PLACED_IN'}
      />
    );
  }
  if (props.showItemQCJobDone) {
    return (
      <ItemPlaced
        hideIcon={props.hideIcon}
        showPlacedIconOnTop
        testId="itemQCJobImpression"
        textStyle={props.textStyle}
        title={placedText || 'ITEM_PLACED_IN'}
      />
    );
  }
  if (props.showItemPickMessage) {
    return (
      <ScanNotice
        subTitle={props.itemPickVerbiage?.subTitle || t('PRESS_TO_SCAN_ITEM')}
        testId="ScanAndPlaceItem"
        title={props.itemPickVerbiage?.title || t('SCAN_ITEMS_AND_PICK')}
      />
    );
  }
  return null;
}

interface NoticeProps {
  title: string;
  testId: string;
}

const ScanNotice = ({ title, subTitle, testId }: NoticeProps & { subTitle: string }) => (
  <>
    <View style={styles.scan} testID={testId}>
      <ScanIllustration />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.subTitle}>{subTitle}</Text>
  </>
);

const ErrorNotice = ({ title, testId }: NoticeProps) => (
  <>
    <View style={styles.errorIcon} testID={testId}>
      <ErrorMark />
    </View>
    <Text accessibilityRole="alert" style={styles.errorTitle}>
      {title}
    </Text>
  </>
);

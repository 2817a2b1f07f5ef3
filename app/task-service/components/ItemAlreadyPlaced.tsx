import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { ItemDetailsCard, type ItemDetailsCardProps } from '@/components/reusable/ItemDetailsCard';
import { Colors } from '@/components/theme/colors';
import {
  BarcodeSymbol,
  ErrorMark,
  QrCodeSymbol,
  SuccessMark,
  WarningMark,
} from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { getFormattedSkuId } from '@/core/utils/skuUtils';
import { DismissableButtonSheet } from './DismissableButtonSheet';
import { type CardItem, describeItem } from './itemCardRules';

export const ItemPlacedIcon = {
  GREEN_CHECK: 'GREEN_CHECK',
  RED_CROSS: 'RED_CROSS',
  UNKNOWN_ICON: 'UNKNOWN_ICON',
} as const;
export type ItemPlacedIcon = (typeof ItemPlacedIcon)[keyof typeof ItemPlacedIcon];

/** An order's item as the picker's cards show it. */
export interface PickerItem {
  itemId: string;
  name?: string | null;
  quantity?: number;
  variant?: string | null;
  price?: number | null;
  images?: readonly string[];
}

/**
 * Takes the props of `ItemDetailsCard` too. They override what the card shows of `item`, not of `pickerItem`.
 */
export interface ItemAlreadyPlacedProps extends Omit<ItemDetailsCardProps, 'children'> {
  isVisible?: boolean;
  onClose?: () => void;
  iconType?: ItemPlacedIcon;
  text?: string;
  textStyles?: StyleProp<TextStyle>;
  subText?: string;
  barcode?: string;
  showQRCodeIcon?: boolean;
  item?: CardItem;
  pickerItem?: PickerItem;
  showWithoutItem?: boolean;
  hideMrp?: boolean;
}

/** Tells the worker that an item or a code was handled before, or any other short notice with an icon. */
export function ItemAlreadyPlaced({
  isVisible,
  onClose,
  iconType,
  text,
  textStyles,
  subText,
  barcode,
  showQRCodeIcon = false,
  item,
  pickerItem,
  showWithoutItem = false,
  hideMrp,
  ...cardProps
}: ItemAlreadyPlacedProps) {
  const renderSheet = (content: ReactNode, minimumHeight?: number) => (
    <DismissableButtonSheet isVisible={isVisible} minimumHeight={minimumHeight} onClose={onClose}>
      {content}
    </DismissableButtonSheet>
  );
  if (showWithoutItem) {
    return renderSheet(
      <>
        <NoticeIcon type={iconType} />
        <Text style={[styles.largeText, textStyles]}>{text}</Text>
      </>,
      150,
    );
  }
  if (barcode) {
    return renderSheet(
      <>
        <WarningMark />
        <Text style={styles.codeText}>{text || ' '}</Text>
        <Text style={styles.subText}>{subText || ' '}</Text>
        {showQRCodeIcon ? <QrCodeSymbol /> : <BarcodeSymbol />}
        <Text style={styles.largeText}>{barcode}</Text>
      </>,
    );
  }
  if (item) {
    return renderSheet(
      <>
        <NoticeIcon type={iconType} />
        <Text style={styles.largeText}>{text}</Text>
        <View style={styles.card}>
          <ItemDetailsCard
            {...describeItem(item)}
            applyBorder
            hideMRP={hideMrp}
            itemCount={item.total_quantity}
            pricePerUnit={item.price}
            showQuantity
            style={styles.cardPadding}
            {...cardProps}
          />
        </View>
      </>,
    );
  }
  if (pickerItem) {
    return renderSheet(
      <>
        <NoticeIcon />
        <Text style={styles.largeText}>{text}</Text>
        <View style={styles.card}>
          <ItemDetailsCard
            applyBorder
            description={getFormattedSkuId(pickerItem.itemId)}
            id={pickerItem.itemId}
            imgUrl={pickerItem.images}
            itemCount={pickerItem.quantity}
            pricePerUnit={pickerItem.price}
            showQuantity
            style={styles.cardPadding}
            title={pickerItem.name}
            weight={pickerItem.variant}
          />
        </View>
      </>,
    );
  }
  return null;
}

function NoticeIcon({ type }: { type?: ItemPlacedIcon }) {
  if (type === ItemPlacedIcon.RED_CROSS) return <ErrorMark height={48} width={48} />;
  if (type === ItemPlacedIcon.UNKNOWN_ICON) return <WarningMark height={56} width={56} />;
  return <SuccessMark height={48} width={48} />;
}

const styles = StyleSheet.create({
  largeText: {
    ...typographyStyles.XLTextBold,
    color: Colors.DarkBlue,
    marginVertical: 12,
    textAlign: 'center',
  },
  codeText: {
    ...typographyStyles.largeTextMedium,
    color: Colors.DARK_GREY_TITLE,
    fontFamily: typographyStyles.XLTextBold.fontFamily,
    marginTop: 12,
    textAlign: 'center',
  },
  subText: {
    ...typographyStyles.smallTextRegular,
    color: Colors.LIGHT_GREY_TEXT,
    marginBottom: 16,
    marginTop: 4,
    textAlign: 'center',
  },
  card: { alignSelf: 'stretch' },
  cardPadding: { paddingHorizontal: 12 },
});

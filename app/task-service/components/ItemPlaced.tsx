import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { ItemDetailsCard, type ItemDetailsCardProps } from '@/components/reusable/ItemDetailsCard';
import { SuccessMark } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { I18n } from '@/core/texts/cardTexts';
import { TEXTS } from '@/core/texts/texts';
import { type CardItem, describeItem } from './itemCardRules';

/** Takes the props of `ItemDetailsCard` too. They override what the card shows of the item. */
export interface ItemPlacedProps extends Omit<ItemDetailsCardProps, 'title'> {
  item?: CardItem;
  /** Key of the heading's text. */
  title?: string;
  /** Added to the heading. */
  locationId?: string;
  showPlacedIconOnTop?: boolean;
  hideIcon?: boolean;
  /** Shows how many of the units fit in the item's bin. */
  showCapacity?: boolean;
  hideExpiry?: boolean;
  testId?: string;
  containerStyles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  itemCardContainerSpacingStyle?: StyleProp<ViewStyle>;
  renderItemCardLabelUI?: (text: string) => ReactNode;
}

export function ItemPlaced({
  item,
  title,
  locationId,
  showPlacedIconOnTop = false,
  hideIcon = false,
  showCapacity = false,
  hideExpiry = false,
  testId,
  containerStyles,
  textStyle,
  itemCardContainerSpacingStyle,
  renderItemCardLabelUI,
  ...cardProps
}: ItemPlacedProps) {
  return (
    <View style={[styles.column, containerStyles]} testID={testId}>
      {showPlacedIconOnTop && !hideIcon && <SuccessMark height={64} width={64} />}
      {title && (
        <Text accessibilityRole="header" style={[styles.heading, textStyle]}>
          {locationId ? `${I18n.t(title)} ${locationId}` : I18n.t(title)}
        </Text>
      )}
      {!showPlacedIconOnTop && !hideIcon && (
        <View pointerEvents="none" style={styles.smallIcon}>
          <SuccessMark height={40} width={40} />
        </View>
      )}
      {item && (
        <View style={styles.card}>
          <ItemDetailsCard
            {...describeItem(item)}
            customContainerCardLabelUI={renderItemCardLabelUI?.(TEXTS.ITEM_SCANNED)}
            itemCount={showCapacity ? placedOutOfTotal(item) : item.total_quantity}
            mfgDate={hideExpiry ? undefined : item.expiry_date}
            pricePerUnit={item.price}
            style={[styles.cardSpacing, itemCardContainerSpacingStyle]}
            wrapper={hideExpiry && cardProps.hideMRP && styles.compactTexts}
            {...cardProps}
          />
        </View>
      )}
    </View>
  );
}

function placedOutOfTotal({ total_quantity, primary_location }: CardItem) {
  const total = total_quantity ?? 0;
  return `${Math.min(total, primary_location?.capacity ?? total)} (out of ${total})`;
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: 10, width: '100%' },
  heading: { ...typographyStyles.whiteTitleX, marginBottom: 24, marginTop: 12, textAlign: 'center' },
  smallIcon: { position: 'absolute', right: 18, top: 55, zIndex: 3 },
  card: { width: '100%' },
  cardSpacing: { marginHorizontal: 20, paddingHorizontal: 12 },
  compactTexts: { height: 80 },
});

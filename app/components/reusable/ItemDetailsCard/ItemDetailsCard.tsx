import type { ReactNode } from 'react';
import {
  type StyleProp,
  Text,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ItemPlaceholder } from '@/components/theme/illustrations';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { TEXTS } from '@/core/texts/texts';
import { formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { withoutNulls } from '@/core/utils/received';
import type { ImageProps } from '@/platform/Image';
import { CachedImage } from '../CachedImage/CachedImage';
import { styles } from './ItemDetailsCard.styles';
import { type ItemCardMenuProps, ItemCardMenus } from './ItemDetailsCardMenus';

export interface ItemDetailsCardProps extends ItemCardMenuProps {
  /** Passed to `onItemSelect` and `onRemoveItem`, and compared with `showSelected`. */
  id?: string;
  /** Only the first image is shown. */
  imgUrl?: readonly string[] | null;
  title?: string | null;
  description?: string | null;
  weight?: string | null;
  itemCount?: number | string | null;
  showQuantity?: boolean;
  hideItemCount?: boolean;
  pricePerUnit?: number | null;
  hideMRP?: boolean;
  totalQty?: number;
  hideTotalQty?: boolean;
  freebieTag?: boolean;
  /** The date on the expiry badge. Without it there is no badge. */
  mfgDate?: string | null;
  applyBorder?: boolean;
  /** In a list to choose from, the `id` of the selected card. Cards can be chosen only while it is set. */
  showSelected?: string;
  onItemSelect?: (id?: string) => void;
  itemStateCopyText?: string;
  isCompleted?: boolean;
  showWhiteBG?: boolean;
  bgColor?: string;
  /** Shown in a panel below the card, only with `isCompleted`. */
  children?: ReactNode;
  customContainerCardLabelUI?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Style of the text column. */
  wrapper?: StyleProp<ViewStyle>;
  itemCardImageContainerStyle?: StyleProp<ViewStyle>;
  itemCardImageSizeStyle?: ImageProps['style'];
  itemCardMainTitleStyle?: StyleProp<TextStyle>;
  itemCardPriceContainerStyle?: StyleProp<ViewStyle>;
  itemCardAbsoluteContainerStyle?: StyleProp<ViewStyle>;
  itemCardMfgDateStyle?: StyleProp<ViewStyle>;
  itemCardMfgDateTextStyle?: StyleProp<TextStyle>;
  itemCardFreebieTextStyle?: StyleProp<TextStyle>;
}

export function ItemDetailsCard(props: ItemDetailsCardProps) {
  const { id, showSelected, onItemSelect, itemStateCopyText, isCompleted, children, style } = props;
  const frame = frameStyles(props);
  const card = (
    <View style={[styles.card, frame.card, style]}>
      <ItemImage {...props} />
      <ItemTexts {...props} />
      <CornerTags {...props} />
      <ItemCardMenus {...props} />
    </View>
  );
  return (
    <>
      {props.customContainerCardLabelUI}
      {showSelected ? (
        <TouchableWithoutFeedback
          accessibilityRole="radio"
          accessibilityState={{ checked: showSelected === id }}
          onPress={() => onItemSelect?.(id)}
        >
          {card}
        </TouchableWithoutFeedback>
      ) : (
        card
      )}
      {Boolean(itemStateCopyText) && (
        <View style={[style, styles.strip, isCompleted && styles.stripAbovePanel]}>
          <View style={styles.stripRule} />
          <Text style={styles.stripText}>{itemStateCopyText}</Text>
        </View>
      )}
      {isCompleted && <View style={[style, styles.strip, frame.panel]}>{children}</View>}
    </>
  );
}

/** The card's frame, which the panel of a completed card continues downwards. */
function frameStyles({
  id,
  showSelected,
  applyBorder = false,
  isCompleted = false,
  itemStateCopyText,
  showWhiteBG = false,
  bgColor = Colors.WHITE,
}: ItemDetailsCardProps) {
  const isSelected = Boolean(showSelected) && showSelected === id;
  const sideWidth = applyBorder ? (isSelected ? 2 : 1) : 0;
  const plainColor = applyBorder ? Colors.GRAY_90 : Colors.WHITE;
  const goesOn = isCompleted || Boolean(itemStateCopyText);
  const backgroundColor = isCompleted && !showWhiteBG ? Colors.COMPLETED_GREEN_ITEM_COLOR : bgColor;
  const sides = { borderLeftWidth: sideWidth, borderRightWidth: sideWidth };
  return {
    card: {
      ...sides,
      backgroundColor,
      borderBottomLeftRadius: goesOn ? 0 : 4,
      borderBottomRightRadius: goesOn ? 0 : 4,
      borderBottomWidth: isCompleted ? 0 : sideWidth,
      borderColor: isSelected && applyBorder ? Colors.Orange : plainColor,
      borderTopWidth: sideWidth,
      marginBottom: goesOn ? 0 : 16,
    },
    panel: { ...sides, backgroundColor, borderBottomWidth: sideWidth, borderColor: plainColor },
  };
}

function ItemImage({ imgUrl, itemCardImageContainerStyle, itemCardImageSizeStyle }: ItemDetailsCardProps) {
  const image = imgUrl?.[0];
  return (
    <View style={[styles.imageBox, itemCardImageContainerStyle]}>
      {image ? (
        <CachedImage style={[styles.image, itemCardImageSizeStyle]} url={getCompressedCdnImageURL(image)} />
      ) : (
        <View style={styles.placeholder}>
          <ItemPlaceholder />
        </View>
      )}
    </View>
  );
}

function ItemTexts(props: ItemDetailsCardProps) {
  const { weight = '', itemCount, totalQty, hideTotalQty = true } = withoutNulls(props);
  return (
    <View style={[styles.texts, props.wrapper]}>
      <Text numberOfLines={2} style={[styles.title, props.itemCardMainTitleStyle]}>
        {props.title}
      </Text>
      <Text numberOfLines={1} style={styles.description}>
        {props.description}
      </Text>
      {!hideTotalQty && totalQty !== undefined && (
        <Text style={styles.total}>{`${totalQty} ${totalQty === 1 ? 'unit' : 'units'}`}</Text>
      )}
      {!props.hideItemCount && (
        <View style={styles.weightRow}>
          <Text numberOfLines={1} style={[styles.weight, styles.variant]}>
            {weight}
          </Text>
          {props.showQuantity && <Text style={styles.weight}>{` x ${itemCount ?? ''}`}</Text>}
        </View>
      )}
      {!props.hideMRP && (
        <View style={[styles.priceRow, props.itemCardPriceContainerStyle]}>
          <Text style={styles.price}>{`MRP ₹${props.pricePerUnit ?? ''}`}</Text>
        </View>
      )}
    </View>
  );
}

function CornerTags({ freebieTag, mfgDate, ...props }: ItemDetailsCardProps) {
  if (!freebieTag && !mfgDate) return null;
  return (
    <View
      pointerEvents="none"
      style={[styles.corner, freebieTag && styles.freebieCorner, props.itemCardAbsoluteContainerStyle]}
    >
      {freebieTag && (
        <Text style={[styles.freebie, props.itemCardFreebieTextStyle]} testID="freebieItemDetailCard">
          {TEXTS.FREEBIE}
        </Text>
      )}
      {Boolean(mfgDate) && (
        <View
          style={[styles.expiry, props.itemCardMfgDateStyle, styles.expiryColor]}
          testID="mfgDateItemDetailCard"
        >
          <Text style={[styles.expiryText, props.itemCardMfgDateTextStyle]}>
            {`EXP. ${formatDateTimeToSpecificFormat(mfgDate ?? '', 'MMM D, YYYY')}`}
          </Text>
        </View>
      )}
    </View>
  );
}

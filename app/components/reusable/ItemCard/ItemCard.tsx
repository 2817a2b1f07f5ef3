import { memo, type ReactNode } from 'react';
import {
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ZoomIcon } from '@/components/theme/icons';
import { getCompressedCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { isNumber } from '@/core/utils/numberUtils';
import { Image, type ImageProps } from '@/platform/Image';
import { CachedImage } from '../CachedImage';
import { TEST_IDS } from '../testIds';
import { BrokenLine } from '../widgets/BrokenLine';
import { styles } from './ItemCard.styles';
import { getDateTypeText, IPosition, type ItemCardDate } from './itemCardDate';

const IMAGE_RENDITION = 200;

export interface ItemCardProps {
  /** Path on the image CDN. */
  imageUrl?: string | null;
  disableCache?: boolean;
  imageStyle?: ImageProps['style'];
  title?: string | null;
  numberOfLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  shortDescription?: string;
  customSubTitle?: ReactNode;
  variant?: string | null;
  variantCustomStyle?: StyleProp<TextStyle>;
  mrp?: string | number | null;
  /** Shown when it is a number, 0 included. */
  qty?: unknown;
  customQtyStyle?: StyleProp<TextStyle>;
  date?: ItemCardDate;
  extraDateTextStyles?: StyleProp<TextStyle>;
  customRightBottomContent?: ReactNode;
  customRightWrapperStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  enableShadow?: boolean;
  extraStyles?: StyleProp<ViewStyle>;
  showOptionsDots?: boolean;
  dropDownChildren?: ReactNode;
  cardFooterProps?: {
    showFooter?: boolean;
    footerView?: ReactNode;
    addDivider?: boolean;
    footerStyles?: StyleProp<ViewStyle>;
  };
  enablePinchToZoom?: boolean;
  zoomProps?: { zoomEnableHandler?: () => void; ZoomComponent?: ReactNode };
  onPressHandler?: () => void;
}

const ids = TEST_IDS.ITEM_CARD;

function DateBadge({ date, textStyle }: { date: ItemCardDate; textStyle?: StyleProp<TextStyle> }) {
  return (
    <View
      style={[
        styles.badge,
        !date.postion && styles.hangingBadge,
        date.backgroundColor ? { backgroundColor: date.backgroundColor } : null,
      ]}
      testID={ids.DATE}
    >
      <Text
        style={[
          date.showBoldDate ? styles.boldBadgeText : styles.badgeText,
          date.color ? { color: date.color } : null,
          textStyle,
        ]}
      >
        {getDateTypeText(date) + date.date}
      </Text>
    </View>
  );
}

function Picture({ imageUrl, disableCache, imageStyle, enablePinchToZoom, zoomProps }: ItemCardProps) {
  const url = getCompressedCdnImageURL(imageUrl || ResourceURL.PLACE_HOLDER_IMAGE, IMAGE_RENDITION);
  const style = [styles.image, imageStyle];
  return (
    <View style={styles.picture}>
      {disableCache ? (
        <Image cachePolicy="none" contentFit="fill" source={url} style={style} />
      ) : (
        <CachedImage style={style} url={url} />
      )}
      {enablePinchToZoom && zoomProps?.zoomEnableHandler && (
        <TouchableOpacity
          accessibilityLabel="Zoom"
          accessibilityRole="button"
          onPress={zoomProps.zoomEnableHandler}
          style={styles.zoom}
        >
          <View style={styles.zoomDisc}>
            <ZoomIcon height={16} width={16} />
          </View>
        </TouchableOpacity>
      )}
    </View>
  );
}

function Details(props: ItemCardProps) {
  const { variant, mrp, qty } = props;
  // Not every batch has a date, and its label alone tells nothing.
  const date = props.date?.date ? props.date : undefined;
  const badge = date && <DateBadge date={date} textStyle={props.extraDateTextStyles} />;
  const isBadgeRight = date?.postion === IPosition.RIGHT;
  const isBadgeRightBottom = date?.postion === IPosition.RIGHT_BOTTOM;
  const isBadgeOnTop = date && !date.postion;
  return (
    <View style={[styles.details, isBadgeOnTop && styles.detailsWithDate, props.customRightWrapperStyle]}>
      <Text
        numberOfLines={props.numberOfLines ?? 2}
        style={[styles.title, props.showOptionsDots && styles.titleBesideMenu, props.titleStyle]}
      >
        {props.title}
      </Text>
      {props.shortDescription ? (
        <Text style={styles.shortDescription} testID={ids.SHORT_DESC}>
          {props.shortDescription}
        </Text>
      ) : null}
      {props.customSubTitle}
      {(variant || isBadgeRight) && (
        <View style={styles.line}>
          {variant ? (
            <Text style={[styles.variant, props.variantCustomStyle]} testID={ids.VARIANT}>
              {variant}
            </Text>
          ) : (
            <View />
          )}
          {isBadgeRight && badge}
        </View>
      )}
      {(mrp || isBadgeRightBottom) && (
        <View style={styles.line} testID={isBadgeRightBottom ? ids.DATE_POSITION_RIGHT_BOTTOM : undefined}>
          {mrp ? (
            <Text style={styles.mrp} testID={ids.MRP}>
              {`${TEXTS.MRP} ${SYMBOL_TEXTS.RUPEE}${mrp}`}
            </Text>
          ) : (
            <View />
          )}
          {isBadgeRightBottom && badge}
        </View>
      )}
      {isNumber(qty) !== null && (
        <Text style={[styles.quantity, props.customQtyStyle]}>{`${SYMBOL_TEXTS.SMALL_CROSS} ${qty}`}</Text>
      )}
      {props.customRightBottomContent}
      {isBadgeOnTop && <View style={styles.topEdge}>{badge}</View>}
    </View>
  );
}

/** The older card of a product, in lists and on the screens of one item. New screens take `ItemDetailsCard`. */
export const ItemCard = memo(function ItemCard(props: ItemCardProps) {
  const { backgroundColor, cardFooterProps: footer, enableShadow, onPressHandler } = props;
  const colour = backgroundColor ? { backgroundColor } : null;
  const content = (
    <View
      style={[
        styles.card,
        colour,
        footer?.showFooter ? styles.cardOverFooter : enableShadow && styles.shadow,
        props.extraStyles,
      ]}
      testID={ids.MAIN}
    >
      <Picture {...props} />
      <Details {...props} />
      {props.showOptionsDots && props.dropDownChildren}
      {props.enablePinchToZoom && props.zoomProps?.ZoomComponent}
    </View>
  );
  const card = onPressHandler ? (
    <TouchableWithoutFeedback accessibilityRole="button" onPress={onPressHandler}>
      {content}
    </TouchableWithoutFeedback>
  ) : (
    content
  );
  if (!footer) return card;
  // The outer view is there with `showFooter` off, too: if it came and went, the picture would load anew.
  return (
    <View style={footer.showFooter && [styles.cardWithFooter, enableShadow && styles.shadow]}>
      {card}
      {footer.showFooter && (
        <View style={[styles.footer, colour, footer.footerStyles]}>
          {footer.addDivider && <BrokenLine color={Colors.GREY_E6} style={styles.divider} thickness={0.5} />}
          {footer.footerView}
        </View>
      )}
    </View>
  );
});

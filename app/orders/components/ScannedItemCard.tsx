import { useState } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import type { ItemCardDate } from '@/components/reusable/ItemCard/itemCardDate';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { TEST_IDS } from '@/components/reusable/testIds';
import { ZoomIcon } from '@/components/theme/icons';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { getCompressedCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { BatchDateTypeShortTextV2 } from '@/core/texts/skuVocabulary';
import { format } from '@/core/utils/stringUtils';
import type { ImageProps } from '@/platform/Image';
import { PICKING_TEST_IDS } from '../testIds';
import { SCAN_ITEM_CARD_TEXTS } from '../texts';
import { styles } from './ScannedItemCard.styles';

/** The screen that the analytics name when the picture is zoomed. */
const PICKING_QUANTITY_CONFIRMATION_SCREEN = 'picking-quantity_confirmation-screen';

const IMAGE_RENDITION = 500;

export interface ScannedItemCardProps {
  /** Path on the image CDN. */
  image: string;
  title: string;
  /** Units to pick. */
  quantity: number;
  scannedQuantity: number;
  itemId: string;
  date?: Partial<ItemCardDate>;
  variant?: string | null;
  mrp?: string;
  onZoomImageHandler?: (isZoomed: boolean) => void;
  customVariantStyle?: StyleProp<TextStyle>;
  customMessageStyle?: StyleProp<TextStyle>;
  customImageStyle?: ImageProps['style'];
  customCardStyles?: StyleProp<ViewStyle>;
  /** In place of "Quantity Picked". */
  customMessage?: string;
  hideZoomIcon?: boolean;
}

const DateBadge = ({ date = '', dateType, color, backgroundColor }: Partial<ItemCardDate>) => (
  <View style={[styles.badge, backgroundColor ? { backgroundColor } : null]}>
    <Text style={[styles.badgeText, color ? { color } : null]}>
      {format(
        SCAN_ITEM_CARD_TEXTS.EXP_PFG_DATE_ITEM_CARD,
        dateType && BatchDateTypeShortTextV2[dateType],
        date,
      )}
    </Text>
  </View>
);

/** A scanned item, large, and below it the count of its units, such as "1 / 2 Qty". */
export function ScannedItemCard(props: ScannedItemCardProps) {
  const { image, title, quantity, scannedQuantity, itemId, date, variant, mrp, onZoomImageHandler } = props;
  const [isZoomed, setZoomed] = useState(false);
  const clearOfToast = useClearOfToast();
  const zoom = (isOpen: boolean) => {
    setZoomed(isOpen);
    onZoomImageHandler?.(isOpen);
  };
  const isComplete = scannedQuantity === quantity;
  return (
    <View style={styles.content}>
      <View style={[styles.card, props.customCardStyles]}>
        {date?.date ? <DateBadge {...date} /> : null}
        <CachedImage
          style={[styles.image, props.customImageStyle]}
          url={getCompressedCdnImageURL(image || ResourceURL.PLACE_HOLDER_IMAGE, IMAGE_RENDITION)}
        />
        {!props.hideZoomIcon && (
          <TouchableOpacity
            accessibilityLabel="Zoom"
            accessibilityRole="button"
            onPress={() => zoom(true)}
            style={styles.zoom}
          >
            <ZoomIcon height={22} width={22} />
          </TouchableOpacity>
        )}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={[styles.variant, props.customVariantStyle]} testID={TEST_IDS.ITEM_CARD.VARIANT}>
          {variant}
        </Text>
        {mrp ? (
          <Text style={styles.mrp} testID={TEST_IDS.ITEM_CARD.MRP}>
            {format(SCAN_ITEM_CARD_TEXTS.MRP, mrp)}
          </Text>
        ) : null}
      </View>
      <Text style={[styles.message, props.customMessageStyle]}>
        {props.customMessage || SCAN_ITEM_CARD_TEXTS.QUANTITY_PICKED}
      </Text>
      <View ref={clearOfToast} style={[styles.pill, isComplete && styles.completePill]}>
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.count, isComplete && styles.completeCount]}
          testID={PICKING_TEST_IDS.PICKED_QUANTITY}
        >
          {format(SCAN_ITEM_CARD_TEXTS.QUANTITY_SCANNED, scannedQuantity, quantity)}
        </Text>
      </View>
      <PinchToZoom
        imageUrl={image}
        instrumentData={{
          context: itemId || '-',
          screenName: PICKING_QUANTITY_CONFIRMATION_SCREEN,
        }}
        onClose={() => zoom(false)}
        title={title}
        visible={isZoomed}
      />
    </View>
  );
}

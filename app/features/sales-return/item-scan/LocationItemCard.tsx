import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { DoneIcon } from '@/components/theme/icons';
import { ownOrder } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import type { ImageProps } from '@/platform/Image';
import { getGoodUnitTextLabel } from '../salesReturnRules';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import type { SalesReturnItem } from '../types';
import { EArrowPosition, InfoMessage } from './InfoMessage';

interface LocationItemCardProps {
  item: SalesReturnItem;
  hideFooter?: boolean;
  warehouseTooltipPosition?: EArrowPosition;
  cardBackgroundColor?: string;
  hideZoomImage?: boolean;
  isElectronicItem?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  imageStyle?: ImageProps['style'];
}

/** One returned item. */
export const LocationItemCard = memo((props: LocationItemCardProps) => {
  const { item, hideFooter = false, hideZoomImage = false, isElectronicItem = false } = props;
  const { warehouseTooltipPosition: position = EArrowPosition.TOP_LEFT } = props;
  const { name, storePrice, variant, imageIds, quantity, isReturnToWarehouse } = item.itemData;
  const [isZoomed, setZoomed] = useState(false);
  const isAbove = position === EArrowPosition.TOP_LEFT;
  const message = isReturnToWarehouse && (
    <InfoMessage arrowPosition={position} isElectronicItem={isElectronicItem} />
  );
  return (
    <View style={ownOrder} testID={SALES_RETURN_TEST_IDS.LOCATION_LIST.ITEM}>
      {isAbove && message}
      <ItemCard
        backgroundColor={props.cardBackgroundColor ?? COLOR_TOKENS.PRIMARY.GREEN_4}
        cardFooterProps={{
          showFooter: !hideFooter,
          addDivider: true,
          footerView: (
            <View style={styles.footer} testID={SALES_RETURN_TEST_IDS.LOCATION_LIST.LIST_FOOTER_CONTAINER}>
              <DoneIcon color={COLOR_TOKENS.PRIMARY.GREEN_1} height={18} width={18} />
              <Text style={styles.footerText}>{getGoodUnitTextLabel(quantity)}</Text>
            </View>
          ),
        }}
        enablePinchToZoom={!hideZoomImage}
        enableShadow
        extraStyles={[
          isReturnToWarehouse && (isAbove ? styles.squareTop : styles.squareBottom),
          props.cardStyle,
        ]}
        imageStyle={props.imageStyle ?? styles.image}
        imageUrl={imageIds[0]}
        mrp={storePrice || undefined}
        title={name}
        variant={variant}
        zoomProps={{
          zoomEnableHandler: () => setZoomed(true),
          ZoomComponent: isZoomed && (
            <PinchToZoom
              imageUrl={imageIds[0]}
              instrumentData={{
                context: item.itemId || '-',
                screenName: ScreenNamesForInstrumentation.SALES_RETURN_PICKING_SCREEN,
              }}
              onClose={() => setZoomed(false)}
              title={name}
              visible
            />
          ),
        }}
      />
      {!isAbove && message}
    </View>
  );
});

const styles = StyleSheet.create({
  image: { height: 70, width: 70 },
  squareTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  squareBottom: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    paddingVertical: 10,
  },
  footerText: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.PRIMARY.GREEN_1 },
});

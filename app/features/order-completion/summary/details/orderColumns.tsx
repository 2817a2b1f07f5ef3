import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { roundToTwoDecimal } from '@/core/utils/numberUtils';
import { format } from '@/core/utils/stringUtils';
import { getImage } from '@/orders/packaging/bagRules';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import type { PickerOrderItem } from '@/orders/types';
import { ORDER_SUMMARY_COLUMNS, ORDER_SUMMARY_TEXTS } from '../../texts';
import { BagPlaceholder } from './drawings';
import type { OrderTableColumn } from './OrderTable';
import { PerishableBadge } from './PerishableBadge';

const { ITEMS, PACKAGING } = ORDER_SUMMARY_COLUMNS;

/** How many characters the narrower of the two price columns holds in ordinary type. */
const PRICE_LENGTH = 6;

/**
 * Rounded to paise, but 10 stays "10": only totals always have two decimals. A long price gets smaller type,
 * to fit on one line.
 */
function Price({ amount }: { amount: number }) {
  const price = format(ORDER_SUMMARY_TEXTS.CHARGES_IN_RUPEES, roundToTwoDecimal(amount));
  const fontSize = Fonts.Size.Normal * Math.min(1, PRICE_LENGTH / price.length);
  // `adjustsFontSizeToFit`, which browsers lack, shrinks the price where the system's type is set larger.
  return (
    <Text adjustsFontSizeToFit numberOfLines={1} style={[styles.price, { fontSize }]}>
      {price}
    </Text>
  );
}

export const ORDER_ITEM_COLUMNS: readonly OrderTableColumn<PickerOrderItem>[] = [
  {
    title: ITEMS.ITEM_NAME,
    width: 45,
    key: 'item_name',
    render: ({ name, variant, perishable }) => (
      <>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.variant}>{variant}</Text>
        {perishable && <PerishableBadge />}
      </>
    ),
  },
  {
    title: ITEMS.RATE,
    width: 17,
    key: 'rate',
    render: ({ storePrice }) => <Price amount={storePrice ?? 0} />,
  },
  {
    title: ITEMS.QTY,
    width: 10,
    key: 'qty',
    // `minWidth` holds the quantity in larger type. `flexGrow` moves the amounts to the end of the row.
    renderItemStyles: { flexGrow: 1, minWidth: 40, paddingLeft: 8, width: 'auto' },
    render: ({ quantity }) => <Text style={styles.quantity}>{`x${quantity}`}</Text>,
  },
  {
    title: ITEMS.AMOUNT,
    width: 20,
    key: 'amount',
    render: ({ quantity, storePrice }) => <Price amount={quantity * (storePrice ?? 0)} />,
  },
];

function Bag({ bag }: { bag: PackagingBag }) {
  const image = getImage(bag);
  return (
    <View style={styles.bag}>
      {image ? (
        <CachedImage resizeMode="contain" style={styles.picture} url={getCompressedCdnImageURL(image)} />
      ) : (
        <BagPlaceholder />
      )}
      <View style={styles.bagTexts}>
        <Text style={styles.name}>{bag.packagingMaterialType}</Text>
        <Text style={styles.code}>{format(ORDER_SUMMARY_TEXTS.QR, getUserScannedBarcode(bag))}</Text>
      </View>
    </View>
  );
}

export const ORDER_PACKAGING_COLUMNS: readonly OrderTableColumn<PackagingBag>[] = [
  {
    title: PACKAGING.PACKAGING_MATERIAL,
    width: 80,
    key: 'packaging_material',
    render: (bag) => <Bag bag={bag} />,
  },
  {
    title: PACKAGING.QTY,
    width: 20,
    key: 'qty',
    renderItemStyles: { justifyContent: 'center' },
    render: ({ quantity }) => <Text style={[styles.quantity, styles.right]}>{`x${quantity ?? ''}`}</Text>,
  },
];

const styles = StyleSheet.create({
  name: { ...typographyStyles.normalTextBold, color: Colors['BLACK-100'] },
  variant: { ...typographyStyles.smallTextRegular, color: Colors.LIGHT_GREY_TEXT, marginTop: 2 },
  price: { color: Colors['BLACK-100'], fontFamily: Fonts.ExtraBold, textAlign: 'right' },
  quantity: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY },
  right: { textAlign: 'right' },
  bag: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  picture: { height: 75, width: 75 },
  bagTexts: { alignItems: 'flex-start', flex: 1, gap: 6 },
  code: {
    ...typographyStyles.smallTextMedium,
    backgroundColor: Colors.YELLOW_F1C,
    borderRadius: 4,
    color: Colors['BLACK-100'],
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 3,
  },
});

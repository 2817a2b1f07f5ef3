import { Text, View } from 'react-native';
import { ButtonSize, ButtonText, ReusableButton } from '@/components/reusable/ReusableButton/ReusableButton';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { isInStock } from '../catalogRules';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogItem } from '../types';
import { styles } from './ItemDetails.styles';

interface ItemDetailsProps {
  product: CatalogItem;
  showOutOfStockBottomSheet: boolean;
  outOfStockModalHandler: (isShown: boolean) => void;
}

const Fact = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={styles.heading}>{title}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const HEADINGS = [CATALOG_TEXTS.VARIANT, TEXTS.MRP, CATALOG_TEXTS.SELLING_PRICE, CATALOG_TEXTS.STATUS_CTA];

const inRupees = (amount?: number | null) => `${SYMBOL_TEXTS.RUPEE}${amount ?? 0}`;

function Prices({ display_name, variations }: CatalogItem) {
  return (
    <View>
      <View style={styles.row}>
        {HEADINGS.map((heading, index) => (
          <Text key={heading} style={[index === 0 ? styles.firstCell : styles.cell, styles.columnHeading]}>
            {heading}
          </Text>
        ))}
      </View>
      {variations?.map((variation) => (
        <View key={variation.id} style={styles.row}>
          <Text numberOfLines={2} style={styles.firstCell}>
            {display_name}
          </Text>
          <Text style={styles.cell}>{inRupees(variation.price?.mrp)}</Text>
          <Text style={styles.cell}>{inRupees(variation.price?.store_price)}</Text>
          <Text style={[styles.cell, styles.outOfStock]}>
            {isInStock(variation) ? '' : CATALOG_TEXTS.OUT_OF_STOCK_TEXT}
          </Text>
        </View>
      ))}
    </View>
  );
}

export const ItemDetails = ({
  product,
  showOutOfStockBottomSheet,
  outOfStockModalHandler,
}: ItemDetailsProps) => (
  <View style={styles.block}>
    <Fact title={CATALOG_TEXTS.BARCODE} value={product.variations?.[0]?.meta?.barcode || '-'} />
    <Fact title={CATALOG_TEXTS.PRODUCT_NAME} value={product.display_name ?? ''} />
    <Text style={styles.heading}>{CATALOG_TEXTS.ALL_PRICES}</Text>
    <Prices {...product} />
    <View style={styles.footer}>
      <ReusableButton
        buttonSize={ButtonSize.SMALL}
        buttonText={ButtonText.BT_3}
        disable={showOutOfStockBottomSheet}
        onPress={() => outOfStockModalHandler(true)}
        title={CATALOG_TEXTS.OUT_OF_STOCK}
      />
    </View>
  </View>
);

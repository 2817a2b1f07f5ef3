import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';
import { getImageUrlCatalogue, getQuantityVariations } from '../catalogRules';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogItem } from '../types';

interface CategoryCardProps {
  product?: CatalogItem;
  onPress: (product: CatalogItem) => void;
}

/** A product; one with several variations names no price, since each has its own. */
export const CategoryCard = memo(function CategoryCard({ product, onPress }: CategoryCardProps) {
  if (!product) return null;
  const variations = product.variations ?? [];
  const [first] = variations;
  const isSingle = variations.length <= 1;
  return (
    <ItemCard
      customRightBottomContent={
        isSingle && (
          <View style={styles.prices}>
            <Text style={styles.price}>
              {format(CATALOG_TEXTS.STORE_PRICE, String(first?.price?.store_price || 0))}
            </Text>
            <Text style={styles.price}>{format(CATALOG_TEXTS.MRP, String(first?.price?.mrp || 0))}</Text>
          </View>
        )
      }
      customSubTitle={
        isSingle ? (
          <Text style={styles.subtitle}>
            {CATALOG_TEXTS.SKU_ID}
            <Text style={styles.bold}>{first?.id}</Text>
          </Text>
        ) : (
          <Text style={[styles.subtitle, styles.bold]}>{`${variations.length} variants`}</Text>
        )
      }
      enableShadow
      imageStyle={styles.image}
      imageUrl={getImageUrlCatalogue(product)}
      onPressHandler={() => onPress(product)}
      title={product.display_name ?? ''}
      titleStyle={styles.title}
      variant={format(CATALOG_TEXTS.QUANTITY_UI_TEXT, getQuantityVariations(product))}
      variantCustomStyle={styles.quantity}
    />
  );
});

const { Bold, Medium } = FontFamily.Gilroy;
const { HIGHEST_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;
const SMALL = FontSizeDLS.BODY_B3.SIZE;

const styles = StyleSheet.create({
  image: { backgroundColor: Colors.GREY_F5, height: 88, width: 88 },
  title: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS), lineHeight: 19 },
  subtitle: { ...bodyFont(SMALL, LIGHT_MEDIUM_EMPHASIS, Medium), marginTop: 4 },
  bold: { fontFamily: Bold },
  quantity: { ...bodyFont(SMALL, LIGHT_MEDIUM_EMPHASIS, Medium), lineHeight: 17 },
  prices: {
    columnGap: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 6,
  },
  price: bodyFont(SMALL, HIGHEST_EMPHASIS),
});

import { ScrollView, StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ImagePreviewList } from '@/components/reusable/ImagePreviewList';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { NothingFound } from '../components/NothingFound';
import { CATALOG_TEXTS } from '../texts';
import { DEFAULT_IMAGE_DIMENTION } from './constants';
import { ItemDetails } from './ItemDetails';
import { OutOfStockHalfCard } from './OutOfStockHalfCard';
import { useCatalogProductController } from './useCatalogProductController';

/** A product with the prices and stock states of its variations. */
export function ProductDetails() {
  const { selectedCategoryItem: product, ...details } = useCatalogProductController();
  const { showOutOfStockBottomSheet, outOfStockModalHandler } = details;
  const images = product?.variations?.[0]?.images ?? [];
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={details.onBackPress}
        title={details.productName || CATALOG_TEXTS.TITLE}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {images.length > 0 && (
          <ImagePreviewList
            images={images.map((image) => getCompressedCdnImageURL(image, DEFAULT_IMAGE_DIMENTION))}
          />
        )}
        {product ? (
          <ItemDetails
            outOfStockModalHandler={outOfStockModalHandler}
            product={product}
            showOutOfStockBottomSheet={showOutOfStockBottomSheet}
          />
        ) : (
          <NothingFound text={CATALOG_TEXTS.NO_PRODUCT} />
        )}
      </ScrollView>
      <OutOfStockHalfCard
        disable={details.updateInventoryState.isLoading}
        onUpdateSkuInventory={details.onUpdateSkuInventory}
        outOfStockModalHandler={outOfStockModalHandler}
        showOutOfStockBottomSheet={showOutOfStockBottomSheet}
        variations={product?.variations ?? []}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_TOKENS.SECONDARY.GREY_50, flex: 1 },
  content: { gap: 12, padding: 16 },
});

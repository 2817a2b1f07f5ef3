import type { FlashListRef } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { useScrollToTop } from '@/components/reusable/useScrollToTop';
import { Colors } from '@/components/theme/colors';
import { CatalogSearch } from '../components/CatalogSearch';
import { NothingFound } from '../components/NothingFound';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogItem } from '../types';
import { CategoryCard } from './CategoryCard';
import { useCatalogCategoryController } from './useCatalogCategoryController';

const Gap = () => <View style={styles.gap} />;

/** The products of a category. */
export function CategoryScreen() {
  const { filteredItems, navigateToDetailsScreen, ...category } = useCatalogCategoryController();
  const list = useScrollToTop<FlashListRef<CatalogItem>>(category.searchValue);
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={category.onBackPress}
        title={category.categoryName || CATALOG_TEXTS.TITLE}
      />
      <CatalogSearch onSearch={category.onSearchHandler} value={category.searchValue} />
      {filteredItems.length > 0 ? (
        <RecyclingList
          contentContainerStyle={styles.list}
          data={filteredItems}
          ItemSeparatorComponent={Gap}
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ product_id }) => String(product_id)}
          ref={list}
          renderItem={({ item }) => <CategoryCard onPress={navigateToDetailsScreen} product={item} />}
        />
      ) : (
        <NothingFound text={CATALOG_TEXTS.NO_CATEGORIES} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  list: { paddingBottom: 24, paddingHorizontal: 16, paddingTop: 4 },
  gap: { height: 12 },
});

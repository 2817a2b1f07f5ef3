import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { useScrollToTop } from '@/components/reusable/useScrollToTop';
import { Colors } from '@/components/theme/colors';
import { RefreshIcon } from '@/components/theme/icons';
import { RefreshControl } from '@/platform/RefreshControl';
import { CatalogSearch } from '../components/CatalogSearch';
import { NothingFound } from '../components/NothingFound';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogCategory } from '../types';
import { TabCard } from './TabCard';
import { useCatelogHomeController } from './useCatelogHomeController';

interface CategoriesProps {
  categories: CatalogCategory[];
  isLoading: boolean;
  errorMsg: string;
  searchValue: string;
  onRefresh: () => void;
  onOpen: (id: CatalogCategory['id'], categoryName: string) => void;
}

function Categories({ categories, isLoading, errorMsg, searchValue, onRefresh, onOpen }: CategoriesProps) {
  const list = useScrollToTop<FlatList<CatalogCategory>>(searchValue);
  if (isLoading) return <Loader containerStyle={styles.loader} />;
  if (categories.length === 0) return <NothingFound text={errorMsg || CATALOG_TEXTS.NO_CATEGORIES} />;
  return (
    <FlatList
      data={categories}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ id }) => String(id)}
      ref={list}
      refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={false} />}
      renderItem={({ item }) => <TabCard category={item} onPress={onOpen} />}
    />
  );
}

/** The categories that a store sells. */
export function CatelogHome() {
  const home = useCatelogHomeController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={
          <TouchableOpacity
            accessibilityLabel="Refresh"
            accessibilityRole="button"
            onPress={home.getCalatogMenuForStoreHandler}
            style={styles.refresh}
          >
            <RefreshIcon />
          </TouchableOpacity>
        }
        action2Type={ActionType.CHILDREN}
        onAction1={home.onBackPress}
        title={CATALOG_TEXTS.TITLE}
      />
      <CatalogSearch onSearch={home.onSearchHandler} value={home.searchValue} />
      <View style={styles.body}>
        <Categories
          categories={home.filteredListing}
          errorMsg={home.errorMsg}
          isLoading={home.isLoading}
          onOpen={home.navigateToCategoryScreen}
          onRefresh={home.getCalatogMenuForStoreHandler}
          searchValue={home.searchValue}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  refresh: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  body: { flex: 1 },
  loader: { backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});

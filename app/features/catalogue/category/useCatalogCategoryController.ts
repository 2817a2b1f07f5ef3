import { useEffect, useMemo, useState } from 'react';
import { nestedNavigateScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { filterItemsByName, isSearchText } from '../catalogRules';
import type { CatalogItem } from '../types';
import { useCatalogViewModel } from '../useCatalogViewModel';

const NO_ITEMS: CatalogItem[] = [];

export function useCatalogCategoryController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.CATALOGUE_CATEGORY_SCREEN>();
  const { id, categoryName, storeId = '', searchKeywordForCategory = '' } = params;
  const { categories, setSelectedItemHandler } = useCatalogViewModel(storeId);
  const [searchValue, setSearchValue] = useState(searchKeywordForCategory);

  const category = useMemo(() => categories.find((candidate) => candidate.id === id), [categories, id]);
  const items = category?.items ?? NO_ITEMS;
  const filteredItems = useMemo(
    () => (isSearchText(searchValue) ? filterItemsByName(items, searchValue) : items),
    [items, searchValue],
  );

  // Takes over the search text from the home, again when the category changes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed category counts
  useEffect(() => {
    if (searchKeywordForCategory) setSearchValue(searchKeywordForCategory);
  }, [category, searchKeywordForCategory]);

  return {
    categoryName,
    searchValue,
    filteredItems,
    onSearchHandler: setSearchValue,
    navigateToDetailsScreen(product: CatalogItem) {
      setSelectedItemHandler(product);
      nestedNavigateScreen(ScreenNames.CATALOGUE_NAVIGATOR, ScreenNames.CATALOGUE_PRODUCT_SCREEN, {
        storeId,
      });
      setSearchValue('');
    },
    onBackPress: close,
  };
}

import { useEffect, useMemo, useState } from 'react';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { nestedNavigateScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { CATALOG_NR_EVENT_NAMES, CATALOG_OBJECT_NAMES } from '../analytics';
import { type CatalogEventContext, logCatalogEvent, recordCatalogFailure } from '../catalogEvents';
import { filterCategoryByNameOrVariantName, getSortedCategoriesList, isSearchText } from '../catalogRules';
import type { CatalogCategory } from '../types';
import { useCatalogViewModel } from '../useCatalogViewModel';

export function useCatelogHomeController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.CATALOGUE_HOME_SCREEN>();
  const { storeId = '', isEditOrderFlow = false, orderId = '', replaceItemId = '' } = params;
  const { categories, errorMsg, isLoading, userId, userRole, getCalatogMenuForStore } =
    useCatalogViewModel(storeId);
  const [searchValue, setSearchValue] = useState('');
  /** What the list is filtered by. A fresh menu shows whole, whatever stands in the search field. */
  const [filterText, setFilterText] = useState('');
  const [searchKeywordForCategory, setSearchKeywordForCategory] = useState('');

  const route = { storeId, isEditOrderFlow, orderId, replaceItemId };
  const context: CatalogEventContext = { ...route, userId, userRole };

  const { run: getCalatogMenuForStoreHandler } = useRequest(
    (live) =>
      getCalatogMenuForStore(
        storeId,
        live((menu) => {
          setFilterText('');
          logCatalogEvent(
            CATALOG_OBJECT_NAMES.FETCH_CATALOG_MENU,
            { ...context, categories: menu },
            userId,
            EventNames.IMPRESSION,
          );
        }),
        (message, statusCode) =>
          recordCatalogFailure(
            CATALOG_NR_EVENT_NAMES.FETCH_CATALOG_MENU_FAILURE,
            { ...context, statusCode },
            message,
          ),
      ),
    { subject: storeId },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store has another menu
  useEffect(() => {
    getCalatogMenuForStoreHandler();
  }, [storeId, getCalatogMenuForStoreHandler]);

  const filteredListing = useMemo(
    () =>
      getSortedCategoriesList(
        filterText ? filterCategoryByNameOrVariantName(categories, filterText).filteredList : categories,
      ),
    [categories, filterText],
  );

  function onSearchHandler(text: string) {
    setSearchValue(text);
    try {
      const isSearch = isSearchText(text);
      if (isSearch && filterCategoryByNameOrVariantName(categories, text).isVariantMatched) {
        setSearchKeywordForCategory(text);
      }
      setFilterText(isSearch ? text : '');
    } catch (error) {
      const data = { ...context, searchValue: text };
      recordCatalogFailure(CATALOG_NR_EVENT_NAMES.CATEGORY_SEARCH_EXCEPTION, data);
      LoggerUtil.logErrorEvent(error);
    }
  }

  function navigateToCategoryScreen(id: CatalogCategory['id'], categoryName: string) {
    const navigationParams = { id, categoryName, ...route, searchKeywordForCategory };
    const value = { ...context, navigationParams };
    logCatalogEvent(CATALOG_OBJECT_NAMES.NAVIGATE_TO_CATEGORY, value, String(id));
    setSearchKeywordForCategory('');
    nestedNavigateScreen(
      ScreenNames.CATALOGUE_NAVIGATOR,
      ScreenNames.CATALOGUE_CATEGORY_SCREEN,
      navigationParams,
    );
    onSearchHandler('');
  }

  return {
    searchValue,
    filteredListing,
    errorMsg,
    isLoading,
    onSearchHandler,
    navigateToCategoryScreen,
    getCalatogMenuForStoreHandler,
    onBackPress: close,
  };
}

import { useMemo, useState } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { nestedNavigateScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { getFailureCode } from '@/core/network/networkModule';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { CATALOG_NR_EVENT_NAMES, CATALOG_OBJECT_NAMES } from '../analytics';
import { filterCategoryByNameOrVariantName, getSortedCategoriesList, isSearchText } from '../catalogRules';
import type { CatalogCategory } from '../types';
import { useCatalogViewModel } from '../useCatalogViewModel';

const screen = ScreenNamesForInstrumentation.CATALOG_HOME_SCREEN;

/** Who looks at which catalogue, and for what. */
interface CatalogEventContext {
  storeId: string;
  isEditOrderFlow: boolean;
  orderId: string;
  replaceItemId: string;
  userId: string;
  userRole: string;
}

export function useCatelogHomeController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.CATALOGUE_HOME_SCREEN>();
  const { storeId = '', isEditOrderFlow = false, orderId = '', replaceItemId = '' } = params;
  const { categories, errorMsg, isLoading, userId, userRole, getCalatogMenuForStore } =
    useCatalogViewModel(storeId);
  const [searchValue, setSearchValue] = useState('');
  /**
   * The text that the list is filtered by. A menu that the worker has asked for shows whole, though the
   * search field keeps its text.
   */
  const [sought, setSought] = useState('');
  const [searchKeywordForCategory, setSearchKeywordForCategory] = useState('');

  const route = { storeId, isEditOrderFlow, orderId, replaceItemId };
  const context: CatalogEventContext = { ...route, userId, userRole };

  const { fetch } = useFetchOnFocus(
    (live, reason) => {
      if (reason === 'visit') setSought('');
      return getCalatogMenuForStore(
        storeId,
        live((menu) => {
          // The worker hasn't asked for a poll, so his search still filters what it brings.
          if (reason !== 'poll') setSought('');
          createScreenEvents(screen, userId, context).logImpression(CATALOG_OBJECT_NAMES.FETCH_CATALOG_MENU, {
            categories: menu,
          });
        }),
        (message, answer) =>
          recordNREvent({
            eventName: CATALOG_NR_EVENT_NAMES.FETCH_CATALOG_MENU_FAILURE,
            error: message,
            data: { ...context, statusCode: getFailureCode(answer) },
            screen,
          }),
        reason === 'poll',
      );
    },
    { subject: storeId, hasRetry: true, isKept: true },
  );

  const filteredListing = useMemo(() => {
    const isSearch = isSearchText(sought);
    return getSortedCategoriesList(
      isSearch ? filterCategoryByNameOrVariantName(categories, sought).filteredList : categories,
    );
  }, [categories, sought]);

  function onSearchHandler(text: string) {
    setSearchValue(text);
    try {
      if (isSearchText(text) && filterCategoryByNameOrVariantName(categories, text).isVariantMatched)
        setSearchKeywordForCategory(text);
      setSought(text);
    } catch (error) {
      const data = { ...context, searchValue: text };
      recordNREvent({ eventName: CATALOG_NR_EVENT_NAMES.CATEGORY_SEARCH_EXCEPTION, data, screen });
      LoggerUtil.logErrorEvent(error);
    }
  }

  function navigateToCategoryScreen(id: CatalogCategory['id'], categoryName: string) {
    const navigationParams = { id, categoryName, ...route, searchKeywordForCategory };
    createScreenEvents(screen, String(id), context).logClick(CATALOG_OBJECT_NAMES.NAVIGATE_TO_CATEGORY, {
      navigationParams,
    });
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
    getCalatogMenuForStoreHandler: () => {
      if (!isLoading) fetch();
    },
    onBackPress: close,
  };
}

import { useMemo } from 'react';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import type { OnError } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { fetchMenu, updateSkuInventory } from './catalogService';
import { CatalogSliceAction, getMenuOfStore } from './catalogSlice';
import type { CatalogCategory, CatalogItem, SkuAvailabilityUpdate } from './types';

/** The catalogue of one store, and what a manager does with it. */
export function useCatalogViewModel(storeId: string) {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const userId = useSelectorWrapper(({ Auth }) => String(Auth.user?.id ?? '-'));
  const userRole = useSelectorWrapper(({ Auth }) => Auth.user?.role ?? '-');
  const categories = useSelectorWrapper(({ Catalog }) => getMenuOfStore(Catalog, storeId));
  const errorMsg = useSelectorWrapper(({ Catalog }) => Catalog.errorMsg);
  const isLoading = useSelectorWrapper(({ Catalog }) => Catalog.isLoading);
  const selectedCategoryItem = useSelectorWrapper(({ Catalog }) => Catalog.selectedCategoryItem);

  const actions = useMemo(
    () => ({
      getCalatogMenuForStore: (
        menuStoreId: string,
        onSuccess?: (menu: CatalogCategory[]) => void,
        onError?: OnError,
        isPoll?: boolean,
      ) => dispatch(fetchMenu(menuStoreId, onSuccess, onError, isPoll)),
      setSelectedItemHandler: (item: CatalogItem) => dispatch(CatalogSliceAction.setSelectedItem(item)),
      clearSelectedItemHandler: () => dispatch(CatalogSliceAction.clearSelectedItem()),
      updateSkuInventoryHandler: (
        update: SkuAvailabilityUpdate,
        onSuccess: (body: ApiResponseBody) => void,
        onError: OnError,
      ) =>
        updateSkuInventory(
          dispatch,
          update,
          tid ?? '',
          (body) => {
            dispatch(CatalogSliceAction.setStockStates({ storeId, update }));
            onSuccess(body);
          },
          onError,
        ),
    }),
    [dispatch, tid, storeId],
  );

  return { tid, userId, userRole, categories, errorMsg, isLoading, selectedCategoryItem, ...actions };
}

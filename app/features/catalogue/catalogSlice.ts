import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { EMPTY_STRING } from '@/core/texts/texts';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import type { CatalogCategory, CatalogItem, SkuAvailabilityUpdate } from './types';

export interface CatalogState {
  /** The last menu received. */
  categories: CatalogCategory[];
  /** The store of that menu; saved with it. */
  menuStoreId: string;
  errorMsg: string;
  isLoading: boolean;
  /** The product whose details are shown. */
  selectedCategoryItem: CatalogItem | null;
}

const catalogInitState: CatalogState = {
  categories: [],
  menuStoreId: EMPTY_STRING,
  errorMsg: EMPTY_STRING,
  isLoading: false,
  selectedCategoryItem: null,
};

const catalogSlice = createSlice({
  name: 'catalogStore',
  initialState: catalogInitState,
  reducers: {
    intiLoading: (state) => {
      state.isLoading = true;
    },
    endLoading: (state) => {
      state.isLoading = false;
    },
    updateError: (state, { payload }: PayloadAction<string>) => {
      state.errorMsg = payload;
      state.isLoading = false;
    },
    addSelectedStoreMenu: {
      prepare: (categories: CatalogCategory[], storeId: string) => ({
        payload: categories,
        meta: { storeId },
      }),
      reducer: (state, action: PayloadAction<CatalogCategory[], string, { storeId: string }>) => {
        const held = original(state)?.categories ?? [];
        state.categories = keepUnchangedRecords(held, action.payload, (category) => category.id);
        state.menuStoreId = action.meta.storeId;
        state.isLoading = false;
        state.errorMsg = EMPTY_STRING;
      },
    },
    /** Enters an accepted update before the next menu comes: a further update sends these states again. */
    setStockStates: (
      state,
      { payload }: PayloadAction<{ storeId: string; update: SkuAvailabilityUpdate }>,
    ) => {
      if (state.menuStoreId !== payload.storeId) return;
      const states = new Map(
        payload.update.sku_level_requests.map(({ sku_id, in_stock }) => [sku_id, in_stock]),
      );
      const products = state.categories.flatMap(({ items }) => items ?? []);
      for (const variation of products.flatMap(({ variations }) => variations ?? [])) {
        const in_stock = states.get(variation.id);
        if (in_stock !== undefined) variation.inventory = { ...variation.inventory, in_stock };
      }
    },
    setSelectedItem: (state, { payload }: PayloadAction<CatalogItem>) => {
      state.selectedCategoryItem = payload;
    },
    clearSelectedItem: (state) => {
      state.selectedCategoryItem = null;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => catalogInitState);
  },
});

const NO_MENU: CatalogCategory[] = [];

/** A menu shows only for its own store. */
export const getMenuOfStore = ({ categories, menuStoreId }: CatalogState, storeId: string) =>
  menuStoreId === storeId ? categories : NO_MENU;

export const CatalogSliceAction = catalogSlice.actions;
export default catalogSlice.reducer;

export const CATALOG_OBJECT_NAMES = {
  FETCH_CATALOG_MENU: 'fetch-catalog-menu',
  NAVIGATE_TO_CATEGORY: 'navigate-to-category',
  UPDATE_CATALOG_INVENTORY: 'update-catalog-inventory',
};

export const CATALOG_NR_EVENT_NAMES = {
  FETCH_CATALOG_MENU_FAILURE: 'fetch-catalog-menu-failure',
  CATEGORY_SEARCH_EXCEPTION: 'category-search-exception',
  UPDATE_CATALOG_INVENTORY_FAILURE: 'update-catalog-inventory-failure',
};

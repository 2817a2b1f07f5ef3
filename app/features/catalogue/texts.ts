export const CATALOG_TEXTS = {
  TITLE: 'Product Catalogue',
  NO_CATEGORIES: 'No such products found for the criteria.',
  NO_PRODUCT: 'No such products found for the criteria.',
  SEARCH_BY_CATEGORIES: 'Search by Category/product name',
  SKU_ID: 'SKU ID: ',
  QUANTITY_UI_TEXT: 'Quantity: {0}',
  STORE_PRICE: 'Store Priceww: ₹{0}',
  MRP: 'MRP: ₹{0}',
  OUT_OF_STOCK: 'CHANGE OUT OF STOCK',
  CHANGE_OUT_OF_STOCK: 'Change out of Stock',
  UPDATE_INVENTORY: 'Update Inventory',
  SELECT_ITEM_VARIANT: 'Select Item Variant',
  SELLING_PRICE: 'Selling Price',
  STATUS_CTA: 'Status',
  VARIANT: 'Variant',
  OUT_OF_STOCK_TEXT: 'Out of Stock',
  BARCODE: 'Barcode',
  PRODUCT_NAME: 'Product Name',
  ALL_PRICES: 'All Prices',
  INVENTORY_UPDATE_SUCCESSFULLY: 'Inventory updated successfully',
};

export const LIQUOR_ERROR_TEXTS = {
  FAILED_TO_FETCH_CATEGORIES: 'Failed to fetch products, please try again',
  FAILED_TO_UPDATE_INVENTORY: 'Failed to update inventory, please try again',
};

/** One SKU of a product. */
export interface CatalogVariation {
  id: number | string;
  display_name?: string;
  /** Names the quantity, such as "500 g". */
  quantity?: string;
  price?: { mrp?: number; store_price?: number };
  inventory?: { in_stock?: boolean };
  /** Paths on the image CDN. */
  images?: string[];
  meta?: { barcode?: string };
}

export interface CatalogItem {
  product_id: number | string;
  display_name?: string;
  /** The first variation stands for the product where one value is shown. */
  variations?: CatalogVariation[];
}

export interface CatalogCategory {
  id: number | string;
  display_name: string;
  items?: CatalogItem[];
}

/** Sets the stock state of a product; lists all its variations, changed or not. */
export interface SkuAvailabilityUpdate {
  sku_level_requests: { sku_id: CatalogVariation['id']; in_stock: boolean }[];
}

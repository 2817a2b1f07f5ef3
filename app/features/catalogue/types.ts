/** One SKU of a product. */
export interface CatalogVariation {
  id: number | string;
  display_name?: string | null;
  /** Names the quantity, such as "500 g". */
  quantity?: string | null;
  price?: { mrp?: number | null; store_price?: number | null } | null;
  inventory?: { in_stock?: boolean | null } | null;
  /** Paths on the image CDN. */
  images?: string[] | null;
  meta?: { barcode?: string | null } | null;
}

export interface CatalogItem {
  product_id: number | string;
  display_name?: string | null;
  /** The first variation stands for the product where one value is shown. */
  variations?: CatalogVariation[] | null;
}

export interface CatalogCategory {
  id: number | string;
  display_name: string;
  items?: CatalogItem[] | null;
}

/** Sets the stock state of a product; lists all its variations, changed or not. */
export interface SkuAvailabilityUpdate {
  sku_level_requests: { sku_id: CatalogVariation['id']; in_stock: boolean }[];
}

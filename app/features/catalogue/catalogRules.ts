import type { CatalogCategory, CatalogItem, CatalogVariation, SkuAvailabilityUpdate } from './types';

const MIN_SEARCH_LENGTH = 3;

export const isSearchText = (text: string) => text.length >= MIN_SEARCH_LENGTH;

const contains = (name: string | null | undefined, text: string) =>
  name?.toLowerCase().includes(text.toLowerCase()) ?? false;

const hasVariationNamed = ({ items }: CatalogCategory, text: string) =>
  items?.some(({ variations }) => variations?.some(({ display_name }) => contains(display_name, text))) ??
  false;

/** The categories with this text in their own name or in that of a variation, and whether a variation had it. */
export function filterCategoryByNameOrVariantName(categories: CatalogCategory[], text: string) {
  const ofVariation = new Set(categories.filter((category) => hasVariationNamed(category, text)));
  return {
    filteredList: categories.filter(
      (category) => ofVariation.has(category) || contains(category.display_name, text),
    ),
    isVariantMatched: ofVariation.size > 0,
  };
}

export const filterItemsByName = (items: CatalogItem[], text: string) =>
  items.filter(({ display_name }) => contains(display_name, text));

/** Capital letters come before small ones. */
export const getSortedCategoriesList = (categories: CatalogCategory[]) =>
  [...categories].sort((one, other) => {
    if (one.display_name === other.display_name) return 0;
    return one.display_name < other.display_name ? -1 : 1;
  });

export const isInStock = (variation?: CatalogVariation) => variation?.inventory?.in_stock === true;

/** The picture of a product's first variation, without colours when that is out of stock. */
export function getImageUrlCatalogue({ variations }: CatalogItem) {
  const [first] = variations ?? [];
  const [image] = first?.images ?? [];
  if (!image) return '';
  return `${isInStock(first) ? 'w_200/' : 'w_200,e_grayscale/'}${image}`;
}

export const getQuantityVariations = ({ variations }: CatalogItem) =>
  (variations ?? []).map(({ quantity }) => quantity ?? '').join(', ');

export const toggleStock = (variations: CatalogVariation[], id: CatalogVariation['id']) =>
  variations.map((variation) =>
    variation.id === id
      ? { ...variation, inventory: { ...variation.inventory, in_stock: !isInStock(variation) } }
      : variation,
  );

export const getAvailabilityUpdate = (variations: CatalogVariation[]): SkuAvailabilityUpdate => ({
  sku_level_requests: variations.map((variation) => ({
    sku_id: variation.id,
    in_stock: isInStock(variation),
  })),
});

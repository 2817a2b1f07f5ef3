import type { CatalogCategory, CatalogItem, CatalogVariation } from '@/features/catalogue/types';
import { filledText, flag, list, record } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders } from '../protocol';
import { findBySku, PRODUCTS, type Product } from '../store/products';
import { STORE } from '../store/stores';

interface CatalogueState {
  /** SKU ids. */
  outOfStock: string[];
}

/** What lies in each aisle. */
const CATEGORIES: Record<string, string> = {
  A: 'Dairy & Eggs',
  B: 'Fruit & Vegetables',
  C: 'Bakery & Snacks',
  D: 'Staples',
  E: 'Drinks',
  F: 'Home Care',
  G: 'Personal Care',
  H: 'Frozen',
  J: 'Electronics & Pharmacy',
};

/** Products that are sold as variations of one, and how each is told from the others. */
const FAMILIES: Record<string, { family: string; quantity: string }> = {
  'Full Cream Milk': { family: 'Milk', quantity: '1 l full cream' },
  'Toned Milk': { family: 'Milk', quantity: '500 ml toned' },
  'Salted Crisps': { family: 'Potato Crisps', quantity: '52 g salted' },
  'Masala Crisps': { family: 'Potato Crisps', quantity: '52 g masala' },
};

const isOutOfStock = ({ state }: Pod, { skuId }: Product) => state.catalogue.outOfStock.includes(skuId);

const describe = (pod: Pod, product: Product): CatalogVariation => ({
  id: product.skuId,
  display_name: product.name,
  quantity: FAMILIES[product.name]?.quantity ?? product.variant,
  price: { mrp: product.price, store_price: Math.round(product.price * 0.95) },
  inventory: { in_stock: !isOutOfStock(pod, product) },
  images: [product.image],
  meta: { barcode: product.barcode },
});

function itemsOf(pod: Pod, aisle: string): CatalogItem[] {
  const families = new Map<string, Product[]>();
  for (const product of PRODUCTS) {
    if (!product.locationId.startsWith(`${aisle}-`)) continue;
    const name = FAMILIES[product.name]?.family ?? product.name;
    families.set(name, [...(families.get(name) ?? []), product]);
  }
  return [...families].map(([display_name, products]) => ({
    product_id: `P-${products[0]?.skuId}`,
    display_name,
    variations: products.map((product) => describe(pod, product)),
  }));
}

/** What the store sells, and whether it is in stock. */
export const catalogue: Domain<CatalogueState> = {
  opening: () => ({ outOfStock: ['10206', '10803'] }),

  routes: [
    route('GET', `${PICKER}/api/v1/data-service/menu`, {
      headers: pickerHeaders,
      query: { storeId: filledText },
      answer: ({ pod, query }) => {
        if (query.storeId !== STORE.id) return refusal('There is no such store');
        const menu: CatalogCategory[] = Object.entries(CATEGORIES).map(([aisle, display_name]) => ({
          id: aisle,
          display_name,
          items: itemsOf(pod, aisle),
        }));
        return success(menu);
      },
    }),

    route('PATCH', `${PICKER}/api/v1/zuno-picker/sku/availability`, {
      headers: pickerHeaders,
      body: record({ sku_level_requests: list(record({ sku_id: filledText, in_stock: flag })) }),
      answer: ({ pod, body: { sku_level_requests: changes } }) => {
        if (!changes.every(({ sku_id }) => findBySku(sku_id))) return refusal('Unknown product');
        const { outOfStock } = pod.state.catalogue;
        pod.state.catalogue.outOfStock = [
          ...outOfStock.filter((skuId) => !changes.some(({ sku_id }) => sku_id === skuId)),
          ...changes.filter(({ in_stock }) => !in_stock).map(({ sku_id }) => sku_id),
        ];
        return { status: 200, body: { status_code: 0 } };
      },
    }),
  ],
};

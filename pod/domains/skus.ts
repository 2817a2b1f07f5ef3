import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { oneOf, optional, text } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import { requestHeaders, TASKS } from '../protocol';
import { DAY, isoDate } from '../store/dates';
import { binAt } from '../store/locations';
import { findByScan, findBySku, type Product } from '../store/products';

interface SkusState {
  /** SKUs that go back to the warehouse when a customer returns them. */
  returnedToWarehouse: string[];
}

function describe(product: Product, now: number, { returnedToWarehouse }: SkusState): DynamicShelfLifeSku {
  const { locationId, qrCode } = binAt(product.locationId);
  return {
    id: product.skuId,
    variant: product.variant,
    barCodes: [product.barcode],
    images: [product.image],
    price: product.price,
    expiryDate: isoDate(now + product.shelfLifeDays * DAY),
    attributes: {
      productName: product.name,
      productShortDescription: product.variant,
      quantity: '1',
      shelfLifeNumber: String(product.shelfLifeDays),
      inwardingCutoff: String(Math.ceil(product.shelfLifeDays / 3)),
      sellableShelfLife: String(Math.ceil(product.shelfLifeDays / 10)),
    },
    locations: [{ locationId, qrCode }],
    isReturnToWarehouse: returnedToWarehouse.includes(product.skuId),
  };
}

const yesOrNo = optional(oneOf('true', 'false'));

/** What the store knows of its products. */
export const skus: Domain<SkusState> = {
  opening: () => ({ returnedToWarehouse: ['10901'] }),

  routes: [
    route('GET', `${TASKS}/api/v1/getSkuDetailsFromBarcode`, {
      headers: requestHeaders,
      query: {
        barcode: text,
        externalPharmaOrder: yesOrNo,
        includeLocations: yesOrNo,
        includeVirtualComboData: yesOrNo,
        includePrice: yesOrNo,
      },
      answer: ({ pod, query: { barcode, externalPharmaOrder } }) => {
        const product = findByScan(barcode);
        if (!product) return success({ skus: [] });
        // Each unit of a medicine has a label of its own, so the scanned text identifies the unit.
        const sku =
          externalPharmaOrder === 'true'
            ? { id: product.skuId, isnToItemMapping: { isn: barcode } }
            : describe(product, pod.now(), pod.state.skus);
        return success({ skus: [sku] });
      },
    }),

    route('GET', `${TASKS}/api/v1/getSkuInfo`, {
      headers: requestHeaders,
      query: { skuIds: text },
      answer: ({ pod, query }) => {
        const products = query.skuIds.split(',').flatMap((skuId) => findBySku(skuId) ?? []);
        if (products.length === 0) return refusal('Unknown product');
        return success({ skus: products.map((product) => describe(product, pod.now(), pod.state.skus)) });
      },
    }),
  ],
};

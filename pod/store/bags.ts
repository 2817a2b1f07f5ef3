import type { PackagingBag } from '@/orders/packaging/types';

type BagKind = PackagingBag & { skuId: string; itemQrPrefixes: string[] };

const kind = (
  skuId: string,
  packagingMaterialType: string,
  prefix: string,
  container: BagKind['packagingContainerType'],
  picture: string,
  further: Partial<BagKind> = {},
): BagKind => ({
  skuId,
  spinId: `SPIN${skuId}`,
  packagingMaterialType,
  packagingContainerType: container,
  packagingContainerSubType: 'NORMAL',
  itemQrPrefixes: [prefix],
  images: [`packaging/${picture}.png`],
  locationId: 'P-01-01',
  qrCode: '',
  quantity: 40,
  ...further,
});

/** What the store packs in. A bag's code begins with the prefix of its kind. */
export const BAGS = {
  small: kind('90001', 'Bag-S', 'CBS', 'NORMAL_CONTAINER', 'compostable-small'),
  medium: kind('90002', 'Bag-M', 'CBM', 'NORMAL_CONTAINER', 'compostable-medium'),
  large: kind('90003', 'Bag-L', 'CBL', 'NORMAL_CONTAINER', 'compostable-large'),
  reusable: kind('90004', 'Bag-M', 'RUB', 'REUSABLE_CONTAINER', 'reusable'),
  ice: kind('90005', 'Bag-S', 'ICE', 'REUSABLE_CONTAINER', 'ice', { packagingContainerSubType: 'ICE_BOX' }),
  gift: kind('90006', 'GIFT-BAG-L', 'GFT', 'GIFT_BAG', 'gift'),
  sticker: kind('90007', 'Sticker', 'QRS', 'QR_STICKER', 'sticker'),
} satisfies Record<string, BagKind>;

export type BagName = keyof typeof BAGS;

export const recommended = (...names: BagName[]): PackagingBag[] =>
  names.map((name) => ({ ...BAGS[name], quantity: 1 }));

export const stockedBags = (): PackagingBag[] => Object.values(BAGS);

export const bagCode = (name: BagName, number: number) =>
  `${BAGS[name].itemQrPrefixes[0]}-${String(number).padStart(6, '0')}`;

const names = Object.keys(BAGS) as BagName[];

export const bagNameOf = (code: string) =>
  names.find((name) => BAGS[name].itemQrPrefixes.some((prefix) => code.toUpperCase().startsWith(prefix)));

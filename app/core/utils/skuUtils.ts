import { SkuItemType } from '@/core/texts/skuVocabulary';

export const isFreebieItem = (item?: { item_type?: SkuItemType | null } | null): boolean =>
  item?.item_type === SkuItemType.ITEM_TYPE_FREEBIE;

export const getFormattedSkuId = (skuId?: string) => (skuId ? `SKU ID: ${skuId}` : '');

/** Which date is printed on a batch. Without this value it counts as the expiry date. */
export const BatchDateType = { EXPIRY: 'Expiry date', PACKAGING: 'Packaging date' } as const;
export type BatchDateType = (typeof BatchDateType)[keyof typeof BatchDateType];

type BatchDateLabels = Readonly<Record<BatchDateType, string>>;

export const BatchDateTypeText: BatchDateLabels = {
  [BatchDateType.EXPIRY]: 'Expiry Date',
  [BatchDateType.PACKAGING]: 'Packaging Date',
};
export const BatchDateTypeTextV2: BatchDateLabels = {
  [BatchDateType.EXPIRY]: 'Expiry Date',
  [BatchDateType.PACKAGING]: 'Manufacturing Date',
};
export const BatchDateTypeShortText: BatchDateLabels = {
  [BatchDateType.EXPIRY]: 'EXP',
  [BatchDateType.PACKAGING]: 'PKG',
};
export const BatchDateTypeShortTextV2: BatchDateLabels = {
  [BatchDateType.EXPIRY]: 'EXP',
  [BatchDateType.PACKAGING]: 'MFD',
};

export const SkuItemType = {
  ITEM_TYPE_INVALID: 'ITEM_TYPE_INVALID',
  ITEM_TYPE_NORMAL: 'ITEM_TYPE_NORMAL',
  ITEM_TYPE_FREEBIE: 'ITEM_TYPE_FREEBIE',
} as const;
export type SkuItemType = (typeof SkuItemType)[keyof typeof SkuItemType];

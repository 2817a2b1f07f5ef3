import { CDN_IMAGE_BASE_URL } from '@/core/texts/resources';
import { EMPTY_STRING } from '@/core/texts/texts';
import type { OrderHistoryEntry, PickerOrderJob } from '@/orders/types';
import { ITEM_IMAGE_FILTERS, MAX_BUTTONS_TO_SHOW } from './constants';
import { ORDER_HISTORY_TEXTS } from './texts';

/** The choice that keeps orders of every state. */
export const JOB_STATES = { ALL: 'ALL' };

const ORDER_ID_LENGTH = 11;

export const isSearchButtonDisabled = (text = '') => text.length < ORDER_ID_LENGTH;

export const getItemImageURL = (imageId: string) => `${CDN_IMAGE_BASE_URL}${ITEM_IMAGE_FILTERS}/${imageId}`;

/** The square rendition of an attached picture. */
export const getAttachmentURL = (fileId?: string, size = 80) =>
  fileId?.replace('/upload/', `/upload/w_${size},h_${size}/`);

/** The code of the first bag that an order was packed in. */
export const getPackagingQr = ({ metadata }: Pick<OrderHistoryEntry, 'metadata'>) =>
  metadata?.packagingMetadata?.packagingPickedDetails?.[0]?.lpnDetailsList?.[0]?.lpn ?? EMPTY_STRING;

/** Turns an order fetched by its id, whose items are grouped by location, into an entry of the history. */
export const toHistoryEntry = (
  order: PickerOrderJob & Partial<Pick<OrderHistoryEntry, 'items'>>,
): OrderHistoryEntry => ({
  ...order,
  items: order.orderData
    ? order.orderData.flatMap(({ items }) => (items ?? []).flatMap((item) => item ?? []))
    : order.items,
});

// Pages

/** The first and the last page that have a button. */
export function getPaginationMetrics(current: number, totalPages: number) {
  const first = Math.max(0, current - Math.floor(MAX_BUTTONS_TO_SHOW / 2));
  const end = Math.min(Math.max(totalPages - 1, 0), first + MAX_BUTTONS_TO_SHOW - 1);
  return { start: Math.max(0, Math.min(first, end - MAX_BUTTONS_TO_SHOW + 1)), end };
}

export interface PageButton {
  title: string;
  page: number;
}

export function getRenderPaginationButtons(current: number, totalPages: number): PageButton[] {
  const { start, end } = getPaginationMetrics(current, totalPages);
  const pages = Array.from({ length: end - start + 1 }, (_, index) => start + index);
  return [
    ...(current === 0 ? [] : [{ title: ORDER_HISTORY_TEXTS.PREVIOUS, page: current - 1 }]),
    ...pages.map((page) => ({ title: String(page + 1), page })),
    ...(current === end ? [] : [{ title: ORDER_HISTORY_TEXTS.NEXT, page: current + 1 }]),
  ];
}

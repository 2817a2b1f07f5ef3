import type { PickerOrderMetadata } from '@/orders/types';
import { evaluateNudgeType } from './nudgeRules';

const suggestion = { softSuggestionBeforeItemPickupEnabled: true };
const stickers = { packagingRecommendations: [{ packagingContainerType: 'QR_STICKER' as const }] };

it.each<[string, PickerOrderMetadata, 'PICKER' | 'MANAGER', object | undefined, string]>([
  [
    'reusable bags, also for a bulk order',
    { ...suggestion, useReusablePackaging: true, bulkOrder: true },
    'PICKER',
    undefined,
    'REUSABLE_NUDGE',
  ],
  ['a trolley', { ...suggestion, bulkOrder: true }, 'PICKER', stickers, 'BULK_ORDER_NUDGE'],
  ['a sticker', suggestion, 'PICKER', stickers, 'QR_STICKER_NUDGE'],
  ['compostable bags', suggestion, 'PICKER', undefined, 'NON_REUSABLE_ORDER_NUDGE'],
  ['nothing special to a manager', suggestion, 'MANAGER', stickers, 'REUSABLE_NUDGE'],
])('suggests %s', (_what, metadata, role, packagingDetails, nudge) => {
  expect(evaluateNudgeType({ metadata, packagingDetails }, { role })).toBe(nudge);
});

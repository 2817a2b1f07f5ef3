import type { LoggedInUser } from '@/core/session/authTypes';
import { isRolePicker } from '@/core/session/userRules';
import type { PickerOrderJob } from '@/orders/types';
import { isQRStickerPresentInRecommendations } from '../confirmPickupRules';
import { ENudgeType } from '../types';

/** The nudge to show before an order is picked. The first reason that applies decides. */
export function evaluateNudgeType(
  order: Pick<PickerOrderJob, 'metadata' | 'packagingDetails'> | undefined,
  user: Pick<LoggedInUser, 'role'> | null,
): ENudgeType {
  const { softSuggestionBeforeItemPickupEnabled, useReusablePackaging, bulkOrder } = order?.metadata ?? {};
  const isSuggestion = softSuggestionBeforeItemPickupEnabled && isRolePicker(user);
  if (isSuggestion && useReusablePackaging) return ENudgeType.REUSABLE_NUDGE;
  if (bulkOrder) return ENudgeType.BULK_ORDER_NUDGE;
  if (!isSuggestion) return ENudgeType.REUSABLE_NUDGE;
  return isQRStickerPresentInRecommendations(order)
    ? ENudgeType.QR_STICKER_NUDGE
    : ENudgeType.NON_REUSABLE_ORDER_NUDGE;
}

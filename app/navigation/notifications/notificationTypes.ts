import { Constants } from '@/core/config/constants';
import type { PushMessageRecord } from '@/platform/pushMessages';

/** What a notification is about; the second part of its tag. */
export const INotificationTypes = {
  REVIEW_ITEM_FLOW_TRIGGER: 'REVIEW_ITEM_FLOW_TRIGGER',
  REVIEW_PACKAGING_ITEM_FLOW_TRIGGER: 'REVIEW_PACKAGING_ITEM_FLOW_TRIGGER',
  SALES_RETURN_CANCEL_ORDER: 'SALES_RETURN_CANCEL_ORDER',
  NEW_ORDER_RECEIVED: 'NEW_ORDER_RECEIVED',
  IMAGE_UPLOAD_ISSUE_REVIEW_FLOW_TRIGGER: 'IMAGE_UPLOAD_ISSUE_REVIEW_FLOW_TRIGGER',
  EXTREMELY_DELAYED_ORDER: 'EXTREMELY_DELAYED_ORDER',
  FLEX_HANDLER_STRESS: 'FLEX_HANDLER_STRESS',
  CAFE_ORDER: 'CAFE_ORDER',
  PICKER_STRESS: 'PICKER_STRESS',
  NEW_REPLENISHMENT_TASK: 'NEW_REPLENISHMENT_TASK',
} as const;
export type INotificationTypes = (typeof INotificationTypes)[keyof typeof INotificationTypes];

/**
 * A push message. Its `data` may hold `type`, `order_id`, and as JSON texts `notification` (title and body) and
 * `notificationData` (the figures of a stress alert).
 */
export type PushMessage = PushMessageRecord;

/** Every local notification of the app carries this id; their tags tell them apart. */
export const NOTIFICATION_ID = 1;

/**
 * An order id, which may be empty. The separator and a notification type may follow. When the app itself
 * announces a new order, the tag is `NEW_ORDER_RECEIVED` alone.
 */
export type NotificationTag = string;

export function splitNotificationTag(tag: NotificationTag | undefined) {
  const [orderId = '', type = ''] = (tag ?? '').split(Constants.separatorHackKeyword);
  return { orderId, type };
}

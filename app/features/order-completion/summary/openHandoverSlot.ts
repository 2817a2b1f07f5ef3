import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import type { Live } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { isManagerRole } from '@/core/session/userRules';
import { store } from '@/core/store/store';
import { onError } from '@/core/webview/webViewBridge';
import { getB2CInvoicePicker } from '@/orders/billing/billingService';
import { handleHandoverSlotNavigation } from '@/orders/billing/handoverSlotService';
import { getB2CInvoiceRequestBatchesForEquipments } from '@/orders/billing/invoiceBatchRules';
import { packagingSelector } from '@/orders/packaging/orderPackagingService';
import { type PickerOrderJob, PickerOrderVersion } from '@/orders/types';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import type { OrderSummaryOperations } from './orderSummaryService';
import { createSummaryEvents } from './summaryEvents';
import { showFailure } from './summaryMessages';

const { getState } = store;

type PackagingOperations = Pick<OrderSummaryOperations, 'getPackagingUpdate' | 'updateOrderPackaging'>;

/** Tells the back end in which bags the order lies. Resolves with the body if it took them. */
function sendPackaging(orderId: string, order: PackagingOperations, live: Live) {
  createSummaryEvents(orderId).logClick(ObjectNames.UPDATE_ITEMS_API_CALL, order.getPackagingUpdate());
  return order.updateOrderPackaging(
    live,
    () => undefined,
    (message, { status }) => {
      if (!status) recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_UPDATE_PACKAGING_FAILURE });
      live(showFailure)(message);
    },
  );
}

/** Has the back end make the invoice of an order whose bill isn't printed here. */
async function makeInvoice({ orderJobId, metadata }: PickerOrderJob, { isOpen }: Live) {
  const config = await askFor('podConfig');
  if (!isOpen()) return;
  const { Auth, Picking } = getState();
  const needsEquipmentIds = config?.EQUIPMENT_ID_CAPTURE_ENABLED && metadata?.invoiceRequiresEquipmentIds;
  const items = Picking.ongoingPickingJobs[orderJobId]?.items ?? [];
  await getB2CInvoicePicker(
    Auth.tid,
    orderJobId,
    needsEquipmentIds ? getB2CInvoiceRequestBatchesForEquipments(orderJobId, items) : undefined,
  );
  createSummaryEvents(orderJobId).logImpression(ObjectNames.FETCHING_INVOICE_DATA);
}

/** Prepares the back end for the order's pigeon hole. Gives whether the order may go on. */
export async function prepareHandover(order: PickerOrderJob, operations: PackagingOperations, live: Live) {
  const isManager = isManagerRole(getState().Auth.userRole);
  if (!isManager && !(await sendPackaging(order.orderJobId, operations, live))) return false;
  const { billGenerationDisabled, externalPharmaOrder } = order.metadata ?? {};
  // A pharmacy order got its invoice when it was packed.
  if (billGenerationDisabled && !externalPharmaOrder) await makeInvoice(order, live);
  return true;
}

/** Opens the screens on which the order gets its pigeon hole. */
export function openHandoverSlot({ orderJobId, locationMappingVersion, metadata }: PickerOrderJob) {
  const isSecondVersion = locationMappingVersion === PickerOrderVersion.V2;
  createSummaryEvents(orderJobId).logClick(
    isSecondVersion ? ObjectNames.PRINT_BILL : ObjectNames.SCAN_HANDOVER,
  );
  handleHandoverSlotNavigation(
    () => onError(ORDER_SUMMARY_TEXTS.HANDOVER_SLOT_FAILURE),
    store,
    orderJobId,
    metadata?.smartPackagingEnabled ?? false,
    metadata?.vendorVerificationRequired ?? false,
    getState().Picking.storeStatus?.storeConfig?.managerInterventionEnabled ?? false,
    packagingSelector(getState(), orderJobId),
  );
}

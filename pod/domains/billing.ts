import { ScreenNames } from '@/core/navigation/screenNames';
import { sumOver } from '@/core/utils/sumOver';
import type { B2CInvoice } from '@/features/order-completion/types';
import type { PickerOrderJob } from '@/orders/types';
import { anyRecord, filledText, flag, list, number, openRecord, optional, record, text } from '../checks';
import { type CodeGroup, type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders } from '../protocol';
import { activeOrders, itemsOf, moveOrder, noSuchOrder } from './orders';

interface BillingState {
  /** By order job id. */
  invoices: Record<string, B2CInvoice>;
}

const ORDER_CANCELLED = 101;
/** What delivery partners tell at the counter. */
const PICKUP_OTP = '1234';
const PIGEON_HOLES = ['7', '14', '21', '42'];
const BUFFER_LOCATION = '900';
const CARRY_BAG = 5;
const DELIVERY = 25;

function makeInvoice(pod: Pod, order: PickerOrderJob): B2CInvoice {
  const { invoices } = pod.state.billing;
  const picked = pod.state.orders.picked[order.orderJobId];
  const orderItems = itemsOf(order).flatMap(({ itemId, name, storePrice, quantity }) => {
    const itemQty = picked?.[itemId] ?? quantity;
    return itemQty > 0
      ? [{ itemName: name ?? '', itemPrice: (storePrice ?? 0) * itemQty, itemQty, itemType: '' }]
      : [];
  });
  const itemBill = sumOver(orderItems, ({ itemPrice }) => itemPrice);
  const number = `TI-${String(4001 + Object.keys(invoices).length)}`;
  return {
    order_id: order.orderJobId,
    order_category: order.metadata?.jobType,
    invoice_number: number,
    s3_url: `${pod.address}/invoices/${number}.pdf`,
    bill_confirmation_screen_disabled: false,
    invoice_data: {
      orderID: order.orderJobId,
      fssai: '11223344556677',
      orderItems,
      itemBill,
      carryBagCharge: CARRY_BAG,
      deliveryPartnerFee: DELIVERY,
      smallCartFee: 0,
      discount: 0,
      grandTotal: itemBill + CARRY_BAG + DELIVERY,
      taxInvoiceLink: `${pod.address}/invoices/${number}`,
    },
  };
}

/** The order that waits in a pigeon hole. None for the buffer location, which takes any number of orders. */
const orderIn = (pod: Pod, pigeonHole: string) =>
  pigeonHole === BUFFER_LOCATION
    ? undefined
    : activeOrders(pod).find((order) => order.pigeonHole?.pigeonHoleNumber === pigeonHole);

const pigeonHoleCodes = (pod: Pod): CodeGroup => ({
  title: 'Pigeon holes',
  screens: [
    ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN,
    ScreenNames.PIGEON_HOLE_SCANNING_SCREEN,
    ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN,
  ],
  codes: [
    ...PIGEON_HOLES.map((text) => ({
      text,
      label: `Pigeon hole ${text}, ${orderIn(pod, text) ? 'taken' : 'empty'}`,
    })),
    { text: BUFFER_LOCATION, label: 'Buffer location' },
    { text: 'PH-007', label: 'Worn label of another store' },
  ],
});

const DELIVERY_PARTNERS: CodeGroup = {
  title: 'Delivery partners',
  codes: [{ text: PICKUP_OTP, label: 'The OTP that they tell at the pickup' }],
};

/** What happens to an order between picking and handover: its bill, its pigeon hole, a partner's pickup. */
export const billing: Domain<BillingState> = {
  opening: () => ({ invoices: {} }),
  codes: (pod, worker) =>
    worker?.role === 'PICKER' || worker?.role === 'MANAGER' ? [pigeonHoleCodes(pod), DELIVERY_PARTNERS] : [],

  routes: [
    route('POST', `${PICKER}/api/v1/zuno-picker/b2c/invoice`, {
      headers: pickerHeaders,
      body: record({
        orderId: filledText,
        externalPharmaOrder: optional(flag),
        invoiceRequiresEquipmentIds: optional(flag),
        pickedBatches: optional(list(openRecord({ sku_id: filledText, batches: list(anyRecord) }))),
      }),
      answer: ({ pod, body }) => {
        const order = pod.state.orders.byId[body.orderId];
        if (!order) return noSuchOrder(body.orderId);
        const batches = body.pickedBatches?.flatMap((item) => item.batches) ?? [];
        if (!batches.every(({ isn, equipmentIdentifiers }) => isn || equipmentIdentifiers)) {
          return refusal('The bill has to name each unit');
        }
        const { invoices } = pod.state.billing;
        // A reprint shows the same bill.
        invoices[body.orderId] ??= makeInvoice(pod, order);
        return success(invoices[body.orderId]);
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/add-invoice`, {
      headers: { 'x-tid': /\S/, app_version: /^\d/ },
      body: record({ vendorBillNo: text }),
      answer: ({ pod, params, body }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        if (!body.vendorBillNo.trim()) return refusal('Enter the number of the bill');
        order.billNo = body.vendorBillNo;
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/confirm-bill`, {
      headers: pickerHeaders,
      body: record({ vendorBillAmount: number, vendorBillNo: text, requestId: text }),
      answer: ({ pod, params, body }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        const handshake = order?.deHandshakes?.at(-1);
        if (!order) return noSuchOrder(params.orderJobId);
        if ((handshake?.request?.requestId ?? '') !== body.requestId)
          return refusal('This bill was already settled');
        const isConfirmed = body.vendorBillAmount > 0;
        if (handshake) {
          handshake.handshakeStatus = isConfirmed ? 'DEAL' : 'REJECTED';
          handshake.response = { vendorBillAmount: body.vendorBillAmount };
        }
        order.handshakeRequested = false;
        if (isConfirmed) order.billNo = body.vendorBillNo;
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/verify-otp`, {
      headers: pickerHeaders,
      body: record({ otp: text }),
      answer: ({ pod, params, body }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        const verified = body.otp === PICKUP_OTP;
        if (verified) moveOrder(order, 'DELIVERED');
        return success({ verified });
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/delivery-ready`, {
      headers: pickerHeaders,
      body: record({ pigeonHoleNumber: text, pickedPackagingDetails: optional(list(anyRecord)) }),
      answer: ({ pod, params, body }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        if (order.state === 'CANCELLED') return refusal('This order was cancelled', ORDER_CANCELLED);
        const { pigeonHoleNumber } = body;
        const other = pigeonHoleNumber && orderIn(pod, pigeonHoleNumber);
        if (other && other !== order) {
          return refusal(`Order ${other.orderJobId} lies in pigeon hole ${pigeonHoleNumber}`);
        }
        moveOrder(order, 'DELIVERY_READY');
        if (pigeonHoleNumber) order.pigeonHole = { pigeonHoleNumber };
        return success({ pigeonHole: order.pigeonHole });
      },
    }),
  ],
};

/** The web picker's own script: it shows who is signed in and speaks to the app through `Android`. */
import { transformToPrintPdfV3Contract } from '@/features/order-completion/summary/billRules';

type Bridge = Record<string, (...values: unknown[]) => unknown>;

declare global {
  interface Window {
    /** Given by the app; absent when the page is opened outside it. */
    Android?: Bridge;
  }
}

interface Order {
  orderJobId: string;
  orderData?: { items: ({ name?: string; availableQuantity: number; storePrice?: number } | null)[] }[];
  packagingDetails?: unknown;
  metadata?: { useReusablePackaging?: boolean };
}

const element = (id: string) => document.getElementById(id);
const order: Order | null = JSON.parse(element('data')?.textContent ?? 'null');
const lines = (order?.orderData ?? []).flatMap(({ items }) =>
  items.flatMap((item) =>
    item
      ? { itemName: item.name ?? '', itemQty: item.availableQuantity, itemPrice: item.storePrice ?? 0 }
      : [],
  ),
);
const units = lines.reduce((total, { itemQty }) => total + itemQty, 0);
let takesBackKey = false;

function note(text: string) {
  const line = document.createElement('div');
  line.textContent = text;
  element('messages')?.prepend(line);
}

function billLines() {
  const total = lines.reduce((sum, { itemQty, itemPrice }) => sum + itemQty * itemPrice, 0);
  return transformToPrintPdfV3Contract({
    invoice_number: `W-${order?.orderJobId}`,
    invoice_data: {
      orderID: order?.orderJobId,
      orderItems: lines,
      itemBill: total,
      grandTotal: total,
    },
  });
}

/** What each call carries along. Calls that are not listed carry nothing. */
const values: Record<string, () => unknown[]> = {
  navigateToPackaging: () => [
    order?.orderJobId,
    units,
    order?.metadata?.useReusablePackaging ? 'REUSABLE_V_1_2' : 'COMPOSTABLE',
    JSON.stringify(order?.packagingDetails ?? {}),
  ],
  navigateToOrderSummary: () => [order?.orderJobId, order?.packagingDetails],
  navigateToHandoverSlot: () => [
    order?.orderJobId,
    true,
    false,
    false,
    JSON.stringify(order?.packagingDetails),
  ],
  printPdfV3: () => [order?.orderJobId, billLines(), 'Printing the bill', 30000],
  toggleHardwareBackBtnListener: () => {
    takesBackKey = !takesBackKey;
    return [takesBackKey];
  },
};

async function call(name: string) {
  const method = window.Android?.[name];
  if (!method) return note(`The app offers no ${name}`);
  const answer = await method(...(values[name]?.() ?? []));
  if (answer !== undefined) note(`${name}: ${JSON.stringify(answer)}`);
}

document.addEventListener('click', ({ target }) => {
  const name = target instanceof HTMLElement ? target.dataset.call : undefined;
  if (name) void call(name);
});

window.addEventListener('send_native_message', (event) => {
  const { res_type, data } = (event as CustomEvent<{ res_type: string; data: string }>).detail;
  note(`${res_type} ${data}`);
  // The page hands the lists on as they are after packing, with the scanned bags.
  if (order && res_type === 'BRIDGE_CALL_SUCCESS:PACKAGING') order.packagingDetails = JSON.parse(data);
});

/** The app writes the worker into the page's storage once the page has loaded. */
function showIdentity() {
  const user: { name?: string; role?: string } | null = JSON.parse(
    localStorage.getItem('plvn_user_info') ?? 'null',
  );
  const identity = element('identity');
  if (!user?.name || !identity) return setTimeout(showIdentity, 200);
  identity.textContent = `${user.name}, ${user.role?.toLowerCase()}`;
}

showIdentity();
window.addEventListener('load', () => void call('setWebviewDashboardLoaded'));

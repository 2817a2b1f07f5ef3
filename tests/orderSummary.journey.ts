import type { Page } from 'playwright/test';
import type { PickerOrderMetadata } from '@/orders/types';
import type { Pod } from '../pod/pod';
import { bagCode } from '../pod/store/bags';
import { type Line, makeOrder } from '../pod/store/orders';
import { PRODUCTS } from '../pod/store/products';
import { expect, test } from './fixtures';
import {
  button,
  frontButton,
  hosted,
  openCafeOrder,
  openFromMenu,
  passTime,
  pressTwice,
  printBill,
  REPETITION_MS,
  sent,
  stopClock,
} from './steps';
import { holdUp, untilQuiet } from './waiting';

const ORDER = '412008';

function change(pod: Pod, metadata: PickerOrderMetadata) {
  const order = pod.state.orders.byId[ORDER];
  if (order) order.metadata = { ...order.metadata, ...metadata };
}
/** Such an order isn't packed on the packaging screen. */
const PACKED: PickerOrderMetadata = { smartPackagingEnabled: false, bulkOrder: true };

const listed = (page: Page) => page.getByTestId('order-job-card-main').filter({ hasText: ORDER });

async function openOrder(page: Page) {
  await page.getByText('Billing in Progress').click();
  await listed(page).click();
}

const print = (page: Page, outcome: Parameters<typeof printBill>[2]) =>
  printBill(page, button(page, 'PRINT BILL'), outcome);
const prints = (page: Page) => page.evaluate(() => window.handheld.prints);

/** Whether the order has the ice bag, nobody knows until the service that issues bags gives answers again. */
async function packInDoubt(page: Page, pod: Pod, scan: (text: string) => Promise<void>) {
  await page.getByText('ADD / REMOVE EXTRA BAG').click();
  pod.answers = [{ path: '*issueAsset', drop: 'request', times: 100 }];
  await scan(bagCode('ice', 1));
  await expect(page.getByText('Failed to fetch Pick Asset API')).toBeVisible();
  await scan(bagCode('medium', 1));
  await button(page, 'Confirm Packaging').click();
}

/** The picker leaves before the bags are settled and the order is marked. Returns what lets both happen. */
async function markAndLeave(page: Page, pod: Pod, press: string, back: () => Promise<void>) {
  pod.answers = [];
  const accept = await holdUp(page, /issueAsset/, () => button(page, press).click());
  await back();
  return accept;
}

test('a picker packs an order, confirms its printed bill, and puts it into a pigeon hole', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const all: Line[] = PRODUCTS.map(({ name }) => [name, 1]);
  pod.state.orders.byId[ORDER] = makeOrder(ORDER, 'PICKED', all, pod.now());
  await logInAs('picker');
  await openOrder(page);
  await expect(button(page, 'PRINT BILL')).toBeDisabled();
  // The bill waits for the bags. Their button is in sight, however long the order is.
  await expect(page.getByText('ADD / REMOVE EXTRA BAG')).toBeInViewport();
  await packInDoubt(page, pod, scan);

  await button(page, 'PRINT BILL').click();
  const billNumber = page.getByPlaceholder('Enter last 4 digits of bill number');
  // The keyboard would begin the field with a capital, which no bill number matches.
  await expect(billNumber).toHaveAttribute('autocapitalize', 'none');
  await billNumber.fill('4002');
  await expect(button(page, 'Mark Ready for delivery')).toBeDisabled();
  await billNumber.fill('4001');
  await expect
    .poll(() => prints(page))
    .toEqual([{ kind: 'B2CBILL_V2', payload: expect.objectContaining({ orderId: ORDER }) }]);

  await untilQuiet(page);
  const packed = sent(pod, 'update-items').length;
  await pressTwice(button(page, 'SCAN PIGEON HOLE QR'), /update-items/);
  await button(page, 'SCAN THE PIGEON HOLE').click();
  expect(sent(pod, 'update-items')).toHaveLength(packed + 1);
  await scan('21');
  const accept = await markAndLeave(page, pod, 'MARK READY FOR DELIVERY', back);
  await expect(button(page, 'SCAN PIGEON HOLE QR')).toBeVisible();
  await accept();
  await expect(page.getByText('Pigeon Hole:21')).toBeVisible();
  await expect(button(page, 'SCAN PIGEON HOLE QR')).toBeHidden();
  expect(pod.state.orders.byId[ORDER]?.state).toBe('DELIVERY_READY');
});

test('a bill that the printer leaves out or fails never looks printed', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  change(pod, PACKED);
  await logInAs('picker');
  await openOrder(page);
  await print(page, 'Silence');
  expect(sent(pod, 'invoice')).toHaveLength(1);
  await print(page, 'Failure');
  await expect(page.getByText('Unable to Fetch Bill Details')).toBeVisible();
  expect(await prints(page)).toEqual([]);

  await back();
  await listed(page).click();
  await print(page, 'Success');
  await expect(page.getByText('Bill Generated')).toBeVisible();
  expect(await prints(page)).toHaveLength(1);
});

test('after three lost invoices an order goes on without its bill, once its packaging is recorded', async ({
  page,
  pod,
  logInAs,
}) => {
  change(pod, PACKED);
  await logInAs('picker');
  await openOrder(page);
  pod.answers = [
    { path: '*invoice', drop: 'request', times: 3 },
    { path: '*update-items', status: 200, body: { statusCode: 1, message: 'The shelf is locked' } },
  ];
  for (let turn = 0; turn < 3; turn++) {
    const lost = page.waitForEvent('requestfailed');
    await button(page, 'PRINT BILL').click();
    await lost;
    await untilQuiet(page);
  }
  await expect(page.getByText('Use a sticky note and label it as')).toBeVisible();
  await button(page, 'SCAN PIGEON HOLE QR').click();
  await expect(page.getByText('The shelf is locked')).toBeVisible();
  await button(page, 'SCAN PIGEON HOLE QR').click();
  await expect(page.getByText('How to place items')).toBeVisible();
});

test('an order is packed by hand, and its vendor’s bill number recorded', async ({ page, pod, logInAs }) => {
  change(pod, { smartPackagingEnabled: false });
  const order = pod.state.orders.byId[ORDER];
  if (order) order.locationMappingVersion = 'v1';
  await logInAs('picker');
  await openOrder(page);
  await expect(button(page, 'PRINT BILL')).toBeDisabled();
  await button(page, '+ Add Bag').click();
  await button(page, 'Gel Pack').dblclick();
  await expect(button(page, 'PRINT BILL')).toBeEnabled();
  await button(page, 'Gel Pack').click();
  await button(page, 'No Bag Needed').click();
  await expect(button(page, 'Gel Pack')).toBeHidden();

  const save = button(page, 'SAVE BILL');
  await button(page, 'EDIT').click();
  await save.click();
  await expect(page.getByText('Enter the number of the bill')).toBeVisible();
  await page.getByPlaceholder('Add New Bill Number').fill('48213');
  await save.click();
  await expect(page.getByText('Bill No: 48213')).toBeVisible();
});

test('an order without a pigeon hole is marked ready once, and is off the list from then on', async ({
  page,
  pod,
  logInAs,
}) => {
  change(pod, { ...PACKED, jobType: 'CURAVELLE' });
  await logInAs('picker');
  await openOrder(page);
  await pressTwice(button(page, 'Mark Ready for delivery'), /delivery-ready/);
  await expect(page.getByText('Delivery Executive will arrive for pickup')).toBeVisible();
  expect(sent(pod, 'delivery-ready')).toHaveLength(1);
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await button(page, 'Back To Home').click();
  await page.getByText('Billing in Progress').click();
  await expect(page.getByTestId('order-job-card-main').first()).toBeVisible();
  await expect(listed(page)).toBeHidden();
});

test('an order without a pigeon hole is marked ready though its picker leaves at once', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  change(pod, { jobType: 'CURAVELLE' });
  await logInAs('picker');
  await openOrder(page);
  await packInDoubt(page, pod, scan);
  const accept = await markAndLeave(page, pod, 'Mark Ready for delivery', back);
  await expect(listed(page)).toBeVisible();
  await accept();
  expect(pod.state.orders.byId[ORDER]?.state).toBe('DELIVERY_READY');
});

test('an order counts as submitted for review only once the back end has it', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  change(pod, { ...PACKED, vendorVerificationRequired: true });
  pod.answers = [{ path: '*update-items', drop: 'request' }];
  await page.clock.install();
  await logInAs('picker');
  await openOrder(page);
  const submit = button(page, 'Submit For Review With Manager');
  await submit.click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  // The confirmation stays for one second only.
  await stopClock(page);
  await submit.click();
  await expect(page.getByText('Items Submitted For Review')).toBeVisible();
  await page.clock.resume();
  await expect(page.getByText('Items Submitted For Review')).toBeHidden();
  await expect(page.getByText('Please contact the manager to proceed')).toBeVisible();
  await back();
  await expect(page.getByText('good going today')).toBeVisible();
});

test('whether a manager reviews an order first is asked before its picker can mark it ready', async ({
  page,
  pod,
  logInAs,
}) => {
  change(pod, { ...PACKED, jobType: 'CURAVELLE', vendorVerificationRequired: true });
  pod.answers = [{ path: '*/store/2207/details', status: 503, times: 100 }];
  const fail = await holdUp(page, /\/details/, () => logInAs('picker'));
  await openOrder(page);
  await untilQuiet(page);
  const markReady = button(page, 'Mark Ready for delivery');
  await expect(markReady).toBeHidden();
  await expect(page.getByLabel('Loading')).toBeVisible();
  // An outage stops no order.
  await fail();
  await expect(markReady).toBeVisible();
  pod.answers = [];
  await expect(button(page, 'Submit For Review With Manager')).toBeVisible();
});

test('a manager finishes an order that needs his review, though it is neither packed in the app nor billed', async ({
  page,
  pod,
  logInAs,
}) => {
  change(pod, { ...PACKED, vendorVerificationRequired: true, billGenerationDisabled: true });
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  await openOrder(page);
  await button(page, 'SCAN PIGEON HOLE QR').click();
  await expect(page.getByText('How to place items')).toBeVisible();
});

test('a vendor’s bill that was sent anew, or whose confirmation got no answer, can be settled on the spot', async ({
  page,
  pod,
  logInAs,
}) => {
  const order = pod.state.orders.byId['412010'];
  const handshake = order?.deHandshakes?.at(-1);
  await page.clock.install();
  await logInAs('picker');
  await page.getByTestId('homescreen-tab').filter({ hasText: order?.stateDesc }).click();
  await page.getByTestId('order-job-card-main').filter({ hasText: '412010' }).click();
  await button(page, 'Confirm Bill').click();
  await page.getByPlaceholder('Bill Amount').fill('512.50');
  const confirm = frontButton(page, 'Confirm Bill');
  await untilQuiet(page);
  if (handshake?.request) handshake.request.requestId = 'sent-anew';
  // The order can't be read anew at once, and is asked for again.
  pod.answers = [{ path: '*job/412010', drop: 'request', times: 2 }];
  const lose = await holdUp(page, /job\/412010$/, () => confirm.click());
  await expect(confirm).toBeDisabled();
  await lose();
  while (pod.answers.length > 0) await passTime(page, REPETITION_MS);
  await expect(page.getByText('This bill was already settled')).toBeVisible();
  await passTime(page, 5000);
  pod.answers = [{ path: '*confirm-bill', drop: 'answer' }];
  await confirm.click();
  await expect(page.getByText('₹512.50').first()).toBeVisible();
  await expect(page.getByPlaceholder('Bill Amount')).toBeHidden();
  expect(sent(pod, 'confirm-bill')).toHaveLength(2);
});

test('a summary waits for its own order, and asks for it again after a failure', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const gone = '411865';
  await logInAs('picker');
  await openOrder(page);
  await expect(page.getByText('Order Summary')).toBeVisible();
  await back();
  await openCafeOrder(page, gone);
  const summary = hosted(page).getByRole('button', { name: 'Order summary' });
  await expect(summary).toBeVisible();
  pod.answers = [{ path: `*job/${gone}`, drop: 'request', times: 3 }];
  const lose = await holdUp(page, new RegExp(`job/${gone}`), () => summary.click());
  await expect(page.getByLabel('Loading')).toBeVisible();
  await lose();
  await expect(button(page, 'RETRY')).toBeVisible();
  await button(page, 'RETRY').click();
  await expect(page.getByText('Order Summary')).toBeVisible();
});

test('the printer’s setup opens only with its password', async ({ page, logInAs, back }) => {
  await logInAs('picker');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText(/8\.3\.0/).dblclick();
  const confirm = button(page, 'CONFIRM');
  const password = page.getByPlaceholder('Enter Password');
  const isSetupOpen = () =>
    page.evaluate(() => window.handheld.records.some(({ name }) => name === 'performPrinterSetup'));
  await expect(confirm).toBeDisabled();
  await password.fill('podprint');
  await confirm.click();
  await expect(page.getByText('Incorrect password, please try again!')).toBeVisible();
  expect(await isSetupOpen()).toBe(false);
  await password.fill('PODPRINT');
  await confirm.click();
  expect(await isSetupOpen()).toBe(true);
  await back();
  await expect(password).toBeEmpty();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(password).toBeHidden();
});

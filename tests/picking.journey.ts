import type { Page } from 'playwright/test';
import { moveOrder } from '../pod/domains/orders';
import type { Pod } from '../pod/pod';
import { bagCode } from '../pod/store/bags';
import { unitLabelOf } from '../pod/store/orders';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { openPackaging } from './packagingSteps';
import { labelFor, openOrder } from './pickingSteps';
import { drawnDuring, watchRenders } from './renders';
import { frontButton, happen, openFromMenu, push, restart, sent, text, twoPresses } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

type Scan = (text: string) => Promise<void>;

const count = (page: Page) => page.getByTestId('PICKED_QUANTITY');
const again = (page: Page) => page.getByTestId('FEFO_NUDGE_CTA');
const confirmOrder = (page: Page) => page.getByTestId('CONFIRM_ORDER_CTA');
const unitsOf = (pod: Pod, id: string) => Object.values(pod.state.orders.picked[id] ?? {});

/** Scans all units of a line one after the other. The last one closes it by itself. */
async function pick(page: Page, scan: Scan, name: string, units = 1) {
  for (let unit = 1; unit < units; unit += 1) {
    await scan(labelFor(name));
    await expect(count(page)).toHaveText(`${unit} / ${units} Qty`);
  }
  await scan(labelFor(name));
  await expect(count(page)).toBeHidden();
}

test('an order is picked by scanning, and is picked for everyone', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('picker');
  await openOrder(page, 'New Orders', '412001');
  await page.getByTestId('ACK_ORDER_CTA').click();
  await expect(page.getByTestId('ACK_ORDER_CTA')).toBeHidden();
  expect(pod.state.orders.byId['412001']?.state).toBe('PICKING');

  await pick(page, scan, 'Full Cream Milk', 2);
  const units = page.getByTestId('MULTI_QTY_INPUT');
  await units.fill('3');
  // The next item, scanned too early.
  await page.evaluate((label) => window.handheld.scan(label), labelFor('Bananas'));
  await expect(units).toHaveValue('3');
  await page.getByTestId('MULT_QTY_INPUT_CTA').click();
  await expect(page.getByText('Check for the right quantity in bag')).toBeVisible();
  await back();
  await units.fill('2');
  await page.getByTestId('MULT_QTY_INPUT_CTA').click();
  await expectNotice(page, 'Correct Quantity Picked');
  await expect(text(page, '2 / 2 Units Picked')).toBeVisible();

  await pick(page, scan, 'Bananas');
  await expect(confirmOrder(page)).toBeHidden();
  await pick(page, scan, 'Wholewheat Bread');
  await confirmOrder(page).click();
  await expect(page.getByText('Scan Compostable Bag')).toBeVisible();
  expect(unitsOf(pod, '412001')).toEqual([2, 1, 1]);

  await back();
  await openOrder(page, 'Billing in Progress', '412001');
});

test('a scan draws its own location, and neither the others nor the header', async ({
  page,
  logInAs,
  scan,
}) => {
  await watchRenders(page);
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  await pick(page, scan, 'Red Apples');
  await expect(text(page, '1 / 1 Items Picked')).toHaveCount(1);
  const drawn = await drawnDuring(page, async () => {
    await pick(page, scan, 'Farm Eggs');
    await expect(text(page, '1 / 1 Items Picked')).toHaveCount(2);
  });
  // Components around the whole list are drawn, too. Their text contains that of every location.
  const parts = drawn.filter((text) => !(text.includes('2005') && text.includes('A-03-01')));
  expect(parts.filter((text) => /2005|Spinach/.test(text))).toEqual([]);
});

test('a scan that can’t be taken says why, and changes nothing', async ({ page, logInAs, scan, back }) => {
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');

  await test.step('an item of another order', async () => {
    await scan(labelFor('Masala Crisps'));
    await expect(page.getByText('Item not part of order')).toBeVisible();
    await back();
  });
  await test.step('a unit that is too old', async () => {
    await scan(labelFor('Spinach', -8));
    await expect(page.getByText('Expired Item Scanned!')).toBeVisible();
    await back();
    await again(page).click();
  });
  await test.step('units of newer batches, as often as the store wants the picker to look for older ones', async () => {
    for (const _ of [1, 2]) {
      await scan(labelFor('Spinach', 1));
      await expect(page.getByText('Item belongs to a newer batch')).toBeVisible();
      await again(page).click();
    }
    await scan(labelFor('Red Apples', 1));
    await expect(page.getByText('Wrong Batch Scanned !')).toBeVisible();
    await page.getByTestId('pop-up-backdrop').click({ position: { x: 5, y: 5 } });
  });
  await test.step('another item, or too many units, during a count', async () => {
    await page.evaluate((label) => {
      window.handheld.scan(label);
      window.handheld.scan(label);
    }, labelFor('Farm Eggs'));
    await expectNotice(page, 'Sufficient units are already picked');
    await expect(count(page)).toBeHidden();
    await scan(labelFor('Dark Chocolate'));
    await scan(labelFor('Frozen Peas'));
    await expectNotice(page, 'Please pick the highlighted item');
    await expect(count(page)).toHaveText('1 / 3 Qty');
    await back();
    await expect(count(page)).toBeHidden();
  });
  await test.step('an item that was picked, until the picker undoes it', async () => {
    await scan(labelFor('Farm Eggs'));
    await expectNotice(page, 'Item Already Picked');
    await expect(page.getByText('Item Already Picked')).toBeHidden();
    await expect(page.getByText('1 / 1 Items Picked')).toHaveCount(1);
    await page.getByText('+ View Items').click();
    await page.getByText('UNDO').click();
    await expect(page.getByText('1 / 1 Items Picked')).toHaveCount(0);
    await pick(page, scan, 'Farm Eggs');
  });
});

test('what was picked survives leaving the order and a restart in the middle of a count', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  pod.state.podConfiguration.MULTI_QTY_CONFIRMATION_ENABLED = false;
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  await pick(page, scan, 'Dark Chocolate', 3);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByTestId('order-job-card-main').filter({ hasText: '412005' }).click();
  await expect(text(page, '3 / 3 Units Picked')).toBeVisible();

  await scan(labelFor('Spinach'));
  await expect(count(page)).toHaveText('1 / 2 Qty');
  await restart(page);
  await openOrder(page, 'Confirmation in Progress', '412005');
  await expect(text(page, '3 / 3 Units Picked')).toBeVisible();
  await pick(page, scan, 'Spinach', 2);
  for (const name of ['Red Apples', 'Farm Eggs', 'Frozen Peas']) await pick(page, scan, name);
  await confirmOrder(page).click();
  await expect(page.getByText('Scan QR Code')).toBeVisible();
  expect(unitsOf(pod, '412005').sort()).toEqual([1, 1, 1, 2, 3]);
});

test('an order whose time comes while it waits in an open list is picked like any other', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const id = '412004';
  const order = pod.state.orders.byId[id];
  if (!order) throw new Error(`no order ${id}`);
  moveOrder(order, 'UPCOMING');
  await logInAs('picker');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Upcoming Orders' }).click();
  const card = page.getByTestId('order-job-card-main').filter({ hasText: id });
  await expect(card).toBeVisible();
  moveOrder(order, 'PICKING');
  await card.click();
  await expect(page.getByTestId('ORDER_SUMMARY_DETAILS_CONTAINER')).toContainText('Paracetamol');
  await back();
  await back();

  await openOrder(page, 'Confirmation in Progress', id);
  // Each unit of a medicine has a label of its own.
  await scan(unitLabelOf(productNamed('Paracetamol'), 1));
  await expect(count(page)).toHaveText('1 / 2 Qty');
});

test('a confirmation that is refused, lost or late can be pressed again, and is sent once', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const order = pod.state.orders.byId['412005'];
  if (order) order.orderData = order.orderData?.slice(0, 1);
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  await pick(page, scan, 'Red Apples');

  const path = '*/update-items';
  pod.answers = [
    { path, status: 200, body: { statusCode: 1, message: 'The stock is being counted' } },
    { path, drop: 'answer' },
  ];
  await confirmOrder(page).click();
  await expect(page.getByText('The stock is being counted')).toBeVisible();
  await confirmOrder(page).click();
  await expect(page.getByText('Failed to confirm order, please try again')).toBeVisible();
  const answer = await holdUp(page, /update-items/, () => twoPresses(confirmOrder(page)));
  await expect(page.getByLabel('Loading')).toBeVisible();
  await answer();
  await expect(page.getByText('Scan Compostable Bag')).toBeVisible();
  expect(sent(pod, '/update-items')).toHaveLength(3);
});

test('whoever opens an order again while it is being confirmed waits for the answer, and is led on by it', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const order = pod.state.orders.byId['412005'];
  if (order) order.orderData = order.orderData?.slice(0, 1);
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  await pick(page, scan, 'Red Apples');

  const confirmAndComeBack = async (refusal?: object) => {
    const answer = await holdUp(page, /update-items/, () => confirmOrder(page).click(), refusal);
    await back();
    await page.getByTestId('order-job-card-main').filter({ hasText: '412005' }).click();
    await expect(page.getByLabel('Loading')).toBeVisible();
    await answer();
  };
  await confirmAndComeBack({ statusCode: 1, message: 'The stock is being counted' });
  await expect(page.getByLabel('Loading')).toBeHidden();
  await confirmAndComeBack();
  await expect(page.getByText('Scan Compostable Bag')).toBeVisible();
  expect(sent(pod, '/update-items')).toHaveLength(1);
});

test('an order that has left the picker’s list closes and says so, unless his own confirmation took it off', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const { '412005': order, '412006': other } = pod.state.orders.byId;
  if (order) order.orderData = order.orderData?.slice(0, 1);
  const apples = page.getByTestId('item-card-body').filter({ hasText: 'Red Apples' });
  /** The next list comes with the news of a cafe order. */
  const bringList = async (picking_jobs?: (typeof other)[]) => {
    pod.answers = [{ path: '*/inprogresstasks', status: 200, body: { statusCode: 0, picking_jobs } }];
    await push(page, await happen(page, 'New cafe order'));
    await expect.poll(() => pod.answers).toEqual([]);
    await untilQuiet(page);
  };
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  await expect(apples).toBeVisible();
  // An answer without a list says nothing of any order.
  await bringList();
  await expect(apples).toBeVisible();
  await bringList([other]);
  await expect(page.getByText('Order #412005 is no longer in your list')).toBeVisible();

  await page.getByTestId('order-job-card-main').filter({ hasText: '412005' }).click();
  await pick(page, scan, 'Red Apples');
  const answer = await holdUp(page, /update-items/, () => confirmOrder(page).click());
  await bringList([other]);
  await answer();
  await expect(page.getByText('Order Summary')).toBeVisible();
});

const [CANCELLED, GONE] = ['was cancelled', 'is no longer in your list'];

/** Resolves with a function that ends the request that the picker waits for, if he waits for one. */
type Work = (page: Page, pod: Pod, scan: Scan) => Promise<(() => Promise<void>) | void>;

const pickApples = async (page: Page, pod: Pod, scan: Scan) => {
  const order = pod.state.orders.byId['412005'];
  if (order) order.orderData = order.orderData?.slice(0, 1);
  await openOrder(page, 'Confirmation in Progress', '412005');
  await pick(page, scan, 'Red Apples');
};

const WORK: [does: string, id: string, news: string, work: Work][] = [
  [
    'confirms',
    '412005',
    CANCELLED,
    async (page, pod, scan) => {
      await pickApples(page, pod, scan);
      return holdUp(page, /update-items/, () => confirmOrder(page).click());
    },
  ],
  [
    'waits for a manager’s word on',
    '412005',
    CANCELLED,
    async (page) => {
      await openOrder(page, 'Confirmation in Progress', '412005');
      await page.getByTestId('LOCATION_ITEM_LIST_DROPDOWN').first().click();
      await text(page, 'Report Issue').click();
      await page.getByTestId('REMOVE_ITEM_CTA').click();
      await page.getByTestId('CLOSE_PREVIEW_CTA').click();
      await page.getByTestId('REVIEW_BOX').click();
      await expect(page.getByRole('button', { name: 'PENDING 1 Items' })).toBeVisible();
    },
  ],
  [
    'takes photos of',
    '412005',
    GONE,
    async (page, pod, scan) => {
      Object.assign(pod.state.storeStatus.storeConfig ?? {}, { imageCaptureEnabled: true });
      await pickApples(page, pod, scan);
      await confirmOrder(page).click();
      await expect(page.getByTestId('CapturePhoto')).toBeVisible();
    },
  ],
  [
    'packs',
    '412009',
    CANCELLED,
    async (page, pod) => {
      pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
      await openPackaging(page, '412009');
    },
  ],
  [
    'packs the gifts of',
    '412018',
    GONE,
    async (page, _pod, scan) => {
      await openPackaging(page, '412018');
      for (const code of [bagCode('medium', 2), bagCode('ice', 1)]) await scan(code);
      for (const _ of ['packaging', 'reminder of the ice bag']) await frontButton(page, 'Confirm').click();
      await expect(page.getByText('Scan Gift Bag Unique QR Code')).toBeVisible();
    },
  ],
];
for (const [does, id, news, work] of WORK) {
  test(`a picker who ${does} an order that ${news} is told so, and led to his lists`, async ({
    page,
    pod,
    logInAs,
    scan,
  }) => {
    await logInAs('picker');
    const endRequest = await work(page, pod, scan);
    const order = pod.state.orders.byId[id];
    if (order) moveOrder(order, news === CANCELLED ? 'CANCELLED' : 'DE_PICKED');
    await push(page, await happen(page, 'New cafe order'));
    await endRequest?.();
    await expectNotice(page, `Order #${id} ${news}`);
    const lists = page.getByTestId(/^(homescreen-tab|order-job-card-main)$/);
    await expect(lists.filter({ visible: true }).first()).toBeVisible();
  });
}

test('a manager settles an order by hand, and cancels it once nothing is left of it', async ({
  page,
  pod,
  logInAs,
}) => {
  const present = pod.state.orders.byId['412006']?.orderData?.[0]?.items?.[0];
  if (present) present.storePrice = 0;
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  await openOrder(page, 'Confirmation in Progress', '412006');
  await expect(page.getByText('MRP ₹0', { exact: true })).toBeVisible();
  const remove = page.getByText('Remove Item');
  await remove.first().click();
  await page.getByText('UNDO').click();
  await expect(remove).toHaveCount(2);
  await remove.first().click();
  await remove.click();
  await expect(page.getByTestId('ORDER_CANCEL_CTA')).toContainText('0 / 2 Confirmed | ₹ 0.00');

  await page.getByTestId('ORDER_CANCEL_CTA').click();
  await page.getByText('Order Item(s) not available').click();
  await page.getByTestId('CANCEL_ORDER_CTA').click();
  await expect(page.getByText('All items in this order will be marked out of stock.')).toBeVisible();
  expect(pod.state.orders.byId['412006']?.state).toBe('PICKING');
  await page.getByTestId('CANCEL_ORDER_CTA').click();
  await expect(page.getByTestId('homescreen-tab').filter({ hasText: 'Cancelled Orders' })).toBeVisible();
  expect(pod.state.orders.byId['412006']?.state).toBe('CANCELLED');
});

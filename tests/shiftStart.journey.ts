import type { Pod, ScriptedAnswer } from '../pod/pod';
import { expect, test } from './fixtures';
import { openPackaging, recommend } from './packagingSteps';
import { labelFor, openOrder } from './pickingSteps';
import { barcodeOf, button, labelOf, openCafeOrder, openFromMenu, sent } from './steps';
import { holdUp } from './waiting';

/** The paths at which the app asks for what a shift needs. */
const NEEDS = {
  flows: '/remote-configuration',
  switches: '*/podConfig',
  storeDetails: '*/store/2207/details',
  pushMessages: '*/device-mapping',
};

/** Makes every request for `NEEDS` fail. The returned function lets those for one need through again. */
function loseNeeds(pod: Pod, failure: Partial<ScriptedAnswer> = { status: 503 }) {
  pod.answers = Object.values(NEEDS).map((path) => ({ path, ...failure, times: 1000 }));
  return (need: keyof typeof NEEDS) => {
    pod.answers = pod.answers.filter(({ path }) => path !== NEEDS[need]);
  };
}

for (const [kind, failure] of [
  ['get no answer', { drop: 'request' }],
  ['meet a broken server', { status: 500 }],
] as const) {
  test(`a picker whose first requests ${kind} still picks as the store demands`, async ({
    page,
    pod,
    logInAs,
    scan,
  }) => {
    const ORDER = '412002';
    Object.assign(pod.state.storeStatus.storeConfig ?? {}, { imageCaptureEnabled: true });
    const order = pod.state.orders.byId[ORDER];
    if (order) order.orderData = order.orderData?.filter(({ items }) => items?.[0]?.name === 'Smartphone');
    const recover = loseNeeds(pod, failure);
    await logInAs('picker');
    await expect(page.getByTestId('homescreen-tab').filter({ hasText: 'New Orders' })).toBeVisible();

    recover('flows');
    await openOrder(page, 'New Orders', ORDER);
    await page.getByTestId('ACK_ORDER_CTA').click();

    recover('switches');
    await scan(barcodeOf('Smartphone'));
    await button(page, 'Confirm').click();
    await scan('356938035643809');
    await scan('356938035643817');
    await button(page, 'Confirm').click();
    await expect(page.getByText('1 / 1 Items Picked')).toBeVisible();

    recover('storeDetails');
    await page.getByTestId('CONFIRM_ORDER_CTA').click();
    await expect(page.getByTestId('CapturePhoto')).toBeVisible();

    recover('pushMessages');
    await page.evaluate(() => {
      window.handheld.offline(true);
      window.handheld.offline(false);
    });
    await expect.poll(() => sent(pod, 'device-mapping').at(-1)?.status).toBe(200);
  });
}

test('an order is confirmed though another covers it before it is known whether the store wants photos', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const ORDER = '412001';
  const order = pod.state.orders.byId[ORDER];
  if (order)
    order.orderData = order.orderData?.filter(({ items }) => items?.[0]?.name === 'Wholewheat Bread');
  const recover = loseNeeds(pod);
  await logInAs('picker');
  recover('flows');
  recover('switches');
  await openOrder(page, 'New Orders', ORDER);
  await page.getByTestId('ACK_ORDER_CTA').click();
  await scan(labelFor('Wholewheat Bread'));
  const letThrough = await holdUp(page, /store\/2207\/details/, () => {
    // Only here: the app repeats the request by itself, and would have the details too soon.
    recover('storeDetails');
    return page.getByTestId('CONFIRM_ORDER_CTA').click();
  });
  await openCafeOrder(page, '412008');
  await expect(page.getByTestId('CONFIRM_ORDER_CTA')).toBeHidden();
  await letThrough();
  await expect.poll(() => pod.state.orders.byId[ORDER]?.state).toBe('PICKED');
});

test('a manager begins no order that the store leaves to its pickers, though its details come late', async ({
  page,
  pod,
  logInAs,
}) => {
  Object.assign(pod.state.storeStatus.storeConfig ?? {}, { autoAssignmentEnabled: true });
  const recover = loseNeeds(pod);
  await logInAs('manager');
  recover('flows');
  await openFromMenu(page, 'Current Orders');
  await openOrder(page, 'New Orders', '412001');
  const begin = page.getByTestId('ACK_ORDER_CTA');
  const letThrough = await holdUp(page, /store\/2207\/details/, () => {
    recover('storeDetails');
    return begin.click();
  });
  await letThrough();
  await expect(begin).toBeHidden();
  expect(sent(pod, '/ack-order')).toEqual([]);
});

test('a packer learns before the first bag that the store wants a manager to decide on missing ones', async ({
  page,
  pod,
  logInAs,
}) => {
  const ORDER = '412009';
  pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
  recommend(pod, ORDER, 'reusable');
  const recover = loseNeeds(pod);
  await logInAs('picker');
  await expect(page.getByText('New Orders')).toBeVisible();
  recover('switches');
  await openPackaging(page, ORDER);
  await page.getByRole('button', { name: 'Bag menu' }).last().click();
  await expect(page.getByText('Report Unavailable')).toBeVisible();
});

test('a loader who lacks units can report them, though the settings come late', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const recover = loseNeeds(pod);
  await logInAs('loader');
  await page.getByTestId('taskcard').filter({ hasText: 'PUT AWAY' }).click();
  await scan(barcodeOf('Full Cream Milk'));
  await scan(labelOf('A-01-01'));
  await scan(barcodeOf('Full Cream Milk'));
  await page.getByTestId('qtyInputTextVal').fill('5');
  recover('switches');
  await button(page, 'PLACE ITEM').click();
  await expect(page.getByText('Report issue here')).toBeVisible();
});

test('whoever presses an order before it is known which screens the store uses sees that it is opened', async ({
  page,
  pod,
  logInAs,
}) => {
  const recover = loseNeeds(pod);
  await logInAs('picker');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'New Orders' }).click();
  const order = page.getByTestId('order-job-card-main').filter({ hasText: '412001' });
  recover('flows');
  const answer = await holdUp(page, /remote-configuration/, () => order.click());
  await expect(page.getByLabel('Loading').last()).toBeVisible();
  await answer();
  await expect(button(page, 'Start Confirming Items')).toBeVisible();
  await expect(page.getByLabel('Loading')).toBeHidden();
});

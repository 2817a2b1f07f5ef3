import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { recommend } from './packagingSteps';
import {
  button,
  doubleTap,
  frontButton,
  happen,
  openFromMenu,
  passTime,
  pressTwice,
  tapOnceMore,
  text,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const POLL_MS = 20_000;

/** The manager's jobs stay open below, with cards of their own. */
const cards = (page: Page) =>
  page.getByTestId('taskcard').filter({ hasText: /ITEM REVIEW|Image Upload Issue|PACKAGING REMOVAL/ });

const skuOf = (pod: Pod, index = 0) => Object.values(pod.state.reviews.items)[index]?.skus?.[0];

test('a manager settles what pickers reported about items', async ({ page, pod, logInAs, scan, back }) => {
  await happen(page, 'Picker wants to remove an item');
  await happen(page, 'Picker finds another barcode on an item');
  await happen(page, 'Picker finds a barcode that nobody knows');
  await logInAs('manager');
  await openFromMenu(page, 'Item Reviews');
  await expect(cards(page)).toHaveCount(3);

  await cards(page).first().click();
  await expect(page.getByText('Items to Be Reviewed')).toBeVisible();
  await page.getByText('MRP').last().click();
  await expect(page.getByText('Item Removed By Picker')).toBeVisible();
  pod.answers = [{ path: '*manager/reviewOrder', drop: 'request' }];
  await button(page, 'CONFIRM REMOVAL').click();
  await expect(page.getByText('Failed to confirm')).toBeVisible();
  await button(page, 'CONFIRM REMOVAL').click();
  await expectNotice(page, /^Item Removed$/);
  await expect(cards(page)).toHaveCount(2);
  expect(skuOf(pod)).toMatchObject({ reviewState: 'APPROVED', reason: 'Missing Barcode' });

  await cards(page).first().click();
  pod.answers = [{ path: '*getSkuDetailsFromBarcode', drop: 'answer' }];
  await page.getByText('MRP').last().click();
  await expect(page.getByText('Failed to fetch sku with barcode').first()).toBeVisible();
  await button(page, 'TRY AGAIN').click();
  await page.getByText('Tech Issue').click();
  await button(page, 'CONFIRM ITEM').click();
  await expect(page.getByText('Scan Item To Confirm Pickup')).toBeVisible();
  await scan('0000');
  await expect(page.getByText('Scan The Barcode Reported')).toBeVisible();
  await back();
  await scan(` ${skuOf(pod, 1)?.userScannedBarcode} `);
  await expectNotice(page, 'Item Picked');
  await expect(cards(page)).toHaveCount(1);
  expect(skuOf(pod, 1)).toMatchObject({ reviewState: 'APPROVED', reason: 'Tech Issue' });

  await cards(page).first().click();
  pod.answers = [
    { path: '*getSkuDetailsFromBarcode', status: 403, times: 1 },
    { path: '*getSkuDetailsFromBarcode', status: 200, body: { statusCode: 5, message: 'Unknown barcode' } },
  ];
  await page.getByText('MRP').last().click();
  // The rejection need not wait for the catalogue.
  await expect(button(page, 'REJECT REVIEW')).toBeEnabled();
  await expect(button(page, 'CONFIRM ITEM')).toBeDisabled();
  await button(page, 'TRY AGAIN').click();
  await expect(page.getByText('No Items Found In Catalog')).toBeVisible();
  await expectNotice(page, 'Failed to fetch sku with barcode');
  await expect(button(page, 'CONFIRM ITEM')).toBeEnabled();
  const release = await holdUp(page, /manager\/reviewOrder/, () => button(page, 'REJECT REVIEW').click());
  // A manager who left now could decide a second time.
  await back();
  await frontButton(page, 'Back').click();
  await expect(button(page, 'CONFIRM ITEM')).toBeDisabled();
  await release();
  await expect(page.getByText('No Upcoming Tasks Found')).toBeVisible();
  expect(skuOf(pod, 2)).toMatchObject({ reviewState: 'REJECTED' });
});

test('a decided item leaves its order, also when the list can’t be fetched anew', async ({
  page,
  pod,
  logInAs,
}) => {
  await happen(page, 'Picker wants to remove an item');
  const [order] = Object.values(pod.state.reviews.items);
  const [first] = order?.skus ?? [];
  if (!first) throw new Error('Nothing was reported');
  // The picker got no answer to his report, and sent another.
  order?.skus?.push({ ...first }, { ...first, skuId: 'SECOND' });
  await logInAs('manager');
  await openFromMenu(page, 'Item Reviews');
  await cards(page).click();
  const items = page.getByText('MRP').filter({ visible: true });
  await expect(items).toHaveCount(3);
  await untilQuiet(page);

  await items.first().click();
  pod.answers = [{ path: '*manager/reviewOrders', drop: 'request', times: 9 }];
  await button(page, 'REJECT REVIEW').click();
  await expect(page.getByText('Items to Be Reviewed')).toBeVisible();
  await untilQuiet(page);
  await expect(items).toHaveCount(1);

  await items.click();
  await button(page, 'REJECT REVIEW').click();
  await expect(page.getByTestId('waitingForData')).toBeVisible();
  pod.answers = [];
  await expect(page.getByText('No Upcoming Tasks Found')).toBeVisible();
  expect(order?.skus?.map(({ reviewState }) => reviewState)).toEqual(['REJECTED', 'REJECTED', 'REJECTED']);
});

test('a manager lets a picker skip the photos', async ({ page, pod, logInAs }) => {
  for (let order = 0; order < 3; order++) await happen(page, 'Picker can’t take photos of an order');
  await page.clock.install();
  await logInAs('manager');
  await openFromMenu(page, 'Image Upload Issues');
  await expect(cards(page)).toHaveCount(3);
  const accept = page.getByText('Accept Request');
  await doubleTap(accept.first(), async () => {
    await expectNotice(page, 'SUBMITTING REQUEST...');
    // The next card has moved up under the finger.
    await expect(cards(page)).toHaveCount(2);
  });
  // The next card also moves up for a manager who keeps tapping until the answer is there.
  await pressTwice(accept.first(), /manager\/reviewOrder\?/);
  await expect(cards(page)).toHaveCount(1);
  await tapOnceMore(page);

  pod.answers = [{ path: '*manager/reviewOrder', drop: 'request' }];
  await page.getByText('Reject Request').click();
  await expect(page.getByText('Failed to reject image upload request')).toBeVisible();
  await page.getByText('Reject Request').click();
  await expect(cards(page)).toHaveCount(0);
  await untilQuiet(page);
  const verdicts = Object.values(pod.state.reviews.photos).map(
    (order) => order.imageUploadIssueDetails?.status,
  );
  expect(verdicts).toEqual(['APPROVED', 'APPROVED', 'REJECTED']);

  for (let order = 0; order < 3; order++) await happen(page, 'Picker can’t take photos of an order');
  await passTime(page, POLL_MS);
  await expect(cards(page)).toHaveCount(3);
  // The manager has his finger on the second card while another manager decides on the first.
  await accept.nth(1).hover();
  await page.mouse.down();
  const [first, , third] = Object.values(pod.state.reviews.photos).slice(3);
  if (first) first.imageUploadIssueDetails = { status: 'REJECTED' };
  await passTime(page, POLL_MS);
  await expect(cards(page)).toHaveCount(2);
  await page.mouse.up();
  await untilQuiet(page);
  expect(third?.imageUploadIssueDetails).toEqual({ status: 'PENDING' });
});

test('a manager decides bag by bag what an order may do without', async ({ page, pod, logInAs, back }) => {
  pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
  recommend(pod, '412001', 'reusable', 'ice');
  await happen(page, 'Picker misses the bags for an order');
  await happen(page, 'Picker can’t take photos of an order');
  await logInAs('manager');
  await openFromMenu(page, 'Packaging Item Issues');
  await cards(page).click();

  // A manager who looks into another queue finds the bags again.
  await expect(button(page, 'Approve')).toHaveCount(2);
  await page.evaluate(() => window.handheld.tapNotification());
  await expect(page.getByText('Accept Request')).toBeVisible();
  await openFromMenu(page, 'Packaging Item Issues');
  await expect(button(page, 'Approve')).toHaveCount(2);

  const decide = async (answer: string) => {
    await button(page, answer).first().click();
    await button(page, 'Confirm').click();
  };
  pod.answers = [
    { path: '*manager/reviewOrder', status: 200, body: { statusCode: 7, message: 'Try later' } },
  ];
  await decide('Approve');
  await expectNotice(page, 'Try later');
  const release = await holdUp(page, /manager\/reviewOrder/, () => decide('Approve'));
  await back();
  await back();
  await release();
  await expectNotice(page, 'You approved packaging removal');
  await expect(button(page, 'Approve')).toHaveCount(1);
  await decide('Reject');
  await expectNotice(page, 'You rejected packaging removal');
  await expect(text(page, 'No Upcoming Tasks Found').last()).toBeVisible();
  await back();
  await expect(page.getByText('Packaging Reviews').last()).toBeVisible();

  const bags = pod.state.reviews.bags['412001']?.packagingSkus;
  expect(bags?.map(({ reviewState }) => reviewState)).toEqual(['APPROVED', 'REJECTED']);
});

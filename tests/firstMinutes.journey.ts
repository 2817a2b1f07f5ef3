import type { FrameLocator, Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { logIn, logOut } from './loginSteps';
import { openOrder } from './pickingSteps';
import { frontButton, openFromMenu } from './steps';
import { expectNotice } from './waiting';

/** The handheld page as a newcomer has it: nothing here steers the pod or the device from behind. */
test.use({ viewport: { width: 1366, height: 768 } });

const appOf = (page: Page) => page.frameLocator('#app');
const topGroup = (page: Page) => page.locator('#codes section').first();
const expectOnTop = (page: Page, title: string) =>
  expect(topGroup(page).getByRole('heading')).toHaveText(title);

const press = (app: FrameLocator, name: string) => frontButton(app, name).click();
const tap = (app: FrameLocator, text: string) => app.getByText(text).filter({ visible: true }).last().click();

/** Opens a job, which may lie further down the list than is drawn. */
const openJob = (text: string) => async (app: FrameLocator) => {
  const cards = app.getByTestId('taskcard');
  const card = cards.filter({ hasText: text }).first();
  await expect(async () => {
    if (!(await card.isVisible())) await cards.last().scrollIntoViewIfNeeded();
    await expect(card).toBeVisible({ timeout: 500 });
  }).toPass();
  await card.click();
};

type Work = [onTop: string, open: (app: FrameLocator) => Promise<void>];

/**
 * What each role opens from its home, by the title that the scanner's list then begins with. The pigeon holes
 * and the handover have their turn in the order's journey below.
 */
const WORK: [role: string, phone: string, Work[]][] = [
  [
    'picker',
    '9000000001',
    [
      ['Order 412002', (app) => openOrder(app, 'New Orders', '412002')],
      ['Bags for order 412018', (app) => openOrder(app, 'Billing in Progress', '412018')],
      ['Replenishment of Spring Water', (app) => tap(app, 'Replenishment Tasks')],
    ],
  ],
  [
    'loader',
    '9000000002',
    [
      ['Delivery of Central Warehouse', openJob('Central Warehouse')],
      ['Item QC of Sunrise Bakery', openJob('Sunrise Bakery')],
      ['Items to put away', openJob('PUT AWAY')],
      [
        'Return to Harbour Goods',
        async (app) => {
          await openFromMenu(app, 'Return to Vendor');
          await app
            .getByTestId('job-card-container')
            .filter({ hasText: 'Harbour Goods' })
            .getByRole('button')
            .click();
        },
      ],
      [
        'Count of E-01-01',
        async (app) => {
          await openFromMenu(app, 'Cycle Count');
          await tap(app, 'Quantity Audit');
          await app.getByRole('radio', { name: 'E-01-01' }).click();
          await press(app, 'START COUNTING');
        },
      ],
      ['Load units', (app) => openFromMenu(app, 'Unloading')],
    ],
  ],
  [
    'manager',
    '9000000004',
    [
      ['GRN of Old Mill Grains', openJob('Old Mill Grains')],
      [
        'Return of order 411951',
        async (app) => {
          await openFromMenu(app, 'Current Orders');
          await tap(app, 'Sales Return Orders');
          await tap(app, 'Start Return');
        },
      ],
    ],
  ],
];

for (const [role, phone, work] of WORK) {
  test(`the scanner offers a ${role} first the codes of what was opened last`, async ({ page }) => {
    await page.goto('/');
    await logIn(appOf(page), phone);
    for (const [onTop, open] of work) {
      await test.step(onTop, async () => {
        await page.locator('#codes').evaluate((list) => list.scrollTo(0, list.scrollHeight));
        await open(appOf(page));
        await expectOnTop(page, onTop);
        await expect(topGroup(page).getByRole('button').first()).toBeInViewport();
        await page.reload();
      });
    }
  });
}

/** Clicks a code of the top group, as soon as the app takes scans. */
const scan = (page: Page, label: string) =>
  expect(async () => {
    await topGroup(page).getByRole('button', { name: label }).first().click();
    expect(await page.locator('#scanned').textContent()).toMatch(/^Scanned/);
  }).toPass();

/** Logs in by clicking the worker and the OTP in the scanner's list. */
async function signIn(page: Page, name: string) {
  const app = appOf(page);
  await app.getByLabel('Mobile Number').waitFor();
  await scan(page, name);
  await press(app, 'CONTINUE');
  await app.getByText('Enter OTP').waitFor();
  await scan(page, 'The one-time password');
  await press(app, 'CONTINUE');
}

test('an order goes from the first scan to the handover as the README says', async ({ page, pod }) => {
  const app = appOf(page);
  // As on a laptop whose owner doesn't let the browser use its camera.
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'webdriver', { value: false });
    navigator.mediaDevices.enumerateDevices = async () => [
      { kind: 'videoinput', label: '' } as MediaDeviceInfo,
    ];
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('Denied', 'NotAllowedError'));
  });
  await page.goto('/');

  await test.step('pick', async () => {
    await signIn(page, 'Mira Solen');
    await openOrder(app, 'New Orders', '412001');
    await expectOnTop(page, 'Order 412001');
    await press(app, 'Start Confirming Items');
    await expect(app.getByText('Start Confirming Items')).toBeHidden();
    await scan(page, 'Full Cream Milk');
    await expect(app.getByText('1 / 2 Qty')).toBeVisible();
    await scan(page, 'Full Cream Milk');
    await app.getByTestId('MULTI_QTY_INPUT').fill('2');
    await press(app, 'Confirm');
    await expect(app.getByText('2 / 2 Units Picked')).toBeVisible();
    await expect(app.getByText('Correct Quantity Picked')).toBeHidden();
    await scan(page, '1 × Bananas');
    await expect(app.getByText('1 / 1 Units Picked')).toBeVisible();
    await expect(app.getByTestId('PICKED_QUANTITY')).toBeHidden();
    await scan(page, 'Wholewheat Bread');
    await press(app, 'Confirm Order');
  });

  await test.step('pack and bill', async () => {
    await expect(app.getByText('Scan Compostable Bag')).toBeVisible();
    await expectOnTop(page, 'Bags for order 412001');
    await scan(page, 'Medium compostable bag');
    await press(app, 'Confirm Packaging');
    await press(app, 'PRINT BILL');
    const billNumber = page
      .locator('#paper')
      .getByText(/TI-\d+/)
      .first();
    await expect(billNumber).toBeInViewport();
    await app.getByPlaceholder('Enter last 4 digits').fill((await billNumber.innerText()).slice(-4));
  });

  await test.step('put it aside', async () => {
    await press(app, 'SCAN PIGEON HOLE QR');
    await press(app, 'SCAN THE PIGEON HOLE');
    await expect(app.getByText('Scan Pigeon Hole QR Code')).toBeVisible();
    await expectOnTop(page, 'Pigeon holes');
    await scan(page, 'empty');
    await press(app, 'MARK READY FOR DELIVERY');
    await expect(app.getByText('good going today')).toBeVisible();
  });

  await test.step('hand it over', async () => {
    await logOut(app);
    await signIn(page, 'Jonas Elm');
    await press(app, 'SCAN THE QR CODE');
    await expectOnTop(page, 'Delivery executives');
    await scan(page, 'Arlo Vink, takes 412001');
    for (const [done, id] of ['412001', '412011', '412016'].entries()) {
      await app.getByRole('button', { name: 'SCAN THE ORDER BILL' }).first().click();
      await expectOnTop(page, `Order ${id}`);
      // The camera rests for a second after each code.
      await expect(async () => {
        await topGroup(page).getByRole('button', { name: 'Its bill' }).click();
        await expect(app.getByText('Scan not working?').filter({ visible: true })).toBeHidden({
          timeout: 500,
        });
      }).toPass();
      await expect(app.getByText('ORDER SCAN SUCCESSFUL', { exact: true })).toHaveCount(done + 1);
    }
    await press(app, 'CONFIRM HANDOVER');
    await expectNotice(page.frame({ url: /\/app$/ }) ?? page, 'ORDER#12001');
  });
  // The bill has pushed the switches down.
  await page.getByText('Announce news').scrollIntoViewIfNeeded();
  await expect(page.getByRole('region', { name: 'Handheld' })).toBeInViewport({ ratio: 1 });
  expect(pod.state.orders.byId['412001']?.state).toBe('DELIVERED');
});

test('a delivery goes from the loader to the manager as the README says', async ({ page, pod }) => {
  const app = appOf(page);
  const delivery = app.getByTestId('taskcard').filter({ hasText: 'GVD-2291' });
  const place = async (...units: number[]) => {
    await expect(topGroup(page).getByRole('heading')).toContainText(`Bins for ${units.join(' + ')} ×`);
    await scan(page, 'Bin');
    for (const [batch, count] of units.entries()) {
      await app.getByLabel('Put away units').nth(batch).fill(String(count));
    }
    await press(app, 'Next Item');
  };
  await page.goto('/');

  await test.step('take it in', async () => {
    await signIn(page, 'Tavi Brenk');
    await delivery.click();
    await expectOnTop(page, 'Delivery of Green Valley Dairy');
    await scan(page, 'Plain Curd');
    await app.getByRole('radio', { name: 'Plain Curd' }).click();
    await press(app, 'Select Variant');
    await place(10);
    const others: [name: string, ...units: number[]][] = [
      ['Sweet Curd', 5],
      ['Full Cream Milk', 24],
      ['Paneer', 6, 4],
      ['Salted Butter', 12],
    ];
    for (const [done, [name, ...units]] of others.entries()) {
      await expect(app.getByText(`${others.length - done} / 5`)).toBeVisible();
      await scan(page, name);
      await place(...units);
    }
    await expect(app.getByText('0 / 5')).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(delivery).toBeHidden();
  });

  await test.step('complete it', async () => {
    await logOut(app);
    await signIn(page, 'Petra Adler');
    await delivery.click();
    await app.getByText('Complete Inwarding').click();
    await expect(app.getByText('TASKS TO DO')).toBeVisible();
    await expect(delivery).toBeHidden();
  });
  expect(pod.state.jobs.byId['J-5001']?.job_state).toBe('JOB_STATE_COMPLETED');
});

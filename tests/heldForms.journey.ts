import type { Locator, Page } from 'playwright/test';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { reportWater } from './inwardingSteps';
import { batch, startQc } from './itemQcSteps';
import type { Worker } from './jobSteps';
import { openOrder } from './pickingSteps';
import type { WorkerName } from './savedLogin';
import { barcodeOf, frontButton, labelOf, openFromMenu, text } from './steps';
import { holdUp } from './waiting';

interface Form {
  /** Who fills in the form. Left out for the login. */
  of?: WorkerName;
  /** Opens the form and fills it in. Gives the field or the choice that is then corrected. */
  open: (worker: Worker) => Promise<Locator>;
  send: (worker: Worker) => Promise<void>;
  request: RegExp;
  /** Leads back to a form that a refusal closes or covers. */
  reopen?: (worker: Worker) => Promise<void>;
}

async function press(page: Page, ...names: string[]) {
  for (const name of names) await frontButton(page, name).click();
}

async function fill(field: Locator, value: string) {
  await field.fill(value);
  return field;
}

/** Up to the question where the milk is to go. */
async function takeMilk({ page, scan }: Worker) {
  await openFromMenu(page, 'Location Management');
  await scan(barcodeOf('Full Cream Milk'));
  await page.getByTestId('tstMoveInventoryBtn').first().click();
  await scan(labelOf(productNamed('Full Cream Milk').locationId));
  await press(page, 'MOVE INVENTORY');
}

async function scanForVendor({ page, scan }: Worker, name: string) {
  await openFromMenu(page, 'Return to Vendor');
  const job = page.getByTestId('job-card-container').filter({ hasText: 'Harbour Goods' });
  await job.getByRole('button').click();
  await scan(barcodeOf(name));
}

const FORMS: Record<string, Form> = {
  'the phone number of a login': {
    async open({ page }) {
      const phone = await fill(page.getByLabel('Mobile Number'), '9000000002');
      // A full field soon gives up the focus.
      await expect(phone).not.toBeFocused();
      return phone;
    },
    send: ({ page }) => press(page, 'CONTINUE'),
    request: /send-otp/,
  },
  'the units of a delivery': {
    of: 'loader',
    async open({ page, scan }) {
      const dairy = page.getByTestId('taskcard').filter({ hasText: 'Green Valley Dairy' });
      await dairy.filter({ hasText: 'INWARDING' }).click();
      await scan(barcodeOf('Salted Butter'));
      await scan(labelOf(productNamed('Salted Butter').locationId));
      return fill(page.getByLabel('Put away units').first(), '3');
    },
    send: ({ page }) => press(page, 'Next Item'),
    request: /partiallyComplete/,
  },
  'a manager’s correction of a delivery': {
    of: 'manager',
    async open({ page, pod }) {
      reportWater(pod);
      await page.getByTestId('taskcard').filter({ hasText: 'Central Warehouse' }).click();
      for (const link of ['1 SKU(s)', 'View Details', 'Found Discrepancies?']) await text(page, link).click();
      return fill(page.getByLabel('Damaged Units'), '2');
    },
    send: ({ page }) => text(page, 'Confirm').click(),
    request: /partiallyComplete/,
  },
  'an item QC, from whose result the loader goes back': {
    of: 'loader',
    async open({ page, scan }) {
      await startQc(page, 'Sunrise Bakery');
      await scan(barcodeOf('Milk Buns'));
      return fill(batch(page).getByLabel('Enter Quantity'), '2');
    },
    async send({ page, back }) {
      await press(page, 'ITEM QC DONE', 'SUBMIT FOR REVIEW');
      await back();
    },
    request: /partiallyComplete/,
  },
  'the batches that are moved': {
    of: 'manager',
    async open(worker) {
      const { page, scan } = worker;
      await takeMilk(worker);
      await page.getByRole('radio', { name: 'S-02-01' }).click();
      await press(page, 'CONFIRM');
      await scan(labelOf('S-02-01'));
      await press(page, 'CONFIRM LOCATION');
      return page.getByRole('checkbox').first();
    },
    send: ({ page }) => press(page, 'MOVE INVENTORY'),
    request: /inventoryMovement/,
    reopen: async ({ back }) => void (await back()),
  },
  'the capacity of a new location': {
    of: 'manager',
    async open(worker) {
      const { page, scan } = worker;
      await takeMilk(worker);
      await text(page, 'Map a New Location').click();
      await press(page, 'CONFIRM');
      await scan(labelOf('A-04-01'));
      await press(page, 'CONFIRM NEW LOCATION');
      return fill(page.getByTestId('qtyInputTextVal'), '20');
    },
    send: ({ page }) => press(page, 'CONFIRM'),
    request: /add-item-mapping/,
  },
  'what is out of stock': {
    of: 'manager',
    async open({ page }) {
      await openFromMenu(page, 'Product Catalogue');
      await page.getByText('1. Marigold Lane, Old Harbour').click();
      await page.getByRole('button', { name: 'Bakery & Snacks' }).click();
      await page.getByRole('button', { name: /^Potato Crisps 2 variants/ }).click();
      await press(page, 'CHANGE OUT OF STOCK');
      return page.getByRole('checkbox', { name: '52 g masala' });
    },
    send: ({ page }) => press(page, 'Update Inventory'),
    request: /sku\/availability/,
    reopen: ({ page }) => press(page, 'CHANGE OUT OF STOCK'),
  },
  'the expiry date of a returned item': {
    of: 'manager',
    async open({ page, scan }) {
      await openFromMenu(page, 'Current Orders');
      await page.getByTestId('homescreen-tab').filter({ hasText: 'Sales Return Orders' }).click();
      await text(page, 'Start Return').click();
      await scan(barcodeOf('Basmati Rice'));
      const date = page.getByLabel(/^Expiry Date/);
      await date.focus();
      return date;
    },
    send: ({ page }) => press(page, 'Mark as Returned'),
    request: /tasks\/create/,
  },
  'an order’s bill number': {
    of: 'picker',
    async open({ page, pod }) {
      Object.assign(pod.state.orders.byId['412008'] ?? {}, { locationMappingVersion: 'v1' });
      await openOrder(page, 'Billing in Progress', '412008');
      await press(page, 'EDIT');
      return fill(page.getByPlaceholder('Add New Bill Number'), '48213');
    },
    send: ({ page }) => press(page, 'SAVE BILL'),
    request: /add-invoice/,
  },
  'a vendor’s bill': {
    of: 'picker',
    async open({ page }) {
      await openOrder(page, 'Bill Confirmation', '412010');
      await press(page, 'Confirm Bill');
      return fill(page.getByPlaceholder('Bill Amount'), '512');
    },
    send: ({ page }) => press(page, 'Confirm Bill'),
    request: /confirm-bill/,
  },
  'a past order’s bill number': {
    of: 'manager',
    async open({ page }) {
      await openFromMenu(page, 'Order History');
      await page.getByTestId('order_search_input').fill('18804110020');
      await page.getByTestId('order_search_action').click();
      await page.getByTestId('order-job-card-main').filter({ hasText: '18804110020' }).click();
      await page.getByText('Bill Number Missing?').click();
      return fill(page.getByLabel('Enter Bill No. Here'), 'ML-1');
    },
    send: ({ page }) => press(page, 'Add'),
    request: /add-invoice/,
  },
  'what is wrong with an order at its handover': {
    of: 'handler',
    async open({ page }) {
      await press(page, 'SCAN THE QR CODE', 'Enter manually');
      await page.keyboard.type('00418273');
      await press(page, 'CONFIRM');
      await page.getByText('REPORT ISSUE').click();
      return page.getByRole('radio', { name: 'Order not fit for handover' });
    },
    send: ({ page }) => press(page, 'SCAN NEXT ORDER'),
    request: /report\/order/,
    reopen: ({ page }) => page.getByText('REPORT ISSUE').click(),
  },
  'which variant goes back to its vendor': {
    of: 'loader',
    async open(worker) {
      await scanForVendor(worker, 'Salted Crisps');
      const variant = (name: string) => worker.page.getByRole('radio').filter({ hasText: name });
      await variant('Masala Crisps').click();
      return variant('Salted Crisps');
    },
    send: ({ page }) => press(page, 'Select Variant'),
    request: /task\/assign/,
    reopen: ({ page }) => press(page, 'Okay, got it'),
  },
  'where an item for its vendor was found': {
    of: 'loader',
    async open(worker) {
      const { page } = worker;
      await scanForVendor(worker, 'Cola');
      await page.getByRole('radio', { name: 'E-01-01' }).click();
      return page.getByRole('radio', { name: 'S-01-02' });
    },
    send: ({ page }) => press(page, 'Select Location'),
    request: /task\/assign/,
    reopen: ({ page }) => press(page, 'Okay, got it'),
  },
};

/** The text of a field, or how a choice is drawn. */
const shownBy = (control: Locator) =>
  control.evaluate((element) => (element instanceof HTMLInputElement ? element.value : element.innerHTML));

/** Tries to change a value: by a tap, even if something covers the control, and by the keyboard. */
async function correct(control: Locator) {
  // Waits until the form has slid in.
  await control.scrollIntoViewIfNeeded();
  await control.click({ force: true });
  // Makes room, since a full field takes no further digit.
  await control.page().keyboard.press('Backspace');
  await control.page().keyboard.type('7');
}

for (const [name, form] of Object.entries(FORMS)) {
  test(`can be corrected after a refusal, but not while it is sent: ${name}`, async ({
    page,
    pod,
    openApp,
    logInAs,
    scan,
    back,
  }) => {
    const worker: Worker = { page, pod, scan, back };
    await (form.of ? logInAs(form.of) : openApp());
    const control = await form.open(worker);
    const sent = await shownBy(control);
    const refusal = { statusCode: 1, message: 'Not now' };
    const refuse = await holdUp(page, form.request, () => form.send(worker), refusal);
    await correct(control);
    await refuse();
    await form.reopen?.(worker);
    expect(await shownBy(control)).toBe(sent);
    await correct(control);
    await expect.poll(() => shownBy(control)).not.toBe(sent);
  });
}

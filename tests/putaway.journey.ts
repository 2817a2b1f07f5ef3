import type { Page } from 'playwright/test';
import { productNamed } from '../pod/store/products';
import { itemOf } from '../pod/store/stockTasks';
import { expect, test } from './fixtures';
import { barcodeOf, button, frontButton, labelOf, restart, soundBuzzer, unitsAt, whileAway } from './steps';
import { expectNotice, holdUp } from './waiting';

const BUTTER_AND_CHEESE = 'T-5006-4';
const MILK = 'T-5006-1';
const CURD = 'T-5006-2';

async function openPutAwayJob(page: Page) {
  await page.getByTestId('taskcard').filter({ hasText: 'PUT AWAY' }).click();
  await expect(page.getByText('UPCOMING TASKS')).toBeVisible();
}

async function place(page: Page, quantity: number) {
  await page.getByTestId('qtyInputTextVal').fill(String(quantity));
  await button(page, 'PLACE ITEM').click();
}

test('a loader puts a task away bin by bin; units that are missing are reported', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const butterBefore = unitsAt(pod, 'Salted Butter', 'A-02-01');
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await expect(page.getByText('Cheese Slices')).toBeVisible();
  await button(page, 'Start PutAway').click();

  await scan(labelOf('B-01-01'));
  await expect(page.getByText('Scan A-02-01 to continue or scan another location')).toBeVisible();
  await button(page, 'SCAN NEW LOCATION').click();
  await scan(labelOf('A-02-01').toLowerCase());
  await expect(page.getByText('2 Items x 14 Units')).toBeVisible();

  await scan(barcodeOf('Cheese Slices'));
  await expect(page.getByText('Wrong item scanned')).toBeVisible();
  await button(page, 'SCAN AGAIN').click();

  await page.getByTestId('openRemoveTooltipItemDetailCard').first().click();
  await scan(barcodeOf('Salted Butter'));
  await button(page, 'SELECT').click();
  await place(page, 5);
  await expect(page.getByText('You have 3 units remaining to place')).toBeVisible();
  await page.getByText('Report issue here').click();
  await page.getByText('Item(s) damaged').click();
  await button(page, 'REPORT ISSUE').click();

  // The open menu belonged to the item that is done, and went with it.
  await expect(page.getByText('1 Items x 6 Units')).toBeVisible();
  await expect(page.getByText('Report Item')).toBeHidden();
  await scan(barcodeOf('Salted Butter'));
  await place(page, 6);
  await expect(page.getByText('2/2 Item(s) Put Away')).toBeVisible();

  // The app may be restarted at any time.
  await restart(page);
  await button(page, 'RESUME TASK').click();
  await expect(page.getByText('2/2 Item(s) Put Away')).toBeVisible();
  await expect(page.getByText('1 Items • View Items')).toBeVisible();

  await scan(labelOf('A-02-03'));
  await scan(barcodeOf('Cheese Slices'));
  await place(page, 12);
  await button(page, 'COMPLETE PUT AWAY TASK').click();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  await expect(button(page, 'RESUME TASK')).toBeHidden();

  expect(unitsAt(pod, 'Salted Butter', 'A-02-01')).toBe(butterBefore + 11);
  const [butter] = pod.state.tasks.byId[BUTTER_AND_CHEESE]?.task_info?.sku_info ?? [];
  expect(butter?.primary_location).toMatchObject({ damaged: 3, reason: 'Item(s) damaged' });

  const withoutContext = await page.evaluate(() =>
    window.handheld.records.filter(({ name, data }) => name === 'LogEventV2' && !Object(data)[9]),
  );
  expect(withoutContext).toEqual([]);
});

test('a loader chooses another bin, thinks better of it, and what doesn’t fit goes on to the next one', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await openPutAwayJob(page);
  await scan(barcodeOf('Full Cream Milk'));
  await button(page, 'ADD A NEW LOCATION').click();
  await expect(page.getByText('Inventory already present in A-01-01')).toBeVisible();
  await button(page, 'YES').click();

  await scan(labelOf('A-01-01'));
  await expect(page.getByText('Same location scanned')).toBeVisible();
  await button(page, 'SCAN NEW LOCATION').click();
  await scan(labelOf('D-04-01'));
  await expect(page.getByText('Full Cream Milk must stay cold')).toBeVisible();
  await button(page, 'SCAN AGAIN').click();
  await scan(labelOf('A-04-01'));
  await expect(page.getByText('New location A-04-01')).toBeVisible();
  await back();

  await expect(page.getByText('Scan A-01-01 QR Code To Unlock Location')).toBeVisible();
  // The scan of a bin answers the question too. A later YES would begin anew and forget what was placed.
  await button(page, 'ADD A NEW LOCATION').click();
  await expect(button(page, 'YES')).toBeVisible();
  await scan(labelOf('A-01-01'));
  await scan(barcodeOf('Full Cream Milk'));
  await place(page, 19);
  await expect(page.getByText('Cannot place more units than bin capacity')).toBeVisible();
  await place(page, 18);
  await button(page, 'FIND ALTERNATE LOCATION').click();
  await expect(page.getByText('Alternate location S-02-01 Found')).toBeVisible();
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('1/1 Item(s) Put Away')).toBeVisible();
  await expect(button(page, 'YES')).toBeHidden();

  const storedBefore = unitsAt(pod, 'Full Cream Milk', 'S-02-01');
  await scan(labelOf('S-02-01'));
  await scan(barcodeOf('Full Cream Milk'));
  await place(page, 4);
  await button(page, 'FIND ALTERNATE LOCATION').click();
  await button(page, 'PLACE IN SAFETY STOCK').click();
  const answer = await holdUp(page, /task\/complete/, () => button(page, 'COMPLETE PUT AWAY TASK').click());
  await back();
  await answer();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  expect(unitsAt(pod, 'Full Cream Milk', 'S-02-01')).toBe(storedBefore + 4);
});

test('a bin whose label has no text is replaced, also where loaders may choose no other', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const before = unitsAt(pod, 'Full Cream Milk', 'A-04-01');
  pod.state.podConfiguration.ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE = false;
  const [milk] = pod.state.tasks.byId[MILK]?.task_info?.sku_info ?? [];
  Object.assign(milk?.primary_location ?? {}, { location_qr_code: '' });
  await logInAs('loader');
  await openPutAwayJob(page);
  await scan(barcodeOf('Full Cream Milk'));
  await button(page, 'ADD A NEW LOCATION').click();
  await button(page, 'YES').click();
  await scan(labelOf('A-04-01'));
  await scan(barcodeOf('Full Cream Milk'));
  await place(page, 24);
  await button(page, 'COMPLETE PUT AWAY TASK').click();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  expect(unitsAt(pod, 'Full Cream Milk', 'A-04-01')).toBe(before + 24);
});

test('a bin whose label isn’t known opens by any label that is no other bin’s', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const [, cheese] = pod.state.tasks.byId[BUTTER_AND_CHEESE]?.task_info?.sku_info ?? [];
  Object.assign(cheese?.primary_location ?? {}, { location_qr_code: null });
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await button(page, 'Start PutAway').click();
  await scan(labelOf('A-02-01'));
  await expect(page.getByText('2 Items x 14 Units')).toBeVisible();
  await back();
  await scan(labelOf('B-01-01'));
  await expect(page.getByText('1 Items x 12 Units')).toBeVisible();
});

test('a put-away that is accepted under a buzzer leads home once that is closed', async ({
  page,
  logInAs,
  scan,
}) => {
  await logInAs('manager');
  await openPutAwayJob(page);
  await scan(barcodeOf('Paneer'));
  await scan(labelOf('A-02-02'));
  await scan(barcodeOf('Paneer'));
  await place(page, 6);
  await button(page, 'FIND ALTERNATE LOCATION').click();
  await button(page, 'CONFIRM').click();
  await scan(labelOf('S-02-03'));
  await scan(barcodeOf('Paneer'));
  await place(page, 4);
  const answer = await holdUp(page, /task\/complete/, () => button(page, 'COMPLETE PUT AWAY TASK').click());
  await soundBuzzer(page);
  await expect(page.getByText('Okay, Assign Handler')).toBeVisible();
  await answer();
  await page.getByText('Okay, Assign Handler').click();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
});

test('a bin that is new for one item is no news for another that was bound for it', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const [butter, cheese] = pod.state.tasks.byId[BUTTER_AND_CHEESE]?.task_info?.sku_info ?? [];
  Object.assign(cheese ?? {}, {
    alternate_location: [{ ...butter?.primary_location, location_id: 'S-02-01' }],
  });
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await button(page, 'Start PutAway').click();
  await button(page, 'ADD A NEW LOCATION').click();
  await button(page, 'YES').click();
  await scan(labelOf('A-02-03'));
  await expect(page.getByText('New location A-02-03')).toHaveCount(1);
  await scan(barcodeOf('Cheese Slices'));
  await place(page, 9);
  await button(page, 'FIND ALTERNATE LOCATION').click();
  await expect(page.getByText('Alternate location S-02-01 Found')).toBeVisible();
});

test('the next bin is in sight, however many are done, also one that was left for later', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const names = ['Full Cream Milk', 'Plain Curd', 'Salted Butter', 'Paneer', 'Cheese Slices'];
  const items = Object.values(pod.state.tasks.byId).flatMap(({ task_info }) => task_info?.sku_info ?? []);
  const ofTask = names.map((name) => ({
    ...items.find((item) => item.name === name && item.primary_location),
    total_quantity: 1,
  }));
  const { primary_location } = ofTask.at(-1) ?? {};
  const sku_info = [...ofTask, { ...itemOf('Honey', 1, pod.now()), primary_location }];
  Object.assign(pod.state.tasks.byId[BUTTER_AND_CHEESE] ?? {}, { task_info: { sku_info } });
  const placeAt = async (bin: string, name: string) => {
    await scan(labelOf(bin));
    await scan(barcodeOf(name));
    await button(page, 'PLACE ITEM').click();
  };
  await page.setViewportSize({ width: 320, height: 485 });
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await button(page, 'Start PutAway').click();
  const begun = productNamed('Cheese Slices').locationId;
  await placeAt(begun, 'Honey');
  await back();
  for (const name of names) {
    const bin = productNamed(name).locationId;
    const hint = bin === begun ? '1/2 Item(s) Put Away' : `Scan ${bin} QR Code To Unlock Location`;
    await expect(page.getByText(hint)).toBeInViewport({ ratio: 1 });
    await placeAt(bin, name);
  }
  await expect(button(page, 'COMPLETE PUT AWAY TASK')).toBeVisible();
});

test('the bin to go on with is in sight, however many are done, also while others are done before it', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const bins = Array.from({ length: 9 }, (_, index) => `Bin ${index + 1}`);
  const [first = '', second = '', ...others] = bins;
  const itemAt = (bin: string, name: string) => ({
    ...itemOf(name, 1, pod.now()),
    batch_id: bin,
    primary_location: { location_id: bin, location_qr_code: bin, capacity: 9, rank: bins.indexOf(bin) + 1 },
  });
  const sku_info = [...bins.map((bin) => itemAt(bin, 'Honey')), itemAt(second, 'Plain Curd')];
  Object.assign(pod.state.tasks.byId[BUTTER_AND_CHEESE] ?? {}, { task_info: { sku_info } });
  await page.setViewportSize({ width: 320, height: 485 });
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await button(page, 'Start PutAway').click();
  for (const bin of [second, ...others.slice(0, 4), first, ...others.slice(4)]) {
    const next = others.indexOf(bin) < 4 ? first : bin;
    await expect(page.getByRole('heading', { name: next, exact: true })).toBeInViewport({ ratio: 1 });
    await expect(page.getByText(`Scan ${next} QR Code To Unlock Location`)).toBeInViewport({ ratio: 1 });
    await scan(bin);
    for (const name of bin === second ? ['Honey', 'Plain Curd'] : ['Honey']) {
      await scan(barcodeOf(name));
      await button(page, 'PLACE ITEM').click();
    }
  }
  await expect(button(page, 'COMPLETE PUT AWAY TASK')).toBeVisible();
});

test('an item that was reported gets no other bin, though another batch of it still waits', async ({
  page,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(BUTTER_AND_CHEESE).click();
  await button(page, 'Start PutAway').click();
  await expect(button(page, 'ADD A NEW LOCATION')).toBeVisible();
  await scan(labelOf('A-02-01'));
  await page.getByTestId('openRemoveTooltipItemDetailCard').first().click();
  await page.getByText('Report Item').click();
  await button(page, 'REPORT ISSUE').click();
  await back();
  await expect(page.getByText('1 Items • View Items')).toBeVisible();
  await expect(button(page, 'ADD A NEW LOCATION')).toBeHidden();
});

test('a loader is told why a task doesn’t begin, and when it is somebody else’s now', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('loader');
  await openPutAwayJob(page);
  await scan(barcodeOf('Toned Milk'));
  await expect(page.getByText('Item Not Ordered In PO')).toBeVisible();
  await frontButton(page, 'Close').click();

  pod.answers.push({ path: '/api/v1/getSkuDetailsFromBarcode', status: 500, body: {} });
  await scan(barcodeOf('Full Cream Milk'));
  await expect(page.getByText('Something went wrong')).toBeVisible();

  pod.state.tasks.assignedTo[MILK] = '9000000005';
  await scan(barcodeOf('Full Cream Milk'));
  await expectNotice(page, 'Putaway already in Progress');
  await expect(page.getByText(MILK)).toBeHidden();

  // The task is the loader's although the answer is lost.
  pod.answers.push({ path: '/api/v1/task/assign', drop: 'answer' });
  await scan(barcodeOf('Paneer'));
  await expect(page.getByText('ONGOING', { exact: true })).toBeVisible();
  await scan(barcodeOf('Paneer'));
  await scan(labelOf('A-02-02'));
  await expect(page.getByText('Paneer')).toBeVisible();
  await whileAway(page, () => {
    for (const taskId of Object.keys(pod.state.tasks.assignedTo)) {
      pod.state.tasks.assignedTo[taskId] = '9000000005';
    }
  });
  await expect(page.getByText('Unassigned from Putaway task')).toBeVisible();
  await button(page, 'GO TO HOME').click();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
});

test('a put-away that is the loader’s no longer leads home, however he learns of it', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const leadsHome = async () => {
    await expect(page.getByText('Unassigned from Putaway task')).toBeVisible();
    await button(page, 'GO TO HOME').click();
    await expect(page.getByText('TASKS TO DO')).toBeVisible();
    await expect(button(page, 'RESUME TASK')).toBeHidden();
  };
  await logInAs('loader');
  await openPutAwayJob(page);
  await page.getByText(CURD).click();
  await button(page, 'Start PutAway').click();
  await scan(labelOf('A-01-03'));
  await scan(barcodeOf('Plain Curd'));
  await place(page, 12);
  const curd = pod.state.tasks.byId[CURD];
  if (curd) Object.assign(curd, { task_state: 'TASK_STATE_CREATED', version: curd.version + 1 });
  delete pod.state.tasks.assignedTo[CURD];
  await button(page, 'COMPLETE PUT AWAY TASK').click();
  await leadsHome();

  await openPutAwayJob(page);
  await page.getByText(CURD).click();
  await button(page, 'Start PutAway').click();
  await frontButton(page, 'Back').click();
  pod.state.tasks.assignedTo[CURD] = '9000000005';
  const answer = await holdUp(page, /inprogresstasks/, () => frontButton(page, 'Back').click());
  await button(page, 'RESUME TASK').click();
  await expect(page.getByText('QR Code To Unlock Location')).toBeVisible();
  await answer();
  await leadsHome();
});

import type { Page } from 'playwright/test';
import type { RTVTask } from '@/features/return-to-vendor/types';
import { GENERATION_MS } from '../pod/domains/purchaseReturns';
import { reviews } from '../pod/domains/reviews';
import type { Pod } from '../pod/pod';
import { bagCode } from '../pod/store/bags';
import { productNamed } from '../pod/store/products';
import { test } from './fixtures';
import { foundOf } from './itemQcSteps';
import { at, enter, last, menu, openJob, press, type Step, scan, tap } from './jobSteps';
import { packedCodes } from './packagingSteps';
import { labelFor } from './pickingSteps';
import { financeOf, POLL_MS } from './purchaseReturnSteps';
import { barcodeOf, labelOf, passTime, unitsAt } from './steps';
import { type Job, testJob } from './wholeJobs';

const taskOf = (pod: Pod, jobId: string, name: string) =>
  Object.values(pod.state.tasks.byId).find(
    ({ job_id, task_payload }) =>
      job_id === jobId && Object(task_payload).sku_id === productNamed(name).skuId,
  );

/** Leaves a job only the tasks with these items. */
function keepOnly(pod: Pod, jobId: string, names: string[]) {
  const kept = names.map((name) => taskOf(pod, jobId, name)?.task_id);
  for (const { job_id, task_id } of Object.values(pod.state.tasks.byId))
    if (job_id === jobId && !kept.includes(task_id)) delete pod.state.tasks.byId[task_id];
}

const jobState = (pod: Pod, jobId: string) => pod.state.jobs.byId[jobId]?.job_state;

/** Holds a code before the camera, which rests for a second after each. */
const show = (code: string | ((page: Page) => Promise<string>), on: Step['on']): Step => ({
  name: 'show a code',
  on,
  act: async ({ page }) => {
    const shown = typeof code === 'string' ? code : await code(page);
    await passTime(page, 1100);
    await page.evaluate((text) => window.handheld.camera.show(text), shown);
  },
});

const ORDER = '412001';
const billNumber = (pod: Pod) => pod.state.billing.invoices[ORDER]?.invoice_number?.slice(-4) ?? '';

/** The bag that the handler holds is the one of the pigeon hole that the screen names. */
async function billInHand(page: Page) {
  const hole = await page
    .getByText(/^Pigeon Hole: \d+$/)
    .last()
    .innerText();
  return hole.endsWith('14') ? '412011' : '412016';
}

/** The button of one location, not of the other. */
const moveFrom = (bin: string, other: string) => (page: Page) =>
  page
    .locator('div')
    .filter({ has: at('tstLocationId', bin)(page), hasNot: at('tstLocationId', other)(page) })
    .getByTestId('tstMoveInventoryBtn');

const JOBS: Record<string, Job> = {
  'an order is picked, packed and billed': {
    worker: 'picker',
    steps: [
      tap(
        'the group of the order',
        (page, pod) => at('homescreen-tab', pod.state.orders.byId[ORDER]?.stateDesc)(page),
        'PickerHomeScreen',
      ),
      tap('the order', at('order-job-card-main', ORDER), 'OrderListingScreen'),
      press('Start Confirming Items'),
      enter({ MULTI_QTY_INPUT: 2 }, 'Confirm'),
      scan(labelFor('Full Cream Milk'), 'OrderItemsPicking', '1 / 2 Qty'),
      ...['Full Cream Milk', 'Bananas', 'Wholewheat Bread'].map((name) =>
        scan(labelFor(name), 'OrderItemsPicking', at('item-card-body', name)),
      ),
      press('Confirm Order'),
      press('Confirm Packaging'),
      scan(bagCode('medium', 1), 'PackagingHomeScreen'),
      press('SCAN PIGEON HOLE QR'),
      {
        name: 'enter the number of the bill',
        sees: (page) => page.getByPlaceholder('Enter last 4 digits of bill number'),
        act: ({ pod }, field) => field.fill(billNumber(pod)),
      },
      press('PRINT BILL'),
      press('SCAN THE PIGEON HOLE'),
      last(press('MARK READY FOR DELIVERY')),
      tap('add a bag', [
        'ADD / REMOVE EXTRA BAG',
        (page) => page.getByRole('button', { name: 'PRINT BILL', disabled: true }),
      ]),
      scan('21', 'PigeonHoleScanningScreen'),
    ],
    stored: (pod) => {
      const order = pod.state.orders.byId[ORDER];
      return [
        order?.state,
        order?.pigeonHole?.pigeonHoleNumber,
        pod.state.orders.picked[ORDER],
        packedCodes(pod, ORDER),
      ];
    },
    becomes: ['DELIVERY_READY', '21', { 10101: 2, 10201: 1, 10301: 1 }, ['CBM-000001']],
  },

  'two orders are handed over': {
    worker: 'handler',
    steps: [
      press('SCAN THE QR CODE'),
      show('DE_00418273', 'DEScanningScreen'),
      show(billInHand, 'HandlerOrderScanScreen'),
      press('SCAN THE ORDER BILL'),
      last(press('CONFIRM HANDOVER')),
    ],
    stored: (pod) => ['412011', '412016'].map((id) => pod.state.orders.byId[id]?.state),
    becomes: ['DELIVERED', 'DELIVERED'],
  },

  'a delivery is taken in': {
    worker: 'loader',
    prepare: (pod) => keepOnly(pod, 'J-5001', ['Salted Butter']),
    steps: [
      openJob('GVD-2291'),
      last(enter({ 'Put away units': 12 }, 'Next Item')),
      scan(labelOf(productNamed('Salted Butter').locationId), 'InwardingLocationScanScreen'),
      scan(barcodeOf('Salted Butter'), 'InwardingScanScreen'),
    ],
    free: '0 / 1',
    stored: (pod) => [
      taskOf(pod, 'J-5001', 'Salted Butter')?.task_state,
      unitsAt(pod, 'Salted Butter', productNamed('Salted Butter').locationId),
    ],
    becomes: ['TASK_STATE_CREATED_PARTIALLY_COMPLETED', 27],
  },

  'a delivery is completed': {
    worker: 'manager',
    prepare: (pod) => keepOnly(pod, 'J-5002', ['Cola', 'Basmati Rice']),
    steps: [
      openJob('Central Warehouse'),
      tap('Mark item as missing'),
      {
        name: 'leave the empty list',
        sees: 'No tasks found. Please come back later',
        act: ({ back }) => back(),
      },
      last(
        tap('Complete Inwarding', (page) =>
          page.getByRole('button', { name: /\b(\d) \/ \1 Done/, disabled: false }),
        ),
      ),
      press(/^Pending Inwarding/),
    ],
    truths: /No tasks found. Please/,
    stored: (pod) => jobState(pod, 'J-5002'),
    becomes: 'JOB_STATE_COMPLETED',
  },

  'goods are checked': {
    worker: 'loader',
    prepare: (pod) => {
      for (const id of ['T-5004-1', 'T-5004-3']) delete pod.state.tasks.byId[id];
    },
    steps: [
      openJob('Sunrise Bakery'),
      press(/^(START|CONTINUE) ITEM QC$/),
      press('SUBMIT FOR REVIEW'),
      press('Ongoing: View Items'),
      enter({ 'Enter Quantity': 16 }, 'ITEM QC DONE'),
      last(press('COMPLETE QC')),
      scan(barcodeOf('Milk Buns'), 'ItemQCSummaryScreen'),
    ],
    stored: (pod) => [jobState(pod, 'J-5004'), foundOf(pod, 'T-5004-2')],
    becomes: ['JOB_STATE_COMPLETED', { received: 16, good_to_go: 16 }],
  },

  'goods go back to their supplier': {
    worker: 'manager',
    steps: [
      openJob('Old Mill Grains'),
      press('Start Review'),
      press('REVIEW PR'),
      press('CONFIRM GRN AND ISSUE PR'),
      {
        name: 'wait for the document',
        sees: (page) => page.getByText('Please wait while we generate'),
        act: async ({ page, pod }) => {
          pod.advance(GENERATION_MS);
          await passTime(page, POLL_MS);
        },
      },
      press(/^PRINT PR$/i),
      tap('PR is signed', (page) =>
        page.getByRole('radio', { name: 'PR is signed', checked: false, exact: true }),
      ),
      press('NEXT: TAKE PHOTO OF PR'),
      press('ADD PHOTO'),
      press('Take photo'),
      press('FINISH UPLOADING SIGNED PR'),
      last(press('COMPLETE GRN')),
    ],
    // The app says this of every document that it can't fetch, whatever the reason.
    truths: /Invalid Invoice URL/,
    stored: (pod) => {
      const finance = financeOf(pod, 'J-5005');
      return [
        jobState(pod, 'J-5005'),
        finance?.purchase_return_status,
        finance?.attested_invoice_links?.length,
      ];
    },
    becomes: ['JOB_STATE_COMPLETED', 'PURCHASE_RETURN_STATUS_GENERATED', 1],
  },

  'curd is put away': {
    worker: 'loader',
    steps: [
      openJob('PUT AWAY'),
      tap('the task', (page) => page.getByText('T-5006-2'), 'LoaderHomeScreen'),
      press('Start PutAway'),
      enter({ qtyInputTextVal: 12 }, 'PLACE ITEM'),
      last(press('COMPLETE PUT AWAY TASK')),
      scan(barcodeOf('Plain Curd'), 'PutAwayItems'),
      scan(labelOf('A-01-03'), 'PutAway'),
    ],
    stored: (pod) =>
      pod.state.tasks.byId['T-5006-2']?.task_info?.sku_info?.map(({ primary_location }) => [
        primary_location?.location_id,
        primary_location?.quantity_at_bin,
      ]),
    becomes: [['A-01-03', 12]],
  },

  'a location is counted': {
    worker: 'loader',
    steps: [
      menu('Cycle Count'),
      press('GO BACK TO TASKS'),
      tap('Quantity Audit', 'Quantity Audit', 'CycleCountAuditTaskSelectionsScreen'),
      scan(labelOf('D-02-03'), 'CycleCountLocationListingScreen'),
      scan(labelOf('D-02-03'), 'ScanCycleCountLocationScreen'),
      press('Start Counting'),
      press('START COUNTING'),
      scan(barcodeOf('Honey'), 'ScanCycleCountItemScreen'),
      press('FINISH COUNTING'),
      enter({ 'Accepted units': 11, 'Damaged units': 1 }, 'REPORT INVENTORY TO PROCEED'),
      last(press('FINISH COUNTING FOR D-02-03')),
    ],
    free: (page) => page.getByRole('radio', { name: 'E-01-01' }),
    stored: (pod) => [jobState(pod, 'J-5031'), unitsAt(pod, 'Honey', 'D-02-03')],
    becomes: ['JOB_STATE_COMPLETED', 11],
  },

  'stock moves to another location': {
    worker: 'manager',
    steps: [
      menu('Location Management'),
      press('Close', 'RackManagementMapItemsToBinScreen'),
      scan(barcodeOf('Full Cream Milk'), 'RackManagementMapItemsToBinScreen'),
      tap('move inventory', moveFrom('A-01-01', 'S-02-01'), 'RackManagementReviewLocationScreen'),
      last(press('MOVE INVENTORY')),
      scan(labelOf('A-01-01'), undefined, 'Scan Location To Move Inventory'),
      press(/^CONFIRM( LOCATION)?$/),
      scan(labelOf('S-02-01'), 'RackManagementAddLocationScreen'),
      tap('the storage', (page) => page.getByRole('radio', { name: 'S-02-01', checked: false })),
      tap('a batch', (page) => page.getByRole('checkbox', { checked: false })),
    ],
    // What the app shows as the room in the bin that was emptied.
    free: 'Free',
    stored: (pod) => ['A-01-01', 'S-02-01'].map((bin) => unitsAt(pod, 'Full Cream Milk', bin)),
    becomes: [0, 33],
  },

  'a shelf is replenished': {
    worker: 'picker',
    steps: [
      tap('Replenishment Tasks', 'Replenishment Tasks', 'PickerHomeScreen'),
      press('Start Task'),
      scan(labelOf('S-01-01'), undefined, 'Scan Pickup Location'),
      enter({ 'screen-4-input-screen-input-field': 12 }, 'Confirm'),
      press('Finish Qty Pickup'),
      last(press('Confirm', 'ReplenishmentScreen5DestinationLocationScanScreen')),
      scan(labelOf('E-02-01'), 'ReplenishmentScreen5DestinationLocationScanScreen', 'Scan location QR code'),
      scan(barcodeOf('Spring Water'), 'ReplenishmentScreen2ItemScanningScreen'),
    ],
    truths: /already been moved/,
    free: /#700102/,
    stored: (pod) => [unitsAt(pod, 'Spring Water', 'S-01-01'), unitsAt(pod, 'Spring Water', 'E-02-01')],
    becomes: [12, 25],
  },

  'a customer brings goods back': {
    worker: 'manager',
    steps: [
      menu('Current Orders'),
      tap('the returns', at('homescreen-tab', 'Sales Return Orders'), 'PickerHomeScreen'),
      tap('Start Return'),
      press('Mark as Returned'),
      last(press('Complete & Generate OTP')),
      scan(barcodeOf('Honey'), 'SalesReturnPickingcreen'),
    ],
    free: /OTP: \d{4}/,
    stored: (pod) => [
      jobState(pod, 'J-5009'),
      JSON.stringify(taskOf(pod, 'J-5009', 'Honey')?.task_payload).match(/accepted_quantity":\d+/g),
    ],
    becomes: ['JOB_STATE_COMPLETED', ['accepted_quantity":1']],
  },

  'goods go back to their vendor': {
    worker: 'loader',
    prepare: (pod) => keepOnly(pod, 'J-5021', ['Mango Juice']),
    steps: [
      menu('Return to Vendor'),
      tap('the return', (page) => at('job-card-container', 'Lantern Beverages')(page).getByRole('button')),
      enter({ RTV_INPUT_SCREEN_INPUT_FIELD: 3 }, 'Confirm'),
      last(press('Complete')),
      scan(barcodeOf('Mango Juice'), 'RTVJobDetailsScreen'),
    ],
    free: 'Pending Tasks',
    stored: (pod) => {
      const { batches }: Partial<RTVTask['task_payload'] & object> = Object(
        taskOf(pod, 'J-5021', 'Mango Juice')?.task_payload,
      );
      return batches?.map(({ picked_result }) => picked_result.picked_quantity);
    },
    becomes: [3],
  },

  'a picker’s report is decided': {
    worker: 'manager',
    prepare: (pod) => void reviews.happenings?.['Picker wants to remove an item']?.(pod),
    steps: [
      menu('Item Reviews'),
      tap('the order', at('taskcard', 'ITEM REVIEW'), 'ItemReviewsHomeScreen'),
      tap('the item', (page) => page.getByText('MRP'), 'PickItemForReviewScreen'),
      last(press('CONFIRM REMOVAL')),
    ],
    truths: /No Upcoming Tasks Found/,
    free: 'No Upcoming Tasks Found',
    stored: (pod) =>
      Object.values(pod.state.reviews.items).map(({ skus }) => skus?.map((sku) => sku.reviewState)),
    becomes: [['APPROVED']],
  },
};

// If something lies over a button, the press fails soon, and the worker looks again at what the screen asks for.
test.use({ actionTimeout: 5000 });

for (const [name, job] of Object.entries(JOBS)) {
  testJob(name, job, ['refused', 'request lost', 'answer lost', 'answer late', 'app ended']);
}

import { DAY, isoDate } from '../../pod/store/dates';
import { productNamed } from '../../pod/store/products';
import type { Shelf } from '../../pod/store/racks';
import { button, labelOf, openFromMenu } from '../steps';
import { besideName, type Handheld, type LongList, NAMES, press } from './list';

const HONEY = productNamed('Honey');
const BINS = [...new Set(NAMES.map((name) => name.slice(0, 6)))];

const shelfAt = (locationId: string): Shelf => ({
  locationId,
  capacity: 9,
  isMapped: true,
  batches: [{ expiry: '2027-01-01', units: 1, version: 1 }],
});

/** Several batches may expire on one day. */
const DAYS = NAMES.map((name) => Date.UTC(2027, 0, 1) + Number(name.slice(4, 6)) * DAY);
const MONTH_FIRST: Intl.DateTimeFormatOptions = {
  timeZone: 'UTC',
  month: 'short',
  day: '2-digit',
  year: 'numeric',
};

async function openLocations({ page, scan }: Handheld) {
  await openFromMenu(page, 'Location Management');
  await scan(HONEY.barcode);
}

async function openDestinations(handheld: Handheld) {
  const { page, scan } = handheld;
  await openLocations(handheld);
  await page.getByTestId('tstMoveInventoryBtn').first().click();
  await scan(labelOf(HONEY.locationId));
  await button(page, 'MOVE INVENTORY').click();
}

export const RACKS_LISTS: LongList[] = [
  {
    of: 'the locations of an item',
    worker: 'manager',
    fill(pod) {
      pod.state.racks.shelves[HONEY.skuId] = BINS.map(shelfAt);
      return BINS;
    },
    open: openLocations,
    rows: (page) => page.getByTestId('tstLocationId'),
    async step({ page, back }, row) {
      await besideName(row, 'tstMoveInventoryBtn').click();
      await page.getByText('Scan Location QR').waitFor();
      await back();
    },
  },
  {
    of: 'the locations to which units can be moved',
    worker: 'manager',
    fill(pod) {
      pod.state.racks.shelves[HONEY.skuId] = [HONEY.locationId, ...BINS].map(shelfAt);
      return BINS;
    },
    open: openDestinations,
    rows: (page) => page.getByRole('radio').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the batches to move',
    worker: 'manager',
    fill(pod) {
      const batches = DAYS.map((day) => ({ expiry: isoDate(day), units: 1, version: 1 }));
      pod.state.racks.shelves[HONEY.skuId] = [{ ...shelfAt(HONEY.locationId), batches }, shelfAt('D-04-01')];
      return DAYS.map((day) => new Date(day).toLocaleDateString('en-US', MONTH_FIRST));
    },
    async open(handheld) {
      const { page, scan } = handheld;
      await openDestinations(handheld);
      await page.getByRole('radio', { name: 'D-04-01' }).click();
      await button(page, 'CONFIRM').click();
      await scan(labelOf('D-04-01'));
      await button(page, 'CONFIRM LOCATION').click();
    },
    rows: (page) => page.getByRole('checkbox').getByText(/ 2027$/),
    step: press,
  },
];

import { expect, type Page } from 'playwright/test';
import { button } from '../steps';
import { besideName, type LongList, NAMES } from './list';
import { keepPickedOrder, openSummary, packInPlenty, plentyOfBags } from './orderCompletion';

async function openBags(page: Page) {
  await openSummary(page);
  await page.getByText('ADD / REMOVE EXTRA BAG').click();
}

const scannedBags = (page: Page) => page.getByTestId('packaging-list').getByText(/^Row/);
const undo: LongList['step'] = (_handheld, row) => besideName(row, 'UNDO SCAN').click();

export const PACKAGING_LISTS: LongList[] = [
  {
    of: 'the bags that were scanned for an order',
    worker: 'picker',
    fill(pod) {
      packInPlenty(pod, 'medium');
      return NAMES;
    },
    open: ({ page }) => openBags(page),
    rows: scannedBags,
    step: undo,
    leaves: true,
  },
  {
    of: 'the gift bags of an order',
    worker: 'picker',
    fill(pod) {
      const order = packInPlenty(pod, 'gift');
      order.metadata = { ...order.metadata, giftBagPackagingEnabled: true };
      return NAMES;
    },
    open: ({ page }) => openBags(page),
    rows: scannedBags,
    step: undo,
    leaves: true,
  },
  {
    of: 'the bags that an order needs, where a manager decides on missing ones',
    worker: 'picker',
    fill(pod) {
      pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
      keepPickedOrder(pod).packagingDetails = { packagingRecommendations: plentyOfBags('sticker') };
      return NAMES;
    },
    open: ({ page }) => openBags(page),
    async step({ page }, row) {
      await besideName(row, 'Bag menu').click();
      await page.getByText('Report Unavailable').click();
      await button(page, 'Confirm').click();
      await expect(page.getByText('Awaiting removal approval from manager')).toBeVisible();
    },
  },
];

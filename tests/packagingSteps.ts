import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { type BagName, recommended } from '../pod/store/bags';
import { expect } from './fixtures';
import { button, hosted, openCafeOrder } from './steps';

export const recommend = (pod: Pod, orderId: string, ...names: BagName[]) => {
  const packaging = pod.state.orders.byId[orderId]?.packagingDetails;
  if (packaging) packaging.packagingRecommendations = recommended(...names);
};

/** The codes of the bags that the order is recorded with. */
export const packedCodes = (pod: Pod, orderId: string) =>
  pod.state.orders.byId[orderId]?.metadata?.packagingMetadata?.packagingPickedDetails?.flatMap(
    ({ lpnDetailsList }) => (lpnDetailsList ?? []).map(({ lpn }) => lpn),
  );

/** An order picked in the web picker is packed in the app. */
export async function openPackaging(page: Page, orderId: string) {
  await expect(page.getByText('New Orders')).toBeVisible();
  await openCafeOrder(page, orderId);
  await hosted(page).getByRole('button', { name: 'Pack the order' }).click();
  await expect(page.getByText(`Order #${orderId}`).last()).toBeVisible();
}

export async function typeCode(page: Page, code: string) {
  await page.getByLabel('Enter QR Code').fill(code);
  await button(page, 'CONFIRM').click();
}

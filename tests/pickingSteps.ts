import { DAY } from '../pod/store/dates';
import { labelOf } from '../pod/store/orders';
import { productNamed } from '../pod/store/products';
import type { App } from './steps';

export async function openOrder(page: App, group: string | RegExp, id: string) {
  await page.getByTestId('homescreen-tab').filter({ hasText: group }).click();
  await page.getByTestId('order-job-card-main').filter({ hasText: id }).click();
}

/** The label of an item as it lies in the store, or of a unit packed some days before or after it. */
export const labelFor = (name: string, daysNewer = 0) => {
  const now = Date.now();
  return labelOf(productNamed(name), now, now + (daysNewer - 1) * DAY);
};

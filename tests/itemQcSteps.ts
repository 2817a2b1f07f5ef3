import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect } from './fixtures';
import { button, text } from './steps';

export const cardOf = (page: Page, name: string) => page.getByTestId('qcTaskCard').filter({ hasText: name });
export const batch = (page: Page, position = 0) => page.getByTestId('batchInputCard').nth(position);

/** How many units of each kind the store has recorded for a task. Kinds without units are left out. */
export const foundOf = (pod: Pod, taskId: string) =>
  Object.fromEntries(
    Object.entries(
      pod.state.tasks.byId[taskId]?.task_info?.task_meta_qc?.inventory_qc_meta_aggregate ?? {},
    ).filter(([kind, units]) => kind !== 'total_quantity' && units !== 0),
  );

export const jobOf = (page: Page, supplier: string) =>
  page.getByTestId('taskcard').filter({ hasText: supplier });

/** Opens a job, which may lie further down the list than is drawn. */
export async function openJob(page: Page, supplier: string) {
  await expect(page.getByTestId('taskcard').first()).toBeVisible();
  await expect(async () => {
    await page.mouse.move(180, 400);
    if (!(await jobOf(page, supplier).isVisible())) await page.mouse.wheel(0, 300);
    await expect(jobOf(page, supplier)).toBeVisible({ timeout: 500 });
  }).toPass();
  await jobOf(page, supplier).click();
}

export async function startQc(page: Page, supplier: string) {
  await openJob(page, supplier);
  await page.getByRole('button', { name: /(START|CONTINUE) ITEM QC/ }).click();
}

export async function pickDate(page: Page, position: number, date: string) {
  await batch(page, position).getByTestId('batchDate').click();
  await page.getByLabel('Date', { exact: true }).fill(date);
  await button(page, 'OK').click();
}

/** Reports an item missing: on the card with this name, or without a name on the form of the item in hand. */
export async function markMissing(page: Page, name?: string) {
  await (name ? cardOf(page, name) : page).getByRole('button', { name: 'Options' }).click();
  await page.getByRole('menuitem', { name: 'Item Missing' }).click();
  await button(page, 'YES').click();
}

/** Ends the form of an item whose result has one page. */
export async function submit(page: Page) {
  await button(page, 'ITEM QC DONE').click();
  await button(page, 'SUBMIT FOR REVIEW').click();
  await expect(text(page, 'Item QC Done')).toBeHidden();
}

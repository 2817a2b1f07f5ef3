import type { Page } from 'playwright/test';
import { GENERATION_MS } from '../pod/domains/purchaseReturns';
import type { Pod } from '../pod/pod';
import { expect } from './fixtures';
import { button, passTime, takePhoto, text } from './steps';
import { untilQuiet } from './waiting';

export const POLL_MS = 15_000;

export const photos = (page: Page) => page.getByTestId('itemImageTest');

/** Lets the back end finish the document that the app waits for, and the app ask for it again. */
export async function awaitGeneration(page: Page, pod: Pod) {
  const waiting = page.getByText('Please wait while we generate');
  await expect(waiting).toBeVisible();
  await untilQuiet(page);
  pod.advance(GENERATION_MS);
  await passTime(page, POLL_MS);
  await expect(waiting).toBeHidden();
}

export async function openCamera(page: Page, answer = 'PR is signed') {
  await page.getByRole('radio', { name: answer, exact: true }).click();
  await button(page, 'NEXT: TAKE PHOTO OF PR').click();
}

/** From the sign screen to the photo screen with one photo. */
export async function signAndPhotograph(page: Page, answer?: string) {
  await openCamera(page, answer);
  await takePhoto(page);
  await button(page, 'ADD PHOTO').click();
  await expect(photos(page)).toHaveCount(1);
}

export const invoicesOf = (pod: Pod, jobId: string) =>
  pod.state.jobs.byId[jobId]?.job_payload?.invoice_details?.map(({ finance_details }) => finance_details) ??
  [];

export const financeOf = (pod: Pod, jobId: string) => pod.state.jobs.byId[jobId]?.job_meta?.finance_details;

export async function expectCompleted(page: Page, pod: Pod, jobId: string) {
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
  expect(pod.state.jobs.byId[jobId]?.job_state).toBe('JOB_STATE_COMPLETED');
}

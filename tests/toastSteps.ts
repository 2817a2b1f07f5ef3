import { expect, type Locator, type Page } from 'playwright/test';

/** The toast with this text is in sight, wholly above the control. */
export async function expectToastAbove(page: Page, text: string, control: Locator) {
  const toast = page.getByRole('alert').filter({ hasText: text });
  await expect(toast).toBeInViewport({ ratio: 1 });
  // A sheet that still slides in is below every toast.
  await expect(control).toBeInViewport({ ratio: 1 });
  await expect(async () => {
    const [bar, below] = await Promise.all([toast.boundingBox(), control.boundingBox()]);
    expect(bar && below && below.y - (bar.y + bar.height)).toBeGreaterThan(0);
  }).toPass({ timeout: 5000 });
}

/** Lets a toast outlast a journey of many steps on a busy machine. Call it before the app opens. */
export const keepToasts = (page: Page) =>
  page.addInitScript(() => {
    const TOAST_MS = 10_000;
    const { setTimeout: start } = window;
    Object.assign(window, {
      setTimeout: (run: TimerHandler, ms?: number, ...values: unknown[]) =>
        start(run, ms === TOAST_MS ? 12 * TOAST_MS : ms, ...values),
    });
  });

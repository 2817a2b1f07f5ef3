import type { Locator, Page } from 'playwright/test';
import { bagCode } from '../pod/store/bags';
import { expect, test } from './fixtures';
import { openPackaging, recommend } from './packagingSteps';
import { labelFor, openOrder } from './pickingSteps';
import { beginTask, button, stopClock } from './steps';

async function switchOnKeyboardAndBars(page: Page) {
  await page.evaluate(() => {
    window.handheld.keyboard(true);
    window.handheld.systemBars(true);
  });
}

/** Whole, below the status bar and above what covers the bottom, without anybody scrolling. */
async function expectInSight(cover: 'keyboard' | 'navigation-bar', ...parts: Locator[]) {
  for (const part of parts) {
    await expect(part).toBeInViewport({ ratio: 0.99 });
    await expect(async () => {
      const [box, top, bottom] = await Promise.all(
        [part, part.page().getByTestId('status-bar'), part.page().getByTestId(cover)].map((one) =>
          one.boundingBox({ timeout: 1000 }),
        ),
      );
      if (!box || !top || !bottom) throw new Error('Not drawn');
      expect(box.y).toBeGreaterThanOrEqual(top.height);
      expect(Math.floor(box.y + box.height)).toBeLessThanOrEqual(bottom.y);
    }).toPass({ timeout: 15_000 });
  }
}

test('field and button of a sheet stay above the keyboard, which the scanner never opens', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  recommend(pod, '412009', 'reusable', 'ice');
  await logInAs('picker');
  await openPackaging(page, '412009');
  await switchOnKeyboardAndBars(page);
  await expect(page.getByLabel('Scanner')).toBeFocused();
  await expect(page.getByTestId('keyboard')).toBeHidden();

  await scan(bagCode('reusable', 1));
  await page.getByText('Scanning Issue?').click();
  const sheet = [page.getByLabel('Enter QR Code'), button(page, 'CONFIRM')];
  await expectInSight('keyboard', ...sheet);
  // The first press of the back key only closes the keyboard.
  await back();
  await expect(page.getByTestId('keyboard')).toBeHidden();
  await expectInSight('navigation-bar', ...sheet);
});

test('a form scrolls to its focused field, and its foot button stays in sight', async ({
  page,
  pod,
  logInAs,
}) => {
  beginTask(pod, 'T-5007-1');
  await logInAs('loader');
  await page.getByRole('button', { name: /resume/i }).click();
  await switchOnKeyboardAndBars(page);
  const report = page.getByRole('button', { name: 'REPORT INVENTORY TO PROCEED' });
  await expectInSight('navigation-bar', report);

  const damaged = page.getByLabel('Damaged units');
  await damaged.click();
  await expectInSight('keyboard', damaged, report);
});

test('a full-page window lies between the bars and above the keyboard, and no toast over what is typed', async ({
  page,
  logInAs,
  scan,
}) => {
  await page.clock.install();
  await logInAs('picker');
  await openOrder(page, 'New Orders', '412001');
  await switchOnKeyboardAndBars(page);
  await page.getByTestId('ACK_ORDER_CTA').click();
  await expect(page.getByTestId('ACK_ORDER_CTA')).toBeHidden();
  await scan(labelFor('Full Cream Milk'));
  await expect(page.getByText('1 / 2 Qty')).toBeVisible();

  // The next scan opens the window while the toast about the wrong item still stands.
  await stopClock(page);
  for (const name of ['Bananas', 'Full Cream Milk']) {
    await page.evaluate((code) => window.handheld.scan(code), labelFor(name));
    await page.clock.runFor(1000);
  }
  const units = page.getByRole('dialog').getByTestId('MULTI_QTY_INPUT');
  const toast = page.getByRole('alert').filter({ hasText: 'Please pick the highlighted item' });
  // The display is so low that the toast finds no free place.
  await page.setViewportSize({ width: 320, height: 533 });
  await page.clock.runFor(200);
  const [bar, field] = await Promise.all([toast.boundingBox(), units.boundingBox()]);
  if (!bar || !field) throw new Error('Not drawn');
  expect(bar.y > field.y + field.height || bar.y + bar.height < field.y).toBe(true);
  await page.setViewportSize({ width: 360, height: 720 });
  await page.clock.resume();

  await units.click();
  await expectInSight('keyboard', units, page.getByTestId('MULT_QTY_INPUT_CTA'));
});

import { expect, test } from './fixtures';

test.use({ viewport: { width: 1280, height: 820 } });

test('the page around the app offers what the store has to scan, and lets things happen', async ({
  page,
  pod,
}) => {
  await page.goto('/');
  const codes = page.getByRole('button', { name: /^\S+ \S+, / });
  await expect(codes.filter({ hasText: 'loader' }).first()).toBeVisible();

  await page.getByLabel('Code', { exact: true }).fill('petra');
  await expect(codes).toHaveCount(1);
  await codes.click();
  await expect(page.getByRole('status')).toHaveText('The app is not waiting for a scan.');

  const ordersBefore = Object.keys(pod.state.orders.byId).length;
  await page.getByLabel('What happens in the store').selectOption('New order');
  await page.getByRole('button', { name: 'Let it happen' }).click();
  await expect.poll(() => Object.keys(pod.state.orders.byId).length).toBe(ordersBefore + 1);
});

test('a request that the pod refuses shows beside the app', async ({ page, pod }) => {
  await page.goto('/');
  await expect(page.getByText('Refused by the pod')).toBeHidden();
  await page.request.get(`${pod.address}/tasks/api/v1/jobs`);
  await expect(page.getByText('the header tid is missing')).toBeVisible();
  pod.requests = [];
});

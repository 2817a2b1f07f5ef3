import { expect, test } from './fixtures';
import { labelFor, openOrder } from './pickingSteps';

// With POD_NULLS=1 every other journey meets such answers too.
test('an order opens and is picked although the back end answers null for what is empty', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  pod.sendsNulls = true;
  pod.state.orders.byId['412001']?.orderData?.push({ locationId: 'Z-01-01', items: [] });
  await logInAs('picker');
  await openOrder(page, 'New Orders', '412001');
  await page.getByTestId('ACK_ORDER_CTA').click();
  await expect(page.getByTestId('ACK_ORDER_CTA')).toBeHidden();
  await scan(labelFor('Full Cream Milk'));
  await expect(page.getByTestId('PICKED_QUANTITY')).toHaveText('1 / 2 Qty');
});

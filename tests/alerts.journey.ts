import type { PushMessageRecord } from '@/platform/pushMessages';
import { expect, test } from './fixtures';
import { goOn, logIn, logOut } from './loginSteps';
import { recommend } from './packagingSteps';
import { happen, openFromMenu, passTime, pressTwice, push, sent, stopClock, text } from './steps';
import { expectNotice, untilQuiet } from './waiting';

const alertOf = (type: string, figures: object): PushMessageRecord => ({
  notification: { title: 'The store needs you' },
  data: { type, notificationData: JSON.stringify(figures) },
});
const waitingOrders = (severity: string, mfrOrderCount: number) =>
  alertOf('FLEX_HANDLER_STRESS', { severity, mfrOrderCount, deCount: 2 });
const podStress = (severity: string, stress: number, storeServiceable = true) =>
  alertOf('PICKER_STRESS', { severity, stress, activePickers: 4, storeServiceable });

const KINDS = [
  {
    name: 'orders waiting for handover',
    alert: waitingOrders,
    buzzer: (count: number) => `${count} MFR Orders Pending`,
    assign: 'Okay, Assign Handler',
    bar: (count: number) => `${count} Orders pending for handover`,
    relief: 'Yay! MFR orders reduced! :)',
    acknowledgements: 0,
  },
  {
    name: 'too few pickers',
    alert: podStress,
    buzzer: (stress: number) => `High Pod Stress - ${stress}`,
    assign: 'Okay, Assign Picker',
    bar: (stress: number) => `Serviceable || Stress ${stress} || Pickers 4`,
    relief: 'Yay! Pod stress reduced! :)',
    acknowledgements: 2,
  },
];

for (const { name, alert, buzzer, assign, bar, relief, acknowledgements } of KINDS) {
  test(`a manager is warned of ${name} until it is over`, async ({ page, pod, logInAs, back }) => {
    await logInAs('manager');
    const home = page.getByText('TASKS TO DO');
    await expect(home).toBeVisible();

    await page.evaluate(() => window.handheld.background());
    await push(page, alert('high', 12));
    await page.evaluate(() => window.handheld.tapNotification());
    await expect(page.getByText(buzzer(12))).toBeVisible();
    await expect(page.getByText(/^LOGIN AS/)).toBeHidden();
    await push(page, alert('high', 15));
    await expect(page.getByText(buzzer(15))).toBeVisible();
    await back();
    await expect(home).toBeVisible();
    await expect(page.getByText(bar(15))).toBeVisible();

    await push(page, alert('high', 18));
    await expect(page.getByText(bar(18))).toBeVisible();
    await push(page, alert('low', 3));
    await expectNotice(page, relief);
    await expect(page.getByText(relief)).toBeHidden();

    await push(page, alert('high', 20));
    await expect(page.getByText(buzzer(20))).toBeVisible();
    await page.getByText(assign).click();
    await expect(page.getByText(bar(20))).toBeVisible();
    await expect(page.getByText(buzzer(20))).toBeHidden();
    await untilQuiet(page);
    expect(pod.state.alerts.acknowledgedAt).toHaveLength(acknowledgements);
  });
}

test('both alerts share the place above the screens, and leave when they are old', async ({
  page,
  logInAs,
}) => {
  await page.clock.install();
  await logInAs('manager');
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  const orders = page.getByText('5 Orders pending for handover');
  const stress = page.getByText('Unserviceable || Stress 70 || Pickers 4');
  await push(page, podStress('medium', 70, false));
  await expect(stress).toBeVisible();
  await push(page, waitingOrders('medium', 5));
  await expect(orders).toBeVisible();
  await expect(stress).toBeHidden();
  await push(page, waitingOrders('low', 1));
  await expect(stress).toBeVisible();
  await passTime(page, 20 * 60_000 + 1000);
  await expect(stress).toBeHidden();
});

test('alerts that grew old while the device slept are gone when a manager comes back', async ({
  page,
  logInAs,
}) => {
  await page.clock.install();
  await logInAs('manager');
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  const orders = page.getByText('5 Orders pending for handover');
  await push(page, waitingOrders('medium', 5));
  await expect(orders).toBeVisible();
  await stopClock(page);
  await page.evaluate(() => window.handheld.background());
  await push(page, podStress('high', 90));
  await page.clock.setSystemTime(Date.now() + 21 * 60_000);
  await page.evaluate(() => window.handheld.foreground());
  await page.clock.runFor(2000);
  await page.clock.resume();
  await untilQuiet(page);
  await expect(orders).toBeHidden();
  await expect(page.getByText('High Pod Stress - 90')).toBeHidden();
});

test('an alert that came while the app was closed opens after the start', async ({ page, logInAs }) => {
  await page.addInitScript(
    (alerts) => localStorage.setItem('NOTIFICATION_RECD', alerts),
    JSON.stringify({ PICKER_STRESS: { ...podStress('high', 90), sentTime: Date.now() } }),
  );
  await logInAs('manager');
  await expect(page.getByText('High Pod Stress - 90')).toBeVisible();
});

test('alerts that come while nobody is logged in wait for a manager', async ({ page, openApp }) => {
  const buzzer = page.getByText('High Pod Stress - 90');
  const bar = page.getByText('5 Orders pending for handover');
  await page.clock.install();
  await openApp();
  const comeAndLogIn = async (phone: string) => {
    await expect(page.getByText('Get Started')).toBeVisible();
    await push(page, podStress('high', 90));
    await push(page, waitingOrders('medium', 5));
    await logIn(page, phone);
  };
  await comeAndLogIn('9000000001');
  await expect(page.getByText('New Orders')).toBeVisible();
  await passTime(page, 5000);
  await expect(buzzer.or(bar)).toHaveCount(0);

  await logOut(page);
  await comeAndLogIn('9000000004');
  await expect(buzzer).toBeVisible();
  await expect(bar).toBeVisible();
});

test('a manager switches into the role that helps', async ({ page, pod, openApp }) => {
  const firstRole = page.getByRole('radio').first();
  const workAsManager = async () => {
    await page.getByRole('radio', { name: 'Manager' }).click();
    await goOn(page);
    await expect(page.getByText('TASKS TO DO')).toBeVisible();
  };
  const login = page.getByText('Login', { exact: true });
  await openApp();
  await logIn(page, '9000000008');
  await expect(firstRole).toHaveAccessibleName('Manager');
  await workAsManager();

  await push(page, podStress('high', 80));
  await page.getByText('LOGIN AS PICKER').click();
  // The logout may reach the pod before the acknowledgement, whose refusal must not stop the switch.
  pod.answers = [
    { path: '/api/v1/acknowledge/*', status: 401, body: {}, times: 2 },
    { path: '/api/v1/zuno-picker/logout', status: 500, body: { message: 'Try again later' } },
  ];
  await login.click();
  await expect(page.getByText('Try again later')).toBeVisible();
  await pressTwice(login, /logout/);
  await logIn(page, '9000000008');
  await expect(firstRole).toHaveAccessibleName('Picker');
  expect(sent(pod, '/logout')).toHaveLength(2);

  await workAsManager();
  await push(page, waitingOrders('medium', 6));
  await page.getByText('Help Handler').click();
  await login.click();
  await logIn(page, '9000000008');
  await expect(firstRole).toHaveAccessibleName('Handler');
});

test('a tapped notification opens what it is about', async ({ page, logInAs }) => {
  const happens = async (name: string, times = 1) => {
    const message = await happen(page, name);
    for (let time = 0; time < times; time++) await push(page, message);
  };
  const titles = () => page.evaluate(() => window.handheld.notifications.map(({ title }) => title));

  await logInAs('manager');
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  await happens('New order', 2);
  await page.evaluate(() => window.handheld.background());
  await happens('New order');
  await happens('Pod stress, medium');
  await happens('Delayed order');
  expect(await titles()).toEqual(['New Order', 'New Order', 'Order delayed']);
  await page.evaluate(() => window.handheld.tapNotification());
  await expect(page.getByText('Delayed Orders')).toBeVisible();
  await expect(page.getByText(/Pickers\s3$/)).toBeVisible();
});

test('a notification about missing bags opens the queue, not the order that was left undecided', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
  recommend(pod, '412001', 'reusable');
  await happen(page, 'Picker misses the bags for an order');
  await logInAs('manager');
  await openFromMenu(page, 'Packaging Item Issues');
  const approve = page.getByRole('button', { name: 'Approve' });
  for (const _ of ['the first notification', 'the next one']) {
    await page.getByTestId('taskcard').filter({ hasText: 'PACKAGING REMOVAL' }).click();
    await expect(approve).toBeVisible();
    await push(page, {
      notification: { title: 'Picker Removed Packaging' },
      data: { order_id: '¦REVIEW_PACKAGING_ITEM_FLOW_TRIGGER' },
    });
    await page.evaluate(() => window.handheld.tapNotification());
    await expect(approve).toBeHidden();
    await expect(page.getByText('Packaging Reviews').last()).toBeVisible();
  }
});

test('a new order is announced to each worker of a handheld, once', async ({ page, openApp }) => {
  const announced = () =>
    page.evaluate(() => window.handheld.records.filter(({ name }) => name === 'show').length);
  await openApp();
  await logIn(page, '9000000001');
  await expect.poll(announced).toBe(1);
  await logOut(page);
  await logIn(page, '9000000005');
  await page.getByRole('radio', { name: 'Picker' }).click();
  await goOn(page);
  await expect.poll(announced).toBe(2);
  await push(page, { notification: { title: 'New Order' }, data: { order_id: '412001' } });
  await untilQuiet(page);
  expect(await announced()).toBe(2);
});

test('a manager who leaves a buzzer by a notification is warned again', async ({ page, logInAs, back }) => {
  await logInAs('manager');
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  await push(page, waitingOrders('high', 12));
  await expect(page.getByText('12 MFR Orders Pending')).toBeVisible();
  await push(page, await happen(page, 'Delayed order'));
  await page.evaluate(() => window.handheld.tapNotification());
  const list = page.getByText('Delayed Orders');
  await expect(list).toBeVisible();
  await expect(text(page, '12 MFR Orders Pending')).toHaveCount(0);

  await push(page, waitingOrders('high', 15));
  await text(page, 'Okay, Assign Handler').click();
  await expect(page.getByText('15 Orders pending for handover')).toBeVisible();
  await expect(list).toBeVisible();
  await back();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
});

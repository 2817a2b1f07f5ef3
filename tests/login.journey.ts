import type { ScriptedAnswer } from '../pod/pod';
import { expect, test } from './fixtures';
import { continueButton, enterOtp, enterPhone, goOn, logIn, logOut } from './loginSteps';
import { passTime, sent, stopClock } from './steps';
import { expectNotice, holdUp } from './waiting';

const AUTHENTICATE = '/api/v1/user/authenticate';
const ROLES = '/api/v1/user/data*';
const LOGIN = '/api/v1/zuno-picker/login*';
const SEND_OTP = '/api/v2/zuno-picker/send-otp';

/** Longer than the app waits for an answer. */
const TIME_OUT_MS = 10_500;

const WITH_ONE_ROLE = '9000000002';
const WITH_THREE_ROLES = '9000000005';

interface Setback {
  path: string;
  answer: Omit<ScriptedAnswer, 'path'>;
  says: string;
  isLate?: boolean;
}

const LATE = { answer: { delayMs: 20_000 }, isLate: true };
const NO_NETWORK = 'Check your Internet connection';
const WENT_WRONG = 'Something went wrong';

test('whatever a step of the login is answered, the worker reads why it failed and goes on', async ({
  page,
  pod,
  openApp,
}) => {
  await page.clock.install();
  await openApp();

  const suffer = async ({ path, answer, says, isLate }: Setback) => {
    pod.answers = [{ path, ...answer }];
    await goOn(page);
    if (isLate) {
      await expect(continueButton(page)).toBeDisabled();
      await expect.poll(() => pod.answers).toEqual([]);
      await page.clock.fastForward(TIME_OUT_MS);
    }
    await expect(page.getByText(says)).toBeVisible();
    await expect(continueButton(page)).toBeEnabled();
    pod.answers = [];
  };

  const phone = page.getByLabel('Mobile Number');
  const phoneSetbacks: Setback[] = [
    {
      path: SEND_OTP,
      answer: { status: 200, body: { statusCode: 1, statusMessage: 'Unknown' } },
      says: 'Unknown',
    },
    {
      path: SEND_OTP,
      answer: { status: 200, type: 'text/html', body: '<h1>Proxy</h1>' },
      says: 'Some error occurred. Please try again!',
    },
    { path: SEND_OTP, ...LATE, says: NO_NETWORK },
  ];
  for (const setback of phoneSetbacks) {
    await phone.fill('');
    await expect(page.getByTestId('testLoginPart1Error')).toBeHidden();
    await phone.fill(WITH_THREE_ROLES);
    // A full field soon gives up the focus, which would swallow what the next turn types.
    await expect(phone).not.toBeFocused();
    await suffer(setback);
  }
  await goOn(page);

  const otpSetbacks: Setback[] = [
    { path: AUTHENTICATE, answer: { status: 400, body: { msg: 'Wrong OTP' } }, says: 'Wrong OTP' },
    { path: AUTHENTICATE, answer: { status: 403 }, says: WENT_WRONG },
    { path: AUTHENTICATE, ...LATE, says: WENT_WRONG },
    {
      path: ROLES,
      answer: { status: 500, type: 'text/html', body: '<h1>Bad gateway</h1>' },
      says: WENT_WRONG,
    },
    { path: ROLES, answer: { status: 403 }, says: WENT_WRONG },
    { path: ROLES, answer: { drop: 'request', times: 9 }, says: WENT_WRONG },
  ];
  for (const setback of otpSetbacks) {
    await enterOtp(page, '');
    await expect(page.getByRole('alert')).toBeHidden();
    await enterOtp(page);
    await expect(page.getByLabel('OTP', { exact: true })).not.toBeFocused();
    await suffer(setback);
  }

  pod.answers = [{ path: AUTHENTICATE, status: 401 }];
  await goOn(page);
  await expect(phone).toHaveValue('');
  await enterPhone(page, WITH_THREE_ROLES);
  await enterOtp(page);
  await goOn(page);

  await page.getByRole('radio', { name: 'Handler' }).click();
  const loginSetbacks: Setback[] = [
    { path: LOGIN, answer: { status: 401 }, says: WENT_WRONG },
    { path: LOGIN, ...LATE, says: NO_NETWORK },
    {
      path: LOGIN,
      answer: { status: 200, body: { statusCode: 1, statusMessage: 'Shift over' } },
      says: 'Shift over',
    },
  ];
  for (const setback of loginSetbacks) await suffer(setback);
  await expect(page.getByRole('radio', { name: 'Handler' })).toBeChecked();
});

test('a back end without the authentication step logs in under the SMS, in the worker’s only role', async ({
  page,
  pod,
  openApp,
}) => {
  await openApp();
  await enterPhone(page, WITH_ONE_ROLE);
  await enterOtp(page);
  pod.answers = [{ path: AUTHENTICATE, status: 404, body: { message: 'No such path' } }];
  await goOn(page);
  await expect.poll(() => sent(pod, '/login')).toHaveLength(1);
  const login = pod.requests.find(({ path }) => path.endsWith('/login'));
  expect(login?.headers['x-gtid']).toMatch(/^sms\./);
  expect(login?.query).not.toContain('role=');
});

test('an OTP can be sent again after half a minute, and only the new one counts', async ({
  page,
  pod,
  openApp,
}) => {
  await page.clock.install();
  await openApp();
  await enterPhone(page, WITH_THREE_ROLES);
  await expectNotice(page, 'OTP Sent successfully');
  await enterOtp(page, '99');
  const resend = page.getByTestId('tstResendOTPBtn');
  await expect(resend).toHaveText(/^Resend in \d+s$/);
  await expect(resend).toBeDisabled();
  // The worker reads the SMS in another app, and Android stops all timers meanwhile.
  await passTime(page, 31_000);
  await expect(page.getByText('OTP Sent successfully')).toBeHidden();
  await expect(resend).toHaveText('Resend OTP');

  await resend.click();
  await expectNotice(page, 'OTP Sent successfully');
  await expect(page.getByLabel('OTP', { exact: true })).toHaveValue('');
  await expect(resend).toBeDisabled();
  await enterOtp(page);
  await goOn(page);
  await expect(page.getByText('Hi Robin Hale!')).toBeVisible();
  const tokens = pod.requests
    .filter(({ path }) => path.endsWith('authenticate'))
    .map(({ headers }) => headers.tid);
  expect(tokens).toHaveLength(1);
});

test('back leads from each step to the phone number', async ({ page, openApp, back }) => {
  await openApp();
  await enterPhone(page, WITH_THREE_ROLES);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByLabel('Mobile Number')).toHaveValue(WITH_THREE_ROLES);
  await goOn(page);
  await enterOtp(page);
  await back();
  await expect(page.getByLabel('Mobile Number')).toHaveValue(WITH_THREE_ROLES);

  await goOn(page);
  await enterOtp(page);
  await goOn(page);
  await expect(page.getByText('Choose your role to start')).toBeVisible();
  await back();
  await expect(page.getByLabel('Mobile Number')).toHaveValue('');
  await expect(page.getByText('Enter OTP')).toHaveCount(0);
});

test('a login under way goes on although the worker has left its screen', async ({ page, openApp, back }) => {
  await openApp();
  await enterPhone(page, WITH_ONE_ROLE);
  await enterOtp(page);
  const answer = await holdUp(page, new RegExp(AUTHENTICATE), () => goOn(page));
  await back();
  await expect(page.getByText('Enter OTP')).toHaveCount(0);
  await answer();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
});

test('a login that was left takes nobody’s place', async ({ page, openApp, back }) => {
  const leaveLogin = async (step: RegExp) => {
    await enterPhone(page, WITH_ONE_ROLE);
    await enterOtp(page);
    const answer = await holdUp(page, step, () => goOn(page));
    await back();
    return answer;
  };
  const home = page.getByText('Order Handover');
  await openApp();
  for (const step of [/user\/authenticate/, /zuno-picker\/login/]) {
    const answer = await leaveLogin(step);
    await logIn(page, '9000000003');
    await expect(home).toBeVisible();
    await answer();
    await expect(home).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('AUTH_STORE'))).toContain('Jonas');
    await logOut(page);
  }

  const answer = await leaveLogin(/zuno-picker\/login/);
  await logIn(page, '9000000003');
  await logOut(page);
  await expect(page.getByLabel('Mobile Number')).toHaveValue('');
  await answer();
  await expect(page.getByText('Get Started')).toBeVisible();
});

test('a worker without a store is told so', async ({ page, openApp }) => {
  await openApp();
  await logIn(page, '9000000007');
  await expect(page.getByText('Store not mapped with the mobile number')).toBeVisible();
});

test('unfinished training keeps a worker out, but not on its notice for ever', async ({
  page,
  pod,
  openApp,
  back,
}) => {
  await page.clock.install();
  await openApp();
  await page.getByLabel('Mobile Number').fill('9000000006');
  await stopClock(page);
  await goOn(page);
  await expect(page.getByText('Modules Pending')).toBeVisible();
  await back();
  const leave = page.getByRole('button', { name: 'go back to login screen' });
  await expect(leave).toBeHidden();
  await page.clock.runFor(6000);
  await page.clock.resume();
  await leave.click();

  pod.state.people.people['9000000006']?.courses.splice(0);
  await goOn(page);
  await expect(page.getByText('Enter OTP')).toBeVisible();
});

import { expect, test } from './fixtures';

test('a login goes on after lost connections, broken answers and a wrong OTP', async ({
  page,
  openApp,
  pod,
}) => {
  pod.answers = [
    { path: '/api/v2/zuno-picker/send-otp', drop: 'request' },
    { path: '/api/v2/zuno-picker/send-otp', status: 200, type: 'text/html', body: '<h1>Proxy</h1>' },
    { path: '/api/v1/user/authenticate', status: 500, body: { message: 'The service is down' } },
  ];
  const continueButton = page.getByText('CONTINUE').last();
  await openApp();
  await page.getByPlaceholder('Mobile Number').fill('9000000001');
  await continueButton.click();
  await expect(page.getByText('Check your Internet connection')).toBeVisible();
  await continueButton.click();
  await expect(page.getByText('Some error occurred. Please try again!')).toBeVisible();
  await continueButton.click();

  await expect(page.getByText('OTP sent on 9000000001')).toBeVisible();
  const otp = page.getByRole('textbox').last();
  await otp.fill('000000');
  await continueButton.click();
  await expect(page.getByText('The service is down')).toBeVisible();
  await continueButton.click();
  await expect(page.getByText('Wrong OTP. Please try again')).toBeVisible();
  await otp.fill('123456');
  await continueButton.click();
  await expect
    .poll(() => pod.requests.filter(({ path, status }) => path.endsWith('/login') && status === 200).length)
    .toBe(1);
});

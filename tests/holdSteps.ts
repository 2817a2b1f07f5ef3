import type { Page } from 'playwright/test';

/** Keeps the request that `act` causes on its way. What it gives lets it through, and ends once the app has the answer. */
export async function holdUp(page: Page, address: RegExp, act: () => Promise<void>, body?: object) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(
    address,
    async (route) => {
      await released;
      await (body
        ? route.fulfill({ json: body, headers: { 'access-control-allow-origin': '*' } })
        : route.continue());
    },
    { times: 1 },
  );
  const sent = page.waitForRequest(address);
  await act();
  const request = await sent;
  return async () => {
    release();
    await (await request.response())?.finished();
    await page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
    );
  };
}

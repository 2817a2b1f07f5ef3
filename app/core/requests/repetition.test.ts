import { sendRequest } from '@/core/network/networkModule';
import { keepAsking } from './repetition';

jest.mock('@/platform/networkState', () => ({
  fetchNetworkState: async () => ({ isConnected: false }),
  onNetworkReturn: () => () => undefined,
}));

/** Asks as a page does: with tries at once when it opens, and then until there is an answer. */
async function need(url: string) {
  const ask = () => sendRequest({ host: '', url, method: 'GET' }, { retry: true });
  if ((await ask()).status) return;
  let isAsking = false;
  const stop = keepAsking(async () => {
    if (isAsking) return;
    isAsking = true;
    if ((await ask()).status) stop();
    isAsking = false;
  });
}

test('an outage costs few requests, and its first answer lets all be asked for that is missing', async () => {
  jest.useFakeTimers();
  const sent = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  await Promise.all(['/orders', '/settings', '/figures'].map(need));
  sent.mockClear();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(sent.mock.calls.length).toBeLessThanOrEqual(20);

  sent.mockClear().mockImplementation(async () => new Response('{"statusCode":0}'));
  while (sent.mock.calls.length === 0) await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(sent).toHaveBeenCalledTimes(3);
});

import { act, render } from '@testing-library/react-native';
import { appState } from '@/platform/appState';
import { scriptUpdates } from '@/platform/scriptUpdates';
import { codePushWrap } from './codePushWrap';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/appState', () => ({ appState: { addListener: jest.fn(() => ({ remove() {} })) } }));
jest.mock('@/platform/scriptUpdates', () => ({
  scriptUpdates: {
    check: jest.fn(async () => ({ id: 'r2', label: '2' })),
    download: jest.fn(async () => {}),
    restart: jest.fn(async () => {}),
    failedAtStart: jest.fn(async () => undefined),
  },
}));
jest.useFakeTimers({ now: 0 });

const Root = codePushWrap(() => null);
const resume = () => act(async () => jest.mocked(appState.addListener).mock.lastCall?.[0]('active'));

/** Starts the app, which may have had to give up a release, and comes back to it later. */
async function startAndResume(failed: string | undefined, minutesLater: number) {
  jest.mocked(scriptUpdates.failedAtStart).mockResolvedValueOnce(failed);
  jest.mocked(scriptUpdates.download).mockClear();
  render(<Root />);
  await act(async () => {});
  jest.setSystemTime(Date.now() + minutesLater * 60_000);
  await resume();
  return jest.mocked(scriptUpdates.download).mock.calls.length;
}

test('a release that failed to start is tried again after an hour, three times at most', async () => {
  const downloads = [];
  for (const minutes of [59, 61, 61, 61, 61]) downloads.push(await startAndResume('r2', minutes));
  expect(downloads).toEqual([0, 1, 1, 0, 0]);

  jest.mocked(scriptUpdates.check).mockResolvedValueOnce({ id: 'r3', label: '3' });
  expect(await startAndResume(undefined, 0)).toBe(1);
});

test('a downloaded release starts at the next return to the app, not at once', async () => {
  jest.mocked(scriptUpdates.check).mockResolvedValueOnce({ id: 'r4', label: '4' });
  await startAndResume(undefined, 0);
  expect(scriptUpdates.restart).not.toHaveBeenCalled();
  await resume();
  expect(scriptUpdates.restart).toHaveBeenCalledTimes(1);
});

import '@/startup/appStore';
import { StorageUtil } from '@/core/session/storageUtil';
import { performanceMonitor } from '@/platform/performanceMonitor';
import { checkIfForceUpdated, isForceUpdateMandatory, showForceUpdatePopup } from './forceUpdateService';

jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordCustomEvent: jest.fn() } }));
jest.mock('@/platform/device', () => ({
  ...jest.requireActual('@/platform/device'),
  getAppVersion: () => '8.3.0',
}));

const MINUTE = 60 * 1000;

test.each([
  ['a recent update', { age: 9 * MINUTE, version: '8.2.9' }, ['FORCE_UPDATE_APP_UPDATED']],
  ['an update that took too long', { age: 11 * MINUTE, version: '8.2.9' }, []],
  ['a look at the store without an update', { age: MINUTE, version: '8.3.0' }, []],
])('the start after %s', async (_case, { age, version }, events) => {
  const left = JSON.stringify({ time: Date.now() - age, version });
  await StorageUtil.setItemInAsyncStorage('FORCE_UPDATE_STORAGE', left);
  await checkIfForceUpdated();
  const names = jest.mocked(performanceMonitor.recordCustomEvent).mock.calls.map(([, name]) => name);
  expect(names).toEqual(events);
  expect(await StorageUtil.getItemFromAsyncStorage('FORCE_UPDATE_STORAGE')).toBeNull();
});

beforeEach(() => jest.clearAllMocks());

test('who is asked to update, and who has to', () => {
  const isAsked = (isEnabled: boolean, version?: string | number) =>
    showForceUpdatePopup(isEnabled, version, '8.3.0');
  expect([isAsked(true, '8.10'), isAsked(true, 9)]).toEqual([true, true]);
  expect([isAsked(false, 9), isAsked(true, '8.3'), isAsked(true), isAsked(true, 'soon')]).not.toContain(true);

  const hasTo = (threshold: number | undefined, skips: number, version: string) =>
    isForceUpdateMandatory(threshold, skips, version, '8.3.0');
  expect([hasTo(5, 5, '8.0'), hasTo(undefined, 0, '8.4')]).toEqual([true, true]);
  expect([hasTo(5, 4, '8.0'), hasTo(undefined, 99, '8.0')]).toEqual([false, false]);
});

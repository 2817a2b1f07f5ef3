import { fillStore } from '@/core/store/store';
import { errorMonitor } from '@/platform/errorMonitor';
import { AnalyticsModule } from '@/platform/hostModules';
import { performanceMonitor } from '@/platform/performanceMonitor';
import { type InstrumentationEvent, logGTMEvent, recordGTMEvent } from './analyticsEvents';
import { LoggerUtil } from './loggerUtil';
import { recordNREvent, startPerfMarker, stopPerfMarker } from './monitorEvents';
import { reportText } from './reportText';

jest.mock('@/platform/buildConfig', () => ({ buildConfig: { APP_ENV: 'UAT' } }));
jest.mock('@/platform/device', () => ({
  isAndroid: true,
  getDeviceId: () => 'handheld',
  getAppVersion: () => '8.3',
  getOsVersion: () => '14',
}));
jest.mock('@/platform/hostModules', () => ({ AnalyticsModule: { LogEventV2: jest.fn() } }));
jest.mock('@/platform/errorMonitor', () => ({
  errorMonitor: { captureException: jest.fn(), captureMessage: jest.fn() },
}));
jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordCustomEvent: jest.fn() } }));

const record = jest.mocked(performanceMonitor.recordCustomEvent);
const event = { eventType: 'type', eventName: 'name' };

beforeAll(() => {
  globalThis.requestIdleCallback = (callback) => {
    callback({ didTimeout: false, timeRemaining: () => 1 });
    return 0;
  };
});
beforeEach(() => jest.clearAllMocks());

function logIn(user: object | null) {
  fillStore({ getState: () => ({ Auth: { user } }) } as never);
}

describe('monitor events', () => {
  const device = { deviceid: 'handheld', versionCode: '8.3', env: 'UAT' };
  const nobody = { ...device, userId: 'empty_user_id', mobile: 'empty_mobile', role: 'empty_role' };
  const user = { id: 7, mobile: '98', role: 'PICKER' };

  it('carry who is logged in, from before the store exists', () => {
    recordNREvent(event);
    logIn(null);
    recordNREvent({ ...event, role: 'own', orderId: undefined });
    logIn(user);
    recordNREvent(event);
    expect(record.mock.calls.map(([, , attributes]) => attributes)).toEqual([
      nobody,
      { ...nobody, role: 'own' },
      { ...device, ...user, userId: '7', id: undefined },
    ]);
  });

  it('measure one page at a time', () => {
    stopPerfMarker('HOME');
    startPerfMarker('RTV_HOME');
    startPerfMarker('HOME');
    stopPerfMarker('RTV_HOME');
    expect(record).not.toHaveBeenCalled();
    stopPerfMarker('HOME');
    stopPerfMarker('HOME');
    expect(record.mock.calls.map(([, name]) => name)).toEqual(['tl_retails_tasks_page_load_time_HOME']);
  });
});

describe('analytics events', () => {
  const tail = ['handheld', '8.3'];
  it.each<[string, object | null, InstrumentationEvent, unknown[]]>([
    [
      'defaults',
      null,
      { screen_name: 'home', event: 'click' },
      ['1.0.1', '-', '-', -1, '', '-', '', 'click', 'home', '-', ...tail],
    ],
    [
      'own values, even empty ones',
      { id: 7, mappedStores: ['12', '40'] },
      { object_name: 'bill', object_value: 'x', context: '' },
      ['1.0.1', 'bill', 'x', -1, '7', '12', '', '', '', '', ...tail],
    ],
    [
      'a record, as text without its secrets',
      null,
      { object_value: { user: { id: 7, tid: 'token' } } },
      ['1.0.1', '-', '{"user":{"id":7}}', -1, '', '-', '', '', '', '-', ...tail],
    ],
  ])('%s', (_name, user, sent, values) => {
    logIn(user);
    recordGTMEvent(sent);
    expect(AnalyticsModule.LogEventV2).toHaveBeenCalledWith(...values);
  });

  it('send no value where the caller leaves screen and context out', () => {
    logIn(null);
    logGTMEvent({ objectName: 'scan' });
    const values = ['1.0.1', 'scan', '-', -1, '', '-', '', 'click', undefined, undefined, ...tail];
    expect(AnalyticsModule.LogEventV2).toHaveBeenCalledWith(...values);
  });
});

it('keeps tokens and codes out of reported records, however deep', () => {
  const login = {
    user: { id: 1, tid: 't', sid: 's' },
    headers: { 'x-tid': 't' },
    return_otp: 1234,
    isOtp: true,
  };
  expect(reportText(login)).toBe('{"user":{"id":1},"headers":{},"isOtp":true}');
  const told = { worker: JSON.stringify(login), note: '{later}', count: '3' };
  expect(reportText(told)).toBe(JSON.stringify({ ...told, worker: reportText(login) }));
  LoggerUtil.logErrorEvent({ status: 400, data: login });
  const reported = { status: 400, data: { user: { id: 1 }, headers: {}, isOtp: true } };
  expect(errorMonitor.captureException).toHaveBeenCalledWith(reported);
});

it('reports of a saved part of the state what is its own', () => {
  expect(reportText({ severity: 'low', _persist: { version: -1, rehydrated: true } })).toBe(
    '{"severity":"low"}',
  );
});

it('ends only an interaction that runs', () => {
  const messages = jest.spyOn(LoggerUtil, 'logErrorMessage');
  const sent = jest.spyOn(LoggerUtil, 'logAnalyticsEventFirebase').mockResolvedValue();
  LoggerUtil.endInteraction('LOGIN');
  LoggerUtil.startInteraction('LOGIN');
  LoggerUtil.endInteraction('LOGIN');
  LoggerUtil.endInteraction('LOGIN');
  expect(sent).toHaveBeenCalledTimes(1);
  expect(messages.mock.calls).toEqual(Array(2).fill(['Cannot end un-started Interaction: LOGIN']));
});

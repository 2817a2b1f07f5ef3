import { answerControl } from './controls';
import { openSession } from './domains/people';
import { answerRequest } from './guard';
import type { Request } from './http';
import { Pod } from './pod';

const makePod = () => {
  const pod = new Pod('http://127.0.0.1:1');
  const login = openSession(pod, '9000000001', 'PICKER');
  const tid = login?.tid ?? '';
  return {
    pod,
    tid,
    pickerHeaders: { 'x-tid': tid, app_version: '8.3.0', 'x-device-id': 'h1', platform: 'android' },
  };
};

const request = (line: string, headers: Request['headers'], body?: unknown): Request => {
  const [method = '', address = ''] = line.split(' ');
  const { pathname, searchParams } = new URL(address, 'http://pod');
  return { method, path: pathname, query: searchParams, headers, body };
};

const control = (pod: Pod, line: string, body?: unknown) =>
  answerControl(pod, request(line.replace(' ', ' /pod/'), {}, body));

const ON_OFF = 'POST /picker/api/v1/zuno-picker/2207/on-off';
const DETAILS = 'GET /picker/api/v1/zuno-picker/store/2207/details';

describe('a request that breaks the protocol is refused, noted and changes nothing', () => {
  const { pod, tid, pickerHeaders } = makePod();
  const ended = openSession(pod, '9000000001', 'PICKER')?.tid ?? '';
  pod.state.people.ended[ended] = pod.now() - 60_000;
  const { platform: _, ...withoutPlatform } = pickerHeaders;

  test.each([
    ['an unknown path', 'POST /picker/api/v1/zuno-picker/2207/onoff', pickerHeaders, { action: 'OFF' }, 404],
    [
      'the wrong gateway',
      'POST /tasks/api/v1/zuno-picker/2207/on-off',
      pickerHeaders,
      { action: 'OFF' },
      404,
    ],
    ['the wrong method', ON_OFF.replace('POST', 'PUT'), pickerHeaders, { action: 'OFF' }, 405],
    ['a missing header', ON_OFF, withoutPlatform, { action: 'OFF' }, 400],
    ['a wrong header', ON_OFF, { ...pickerHeaders, platform: 'web' }, { action: 'OFF' }, 400],
    ['the header set of another gateway', ON_OFF, { tid, app_version: '8.3.0' }, { action: 'OFF' }, 400],
    ['an empty token', ON_OFF, { ...pickerHeaders, 'x-tid': '' }, { action: 'OFF' }, 401],
    ['a session that was logged out', ON_OFF, { ...pickerHeaders, 'x-tid': ended }, { action: 'OFF' }, 401],
    ['a wrong value in the body', ON_OFF, pickerHeaders, { action: 'CLOSED' }, 400],
    ['a further member in the body', ON_OFF, pickerHeaders, { action: 'OFF', store: 1 }, 400],
    ['a query that does not belong there', `${ON_OFF}?force=true`, pickerHeaders, { action: 'OFF' }, 400],
  ])('%s', async (_name, line, headers, body, status) => {
    const { reply, note } = await answerRequest(pod, request(line, headers, body));
    expect(reply?.status).toBe(status);
    expect(note).toBeTruthy();
    expect(pod.state.storeStatus.store_status).toBe('ON');
  });
});

test('requests under way while the worker logs out are refused without a note', async () => {
  const { pod, pickerHeaders } = makePod();
  const logout = request('POST /front/api/v1/zuno-picker/logout', pickerHeaders);
  expect(await answerRequest(pod, logout)).toMatchObject({ reply: { status: 200 } });
  const poll = await answerRequest(pod, request(DETAILS, pickerHeaders));
  expect(poll).toMatchObject({ reply: { status: 401 } });
  expect(poll.note).toBeUndefined();
});

test('scripted answers come first, as often as they say, and may lose the request or its answer', async () => {
  const { pod, pickerHeaders } = makePod();
  await control(pod, 'POST answers', [
    { path: '/api/v1/zuno-picker/store/*', status: 500, body: { message: 'Down' }, times: 2 },
    { path: '/api/v1/zuno-picker/2207/on-off', drop: 'request' },
    { path: '/api/v1/zuno-picker/2207/on-off', drop: 'answer' },
  ]);
  const statusOf = async (line: string, body?: unknown) =>
    (await answerRequest(pod, request(line, pickerHeaders, body))).reply?.status;

  expect([await statusOf(DETAILS), await statusOf(DETAILS), await statusOf(DETAILS)]).toEqual([
    500, 500, 200,
  ]);
  expect(await statusOf(ON_OFF, { action: 'OFF' })).toBeUndefined();
  expect(pod.state.storeStatus.store_status).toBe('ON');
  expect(await statusOf(ON_OFF, { action: 'OFF' })).toBeUndefined();
  expect(pod.state.storeStatus.store_status).toBe('OFF');
});

test('a patch of the state is worked in whole or not at all', async () => {
  const { pod } = makePod();
  const patch = { storeStatus: { store_status: 'OFF', categories: null }, orders: { byId: 'none' } };
  expect(() => control(pod, 'PATCH state', patch)).toThrow('state.orders.byId must stay a record');
  expect(pod.state.storeStatus).toMatchObject({ store_status: 'ON', categories: [{ id: 1 }] });

  await control(pod, 'PATCH state', { storeStatus: patch.storeStatus });
  expect(pod.state.storeStatus.store_status).toBe('OFF');
  expect(pod.state.storeStatus).not.toHaveProperty('categories');
  expect(Object.keys(pod.state.orders.byId).length).toBeGreaterThan(5);
});

test('a reset undoes whatever a journey has changed', () => {
  const { pod } = makePod();
  const flows = pod.state.remoteConfiguration.NATIVE_WEBVIEW_CONFIG;
  if (flows) flows.isPickerTimerEnabled = false;
  pod.reset();
  expect(pod.state.remoteConfiguration.NATIVE_WEBVIEW_CONFIG?.isPickerTimerEnabled).toBe(true);
});

test('a request that is still delayed at a reset leaves the fresh store alone', async () => {
  jest.useFakeTimers();
  const { pod, pickerHeaders } = makePod();
  pod.answers = [{ path: '*/on-off', delayMs: 1000 }];
  void answerRequest(pod, request(ON_OFF, pickerHeaders, { action: 'OFF' }));
  pod.reset();
  await jest.runAllTimersAsync();
  jest.useRealTimers();
  expect(pod.state.storeStatus.store_status).toBe('ON');
});

test('of two pickers who begin the same order, the second is refused', async () => {
  const { pod, tid, pickerHeaders } = makePod();
  const other = openSession(pod, '9000000005', 'PICKER')?.tid;
  const order = { accepted: true, acknowledgeAt: pod.now(), role: 'PICKER', orderJobId: '412001' };
  const answers: unknown[] = [];
  for (const token of [tid, other, tid]) {
    const headers = { ...pickerHeaders, 'x-tid': token };
    const begin = request('POST /picker/api/v1/zuno-picker/job/412001/ack-order', headers, order);
    answers.push((await answerRequest(pod, begin)).reply?.body);
  }
  expect(answers).toMatchObject([{ statusCode: 0 }, { statusCode: 1 }, { statusCode: 0 }]);
});

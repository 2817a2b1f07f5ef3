import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { runInThisContext } from 'node:vm';
import { keepAsking } from '@/core/requests/repetition';
import { analyticsSink } from '@/platform/analyticsSink';
import { errorMonitor } from '@/platform/errorMonitor';
import { isFromEndedLogin, sendRequest } from './networkModule';
import { HTTPMethod } from './networkTypes';
import { NetworkModule } from './olderTriage';
import { clientWrapper } from './taskServiceClients';

jest.mock('@/platform/analyticsSink', () => ({
  analyticsSink: { logEvent: jest.fn(async () => undefined) },
}));
jest.mock('@/platform/errorMonitor', () => ({
  errorMonitor: { captureException: jest.fn(), captureMessage: jest.fn(), addBreadcrumb: jest.fn() },
}));

type Answer = (response: ServerResponse, request: IncomingMessage) => void;

const json =
  (status: number, body: unknown): Answer =>
  (response) => {
    response.writeHead(status, { 'content-type': 'application/json', 'x-tid': 'secret' });
    response.end(JSON.stringify(body));
  };
const drop: Answer = (response) => response.destroy();
const silence: Answer = () => arrived();
const halfBody: Answer = (response) => {
  response.writeHead(200);
  response.write('{"statusCode"');
  arrived();
};

/** Answers in turn; the last one stays. */
let answers: Answer[] = [];
let requests = 0;
let arrived: () => void = () => undefined;
const server = createServer((request, response) => {
  requests += 1;
  (answers.length > 1 ? answers.shift() : answers[0])?.(response, request);
});
let host = '';

beforeAll(async () => {
  // Node's own `fetch`: the test environment has put a mocked native module in its place.
  globalThis.fetch = runInThisContext('fetch');
  await new Promise<void>((resolve) => {
    server.listen(0, '127.0.0.1', resolve);
  });
  host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
beforeEach(() => {
  jest.clearAllMocks();
  requests = 0;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

const request = { url: '/task?otp=1234', method: HTTPMethod.GET, headers: { tid: 'secret' } };
const ok = json(200, { statusCode: 0 });

/** Lets the request's own timer fire once the server has the request. */
async function runOut(pending: Promise<unknown>) {
  await new Promise<void>((resolve) => {
    arrived = resolve;
  });
  jest.advanceTimersByTime(10000);
  return pending;
}

describe('fetchWithRetry', () => {
  it.each([
    ['GET', [drop, drop, ok], 200, 3],
    ['GET', [drop, drop, drop, ok], 'rejects', 3],
    ['PUT', [drop, ok], 200, 2],
    ['POST', [drop, ok], 'rejects', 1],
    ['PATCH', [drop, ok], 'rejects', 1],
    ['GET', [json(500, {}), ok], 500, 1],
  ] as const)('%s %#', async (method, scripted, outcome, sent) => {
    answers = [...scripted];
    const result = NetworkModule.fetchWithRetry({ ...request, host, method }).then(
      ({ status }) => status,
      () => 'rejects',
    );
    expect([await result, requests]).toEqual([outcome, sent]);
  });
});

it('resolves with a body that is no JSON, and reports a failure without query and tokens', async () => {
  answers = [
    (response) => {
      response.writeHead(502, { 'x-tid': 'secret' });
      response.end('<html>');
    },
  ];
  await expect(NetworkModule.fetch({ ...request, host })).resolves.toMatchObject({ status: 502, data: {} });
  const [name, report] = jest.mocked(analyticsSink.logEvent).mock.calls[0] ?? [];
  expect(name).toBe('API_RESPONSE_ERROR');
  expect(report).toMatchObject({ data: { status: 502, requestUrl: '/task' } });
  expect(JSON.stringify(report)).not.toMatch(/secret|1234/);
});

it('takes the refusal of a request without a token for no login’s end', async () => {
  answers = [json(401, {})];
  const refusals = (tid: string) =>
    Promise.all([
      sendRequest({ ...request, host, headers: { 'x-tid': tid } }),
      clientWrapper().get(`${host}/task`, { headers: { tid } }),
    ]);
  expect((await refusals('')).map(isFromEndedLogin)).toEqual([true, true]);
  expect((await refusals('secret')).map(isFromEndedLogin)).toEqual([false, false]);
});

it('takes the body null for an empty record', async () => {
  answers = [json(500, null)];
  expect((await NetworkModule.fetch({ ...request, host })).data).toEqual({});
  expect((await clientWrapper().get(`${host}/task`))?.data).toEqual({});
});

describe('with a server that falls silent', () => {
  beforeEach(() =>
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] }),
  );
  afterEach(() => jest.useRealTimers());

  it.each([
    ['before the answer', silence],
    ['in the middle of the body', halfBody],
  ])('gives up %s and says so', async (_when, answer) => {
    answers = [answer];
    const pending = sendRequest({ ...request, host });
    await expect(runOut(pending)).resolves.toMatchObject({ status: 0, error: { name: 'AbortError' } });
    expect(errorMonitor.captureMessage).toHaveBeenCalledWith('API_TIMEOUT', undefined);
  });

  it('takes an answer that came while the app was away', async () => {
    const held = new Promise<ServerResponse>((resolve) => {
      answers = [(response) => resolve(response)];
    });
    const pending = sendRequest({ ...request, host });
    const response = await held;
    // The worker comes back: what was due meanwhile is due at once.
    jest.setSystemTime(Date.now() + 60_000);
    jest.advanceTimersByTime(10_000);
    response.end(JSON.stringify({ statusCode: 0 }));
    await expect(pending).resolves.toMatchObject({ status: 200, data: { statusCode: 0 } });
  });

  it('rejects an upload with 408', async () => {
    answers = [silence];
    const pending = NetworkModule.clientFetch({ ...request, host, method: HTTPMethod.POST, body: {} });
    const failure = pending.catch((error) => error);
    await expect(runOut(failure)).resolves.toMatchObject({
      status: 408,
      data: { message: 'Request Timeout' },
    });
  });
});

it.each([
  ['refused', json(413, 'too large'), { status: 413, data: { error: 'too large' } }],
  ['lost', drop, { status: 500, data: { error: '-' } }],
])('rejects an upload that was %s', async (_how, answer, failure) => {
  answers = [answer];
  const pending = NetworkModule.clientFetch({ ...request, host, method: HTTPMethod.POST, body: {} });
  await expect(pending).rejects.toMatchObject(failure);
});

it('reports the body of a failed answer without its tokens, and hands it on whole', async () => {
  const body = { statusMessage: 'broken', tid: 'secret', data: { user: { otp: 'secret' } } };
  answers = [json(500, body)];
  const answer = await clientWrapper().get(`${host}/task`);
  const upload = NetworkModule.clientFetch({ ...request, host, method: HTTPMethod.POST, body: {} });
  await expect(upload).rejects.toMatchObject({ data: { error: body } });
  expect(answer.data).toEqual(body);

  const reports = JSON.stringify([
    jest.mocked(analyticsSink.logEvent).mock.calls,
    jest.mocked(errorMonitor.addBreadcrumb).mock.calls,
  ]);
  expect(reports.match(/broken/g)).toHaveLength(3);
  expect(reports).not.toContain('secret');
});

describe('task-service clients', () => {
  it.each([
    ['plain', false, 'get', [json(404, { msg: 'gone' })], 404, 1],
    ['plain', false, 'get', [drop, ok], 0, 1],
    ['retrying', true, 'get', [drop, json(503, {}), ok], 200, 3],
    ['retrying', true, 'get', [drop], 0, 4],
    ['retrying', true, 'post', [drop, ok], 0, 1],
  ] as const)('%s %#', async (_name, isRetrying, method, scripted, status, sent) => {
    answers = [...scripted];
    const answer = await clientWrapper(isRetrying)[method](`${host}/task?otp=1234`);
    expect([answer.status, requests]).toEqual([status, sent]);
    expect(analyticsSink.logEvent).toHaveBeenCalledTimes(status === 200 ? 0 : 1);
  });

  it('wake all reads that wait, once what has failed gets an answer', async () => {
    answers = [json(503, {}), ok];
    await clientWrapper().get(`${host}/task`);
    const ask = jest.fn();
    const stopAsking = keepAsking(ask);
    await clientWrapper().get(`${host}/task`);
    expect(ask).toHaveBeenCalledTimes(1);
    stopAsking();
  });
});

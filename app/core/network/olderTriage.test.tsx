import { act, render, screen } from '@testing-library/react-native';
import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { countLogouts, markLogout } from './logouts';
import { handleAccessRefusal, setTriageActions } from './networkModule';
import type { ApiResponse } from './networkTypes';
import { handleApiResponse, NetworkModule, type TriageOptions } from './olderTriage';

jest.mock('@/platform/networkState', () => ({ fetchNetworkState: async () => ({ isConnected: false }) }));
jest.mock('@/platform/errorMonitor');

const answer = (status: number, data: object): ApiResponse => ({ status, data, url: '/job' });
const messages = { message: '', statusMessage: 'second', msg: 'third' };

const dispatch = jest.fn((action) => action);
const callbackFn = jest.fn();
const errCallback = jest.fn();

beforeAll(() => {
  jest.useFakeTimers();
  const action = (type: string) => () => ({ type }) as never;
  setTriageActions({ onAuthRevoked: action('revoked'), onAppObsolate: action('obsolete') });
});
beforeEach(async () => {
  jest.clearAllMocks();
  await render(<BottomSnackBarHost />);
});
afterEach(() => act(() => jest.advanceTimersByTime(10000)));

describe('handleAPIResponse', () => {
  const ok = { statusCode: 0, data: { id: 7 } };
  const refused = { statusCode: 1, ...messages };
  type Case = [
    string,
    ApiResponse | undefined,
    Partial<TriageOptions<unknown, unknown>>,
    { success?: unknown[]; error?: unknown[]; toast?: string; dispatched?: string },
  ];
  const own = { showErrMsgFromResponse: true };
  it.each<Case>([
    ['no answer', undefined, own, { error: [], toast: 'fixed' }],
    ['no answer, silent', undefined, { hideToast: true }, { error: [] }],
    ['success', answer(200, ok), {}, { success: [ok] }],
    ['revoked login', answer(401, messages), own, { dispatched: 'revoked' }],
    ['obsolete app', answer(403, messages), own, { dispatched: 'obsolete' }],
    ['500', answer(500, refused), {}, { error: ['second', 1], toast: 'fixed' }],
    ['500 in the server’s words', answer(500, refused), own, { error: ['second', 1], toast: 'second' }],
    [
      '500 with a record for words',
      answer(500, { ...refused, message: { code: 5 } }),
      own,
      { error: ['second', 1], toast: 'second' },
    ],
    ['500, silent', answer(500, refused), { hideToast: true }, { error: ['second', 1] }],
    ['no JSON', answer(200, {}), own, { error: [''] }],
    ['refusal', answer(200, refused), { hideToast: true }, { error: ['second'], toast: 'fixed' }],
    ['refusal, silent', answer(200, refused), { hideToastOnSuccess: true }, { error: ['second'] }],
    [
      'refusal with its body',
      answer(200, refused),
      { getDataFronNonZeroStatusCode: true, ...own },
      { error: ['second', 1, refused], toast: 'second' },
    ],
  ])('%s', async (_name, response, options, expected) => {
    await act(() =>
      NetworkModule.handleAPIResponse({
        response,
        dispatch,
        callbackFn,
        errCallback,
        errorMessage: 'fixed',
        ...options,
      }),
    );
    expect(callbackFn.mock.calls).toEqual(expected.success ? [expected.success] : []);
    expect(errCallback.mock.calls).toEqual(expected.error ? [expected.error] : []);
    expect(dispatch.mock.calls).toEqual(expected.dispatched ? [[{ type: expected.dispatched }]] : []);
    if (expected.toast) screen.getByText(expected.toast);
    else expect(screen.queryByRole('alert')).toBeNull();
  });
});

it('takes an answer without data for a failure unless the caller expects none', async () => {
  const response = answer(200, { statusCode: 0 });
  await act(() => handleApiResponse(response, dispatch, callbackFn, 'fixed', errCallback));
  expect([callbackFn.mock.calls.length, errCallback.mock.calls]).toEqual([0, [[]]]);
  await act(() => handleApiResponse(response, dispatch, callbackFn, '', errCallback, '', {}, true));
  expect(callbackFn).toHaveBeenCalledWith(response.data);
});

it('logs out once for the 401s of one login, and leaves the next login alone', () => {
  const late = { ...answer(401, {}), logoutsBefore: countLogouts() };
  expect(handleAccessRefusal(late, dispatch)).toBe(true);
  markLogout();
  expect(handleAccessRefusal(late, dispatch)).toBe(true);
  expect(dispatch).toHaveBeenCalledTimes(1);
  handleAccessRefusal({ ...late, logoutsBefore: countLogouts() }, dispatch);
  expect(dispatch).toHaveBeenCalledTimes(2);
});

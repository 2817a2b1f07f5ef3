import { act, render, screen } from '@testing-library/react-native';
import { BottomSnackBarHost, hideBottomSnackBar } from '@/components/theme/BottomSnackBar';
import { markLogout } from '@/core/network/logouts';
import { sendRequest } from '@/core/network/networkModule';
import type { ApiRequest } from '@/core/network/networkTypes';
import { handleApiResponse, NetworkModule } from '@/core/network/olderTriage';
import { errorMonitor } from '@/platform/errorMonitor';
import { deliverAnswer } from './deliverAnswer';

jest.mock('@/platform/networkState', () => ({ fetchNetworkState: async () => ({ isConnected: false }) }));
jest.mock('@/platform/errorMonitor');

const request: ApiRequest = { host: '', url: '/job', method: 'GET' };
const ok = { statusCode: 0, data: { id: 7 } };
const answerWith = (body: object | 'nothing') =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (body === 'nothing') throw new TypeError('Network request failed');
    return new Response(JSON.stringify(body));
  });

const dispatch = jest.fn();
const onSuccess = jest.fn();
const onError = jest.fn();

beforeEach(() => jest.clearAllMocks());

it.each([
  ['a success', ok, ok],
  ['the further accepted code', { statusCode: 5 }, { statusCode: 5 }],
  ['a refusal', { statusCode: 1 }, false],
  ['no answer', 'nothing', null],
] as const)('resolves with the outcome of %s, also when a callback throws', async (_name, body, outcome) => {
  answerWith(body);
  const fault = new Error('in the callback');
  const callback = jest.fn(() => {
    throw fault;
  });
  const handling = { dispatch, onSuccess: callback, onError: callback, acceptedCode: 5 };
  expect(await deliverAnswer(NetworkModule.fetch(request), handling)).toEqual(outcome);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(errorMonitor.captureException).toHaveBeenCalledWith(fault);
});

it.each([
  ['a refusal in the server’s words', { statusCode: 1, msg: 'On hold' }, 'On hold', 'On hold', 200],
  ['a refusal without words', { statusCode: 1 }, 'Refused', undefined, 200],
  ['an answer without the data that is needed', { statusCode: 0 }, 'Refused', undefined, 200],
  ['no answer', 'nothing', 'No answer', undefined, 0],
] as const)('tells of %s', async (_name, body, message, toast, status) => {
  await render(<BottomSnackBarHost />);
  answerWith(body);
  await act(() =>
    deliverAnswer(sendRequest(request), {
      onSuccess,
      onError,
      failureText: 'Refused',
      noAnswerText: 'No answer',
      showToast: true,
      needsData: true,
    }),
  );
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onError.mock.calls).toEqual([[message, expect.objectContaining({ status })]]);
  expect(errorMonitor.captureException).toHaveBeenCalledTimes(status ? 0 : 1);
  if (toast) screen.getByText(toast);
  else expect(screen.queryByRole('alert')).toBeNull();
  act(hideBottomSnackBar);
});

it.each([
  ['a success', ok],
  ['a refusal', { statusCode: 1, message: 'Refused' }],
  ['a failure without an answer', 'nothing'],
] as const)('keeps %s of an ended login from the next worker', async (_name, body) => {
  await render(<BottomSnackBarHost />);
  answerWith(body);
  const outcomes = Promise.all([
    deliverAnswer(NetworkModule.fetchWithRetry(request), { dispatch, onSuccess, onError, showToast: true }),
    sendRequest(request).then((response) =>
      NetworkModule.handleAPIResponse({
        response,
        dispatch,
        callbackFn: onSuccess,
        errCallback: onError,
        errorMessage: 'Failed',
      }),
    ),
    sendRequest(request).then((response) =>
      handleApiResponse(response, dispatch, onSuccess, 'Failed', onError),
    ),
  ]);
  markLogout();
  await act(async () => expect(await outcomes).toEqual([false, undefined, undefined]));
  expect([onSuccess.mock.calls, onError.mock.calls]).toEqual([[], []]);
  expect(screen.queryByRole('alert')).toBeNull();
});

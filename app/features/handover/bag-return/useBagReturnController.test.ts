import { act, renderHook } from '@testing-library/react-native';
import { fetchBagReturnAPI } from '../handoverService';
import { useBagReturnController } from './useBagReturnController';

jest.mock('@/core/store/storeHooks', () => ({ useDispatchWrapper() {}, useSelectorWrapper() {} }));
jest.mock('@/core/logging/analyticsEvents', () => ({ recordGTMEvent() {} }));
jest.mock('@/core/navigation/useCloseScreen', () => ({ useCloseScreen() {} }));
jest.mock('../handoverService', () => ({ fetchBagReturnAPI: jest.fn() }));

// A camera that came back under the success view would read the same bag again, and return it twice.
test.each([
  ['stays off once the bag is back', true, 'SCAN_SUCCESS'],
  ['comes back when the request ends without an outcome, as after HTTP 403', false, 'CAMERA_OPEN'],
])('the camera %s', async (_name, isAccepted, view) => {
  let answer = () => {};
  jest.mocked(fetchBagReturnAPI).mockImplementation(async (_tid, _code, _dispatch, onSuccess) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    if (isAccepted) onSuccess({ statusCode: 0 });
  });
  const { result } = renderHook(useBagReturnController);
  act(() => result.current.scan('RUB-000404'));
  expect(result.current.view).toBe('LOADING');
  await act(async () => answer());
  expect(result.current.view).toBe(view);
});

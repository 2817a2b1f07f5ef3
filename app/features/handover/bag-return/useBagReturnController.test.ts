import { act, renderHook } from '@testing-library/react-native';
import { fetchBagReturnAPI } from '../handoverService';
import { useBagReturnController } from './useBagReturnController';

jest.mock('@/core/store/storeHooks', () => ({ useDispatchWrapper() {}, useSelectorWrapper() {} }));
jest.mock('@/core/logging/screenEvents', () => ({ createScreenEvents: () => ({ logImpression() {} }) }));
jest.mock('@/core/navigation/useCloseScreen', () => ({ useCloseScreen() {} }));
jest.mock('../handoverService', () => ({ fetchBagReturnAPI: jest.fn() }));

/** Scans a bag. What it gives ends the request: with a success, or without an outcome, as HTTP 403 does. */
function scanBag() {
  let end = (_isAccepted: boolean) => {};
  jest.mocked(fetchBagReturnAPI).mockImplementation(async (_tid, _code, _dispatch, onSuccess) => {
    const isAccepted = await new Promise<boolean>((resolve) => {
      end = resolve;
    });
    if (isAccepted) onSuccess({ statusCode: 0 });
    return false;
  });
  const { result } = renderHook(useBagReturnController);
  act(() => result.current.scan('RUB-000404'));
  expect(result.current.view).toBe('LOADING');
  return { result, end: (isAccepted: boolean) => act(async () => end(isAccepted)) };
}

// An open camera would read the same bag again, and return it twice.
test.each([
  ['was accepted', true, 'SCAN_SUCCESS'],
  ['ended without an outcome', false, 'SCAN_ERROR'],
])('the camera stays off after a scan that %s', async (_name, isAccepted, view) => {
  const { result, end } = scanBag();
  await end(isAccepted);
  expect(result.current.view).toBe(view);
});

test('the code of the next bag stays typed until it can be sent', async () => {
  const { result, end } = scanBag();
  act(() => {
    result.current.input.setCameraState('ENTER_MANUAL_VIEW');
    result.current.input.setQrCodeText('RUB-000170');
  });
  act(() => result.current.input.onBarcodeScan('RUB-000170'));
  expect(result.current.view).toBe('ENTER_MANUAL_VIEW');
  await end(false);
  expect(result.current.view).toBe('ENTER_MANUAL_VIEW');
  expect(result.current.input.qrCodeText).toBe('RUB-000170');
});

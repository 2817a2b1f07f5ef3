import type { Photo } from '@/platform/CameraView';
import { CameraModules } from '@/platform/hostModules';
import { performanceMonitor } from '@/platform/performanceMonitor';
import { emptyCacheDirectory, getImageBinaryData, handleImageCapture } from './photoUtils';

jest.mock('@/platform/hostModules', () => ({
  AnalyticsModule: { LogEventV2: jest.fn() },
  CameraModules: { emptyCacheFolder: jest.fn() },
}));
jest.mock('@/platform/performanceMonitor', () => ({
  performanceMonitor: { recordCustomEvent: jest.fn(), recordError: jest.fn() },
}));

globalThis.requestIdleCallback = () => 0;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.clearAllMocks();
  jest.useRealTimers();
});

const reportedErrors = () =>
  jest.mocked(performanceMonitor.recordCustomEvent).mock.calls.map(([, name, { error }]) => [name, error]);

test('a photo is handed over as a data URI, taken with the options of the caller over the usual ones', async () => {
  const takePhoto = jest.fn(async () => ({ base64: 'AQID', uri: 'file:///1.jpg' }));
  const onCaptured = jest.fn();
  expect(await handleImageCapture(takePhoto, { width: 1080 }, onCaptured)).toEqual({ hasError: false });
  expect(takePhoto).toHaveBeenCalledWith({ quality: 0.8, width: 1080 });
  expect(onCaptured.mock.calls).toEqual([['data:image/jpeg;base64,AQID', false, 'file:///1.jpg']]);
});

test.each<[string, (() => Promise<Photo>) | undefined, string]>([
  ['no camera', undefined, 'Camera Ref not found'],
  ['a file without its data', async () => ({ uri: 'file:///1.jpg' }), 'Camera image uri missing'],
  ['a camera that fails', () => Promise.reject(new Error('Busy')), 'Busy'],
  ['a camera that fails without a word', () => Promise.reject(new Error()), 'Some Error Occured'],
])('%s is a failed capture', async (_case, takePhoto, error) => {
  const onCaptured = jest.fn();
  expect(await handleImageCapture(takePhoto, {}, onCaptured)).toEqual({ hasError: true });
  expect(onCaptured.mock.calls).toEqual([['', true, '']]);
  expect(reportedErrors()).toEqual([['CAMERA_IMAGE_CAPTURE_ERROR', error]]);
});

test('a data URI becomes its bytes, with or without the prefix; what is none becomes an error', () => {
  const bytes = { binaryData: Uint8Array.of(1, 2, 255), dataSizeInKB: 3 / 1024 };
  expect(getImageBinaryData('data:image/jpeg;base64,AQL/')).toEqual(bytes);
  expect(getImageBinaryData('AQL/')).toEqual(bytes);
  expect(getImageBinaryData('')).toBeUndefined();
  expect(reportedErrors()).toEqual([]);
  expect(getImageBinaryData('no photo!')).toEqual({ err: expect.anything() });
  expect(reportedErrors()).toEqual([['IMAGE_URI_CONVERSION_ERROR', expect.any(String)]]);
});

test('an order’s photo folder is asked for three times at most', async () => {
  const emptyFolder = jest.mocked(CameraModules.emptyCacheFolder).mockRejectedValue(new Error('Locked'));
  emptyCacheDirectory('order 1');
  await jest.advanceTimersByTimeAsync(499);
  expect(emptyFolder).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(10000);
  expect(emptyFolder.mock.calls).toEqual([['order 1'], ['order 1'], ['order 1']]);
});

test('a missing native module is reported, not thrown', () => {
  jest.mocked(CameraModules.emptyCacheFolder).mockImplementation(() => {
    throw new Error('No such module');
  });
  emptyCacheDirectory('order 1');
  expect(reportedErrors()).toEqual([['FAILED_TO_CLEAR_CACHE_FOLDER', expect.any(String)]]);
  expect(performanceMonitor.recordError).toHaveBeenCalledTimes(1);
});

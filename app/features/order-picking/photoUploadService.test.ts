import axios from 'axios';
import { makeFileForm } from '@/platform/fileForm';
import { getTotalImagesSize, triggerSubmitClickEvent } from './photoRules';
import { imageUploadPromiseAllApi } from './photoUploadService';
import type { CapturedImage } from './types';

jest.mock('@/core/store/store', () => ({ store: { getState: () => ({ Auth: { tid: 't', user: null } }) } }));
jest.mock('@/platform/fileForm');
jest.mock('@/platform/analyticsSink', () => ({ analyticsSink: { logEvent: async () => undefined } }));

const photos: CapturedImage[] = ['a', 'b', 'c'].map((id) => ({ id, dataUri: `/${id}.jpg`, size: 60.25 }));
const partNames = () => jest.mocked(makeFileForm).mock.calls.map(([, part]) => part.name);

/** One answer a photo, in turn; nothing: the server can't be reached. */
function answerWith(...answers: ({ status: number; data?: unknown } | undefined)[]) {
  axios.defaults.adapter = async (config) => {
    const answer = answers.shift();
    if (!answer) throw new axios.AxiosError('Network Error');
    return { data: '', statusText: '', headers: {}, config, ...answer };
  };
}

beforeEach(() => {
  jest.clearAllMocks();
  globalThis.requestIdleCallback = () => 0;
  jest.mocked(makeFileForm).mockImplementation(async () => new FormData());
});

const ok = { status: 200, data: { statusCode: 0 } };

it.each<[string, Parameters<typeof answerWith>, 'uploaded' | 'failed']>([
  ['every photo', [ok, { status: 201 }, { status: 204 }], 'uploaded'],
  ['all but one, which the server refuses', [ok, { status: 200, data: { statusCode: 1 } }, ok], 'failed'],
  ['all but one, which gets no answer', [ok, undefined, ok], 'failed'],
])('uploads %s', async (_name, answers, outcome) => {
  answerWith(...answers);
  const onSuccess = jest.fn();
  const onError = jest.fn();
  await imageUploadPromiseAllApi(onSuccess, onError, photos, '412001');
  expect(onSuccess.mock.calls).toEqual(outcome === 'uploaded' ? [[]] : []);
  expect(onError.mock.calls).toEqual(outcome === 'failed' ? [[false]] : []);
  expect(new Set(partNames()).size).toBe(photos.length);
});

it('takes a photo that can’t be read for a failed upload', async () => {
  answerWith(ok, ok, ok);
  jest.mocked(makeFileForm).mockRejectedValueOnce(new Error('No such file'));
  const onSuccess = jest.fn();
  const onError = jest.fn();
  await imageUploadPromiseAllApi(onSuccess, onError, photos, '412001');
  expect([onSuccess, onError].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

it('adds up the sizes', () => {
  expect(getTotalImagesSize(photos)).toBe(180.75);
  expect(triggerSubmitClickEvent(photos, 'ok')['memory(kb)']).toBe('180.75');
});

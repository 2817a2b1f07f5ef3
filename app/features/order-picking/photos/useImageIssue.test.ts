import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import type { ImageIssueAnswer } from '../photoUploadService';
import { useImageIssue } from './useImageIssue';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'report-1' }));
jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PENDING = { imageUploadIssueDetails: { status: ReviewState.PENDING } };

/** The manager's word, or the HTTP status of the answer that has none; 0 is no answer. */
let status: ImageIssueAnswer['data'] | number;
const confirmWithoutPhotos = jest.fn();

const poll = () => act(() => jest.advanceTimersByTimeAsync(DEFAULT_POLL_TIMER));

/** A picker who has reported that he can't take photos. */
async function waitForManager() {
  const { result } = renderHook(() => {
    const [isWaiting, setWaiting] = useState(false);
    const issue = useImageIssue({
      orderJobId: '412001',
      async getImageIssueStatus(onSuccess, onError) {
        if (typeof status === 'number') onError('', { data: {}, status, url: '' });
        else onSuccess({ data: status });
        return {};
      },
      async reportImageIssue(onSuccess) {
        onSuccess();
        return {};
      },
      isCameraOpen: false,
      hasPhotos: false,
      isWaiting,
      setWaiting,
      confirmWithoutPhotos,
      report() {},
    });
    return { ...issue, isWaiting };
  });
  await act(async () => result.current.handleReportIssue());
  return result;
}

it('lets the picker go on when the issue that he waits for is gone, but not before it is listed', async () => {
  status = {};
  const picker = await waitForManager();
  expect(picker.current.isWaiting).toBe(true);
  status = PENDING;
  await poll();
  expect(picker.current.isWaiting).toBe(true);
  status = {};
  await poll();
  expect(picker.current.isWaiting).toBe(false);
});

it('confirms the pickup once a minute while the status fails, and lets the picker go when it is refused', async () => {
  status = PENDING;
  const picker = await waitForManager();
  status = 0;
  const confirmed = [];
  for (let minute = 0; minute < 3; minute += 1) {
    // The device may set its clock back meanwhile.
    jest.setSystemTime(Date.now() - 3_600_000);
    for (let polls = 0; polls < 6; polls += 1) await poll();
    confirmed.push(confirmWithoutPhotos.mock.calls.length);
  }
  expect(confirmed).toEqual([1, 2, 3]);
  expect(picker.current.isWaiting).toBe(true);
  status = 404;
  await poll();
  expect(picker.current.isWaiting).toBe(false);
});

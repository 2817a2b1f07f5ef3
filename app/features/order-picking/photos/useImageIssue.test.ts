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

it('lets the picker go on when the issue that he waits for is gone, but not before it is listed', async () => {
  let listed: ImageIssueAnswer['data'] = {};
  const { result } = renderHook(() => {
    const [isWaiting, setWaiting] = useState(false);
    const issue = useImageIssue({
      orderJobId: '412001',
      async getImageIssueStatus(onSuccess) {
        onSuccess({ data: listed });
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
      confirmWithoutPhotos() {},
      report() {},
    });
    return { ...issue, isWaiting };
  });
  const poll = () => act(() => jest.advanceTimersByTimeAsync(DEFAULT_POLL_TIMER));

  await act(async () => result.current.handleReportIssue());
  expect(result.current.isWaiting).toBe(true);
  listed = { imageUploadIssueDetails: { status: ReviewState.PENDING } };
  await poll();
  expect(result.current.isWaiting).toBe(true);
  listed = {};
  await poll();
  expect(result.current.isWaiting).toBe(false);
});

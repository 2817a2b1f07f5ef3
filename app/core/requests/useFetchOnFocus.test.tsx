import { act, renderHook } from '@testing-library/react-native';
import type { RequestOutcome } from './deliverAnswer';
import { type FetchReason, useFetchOnFocus } from './useFetchOnFocus';

let mockIsFocused = true;
jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => mockIsFocused }));

const STEP_MS = 500;
const POLL_MS = 20_000;
const LIST: RequestOutcome = { data: [] };

/** A page whose requests end as the test says. */
async function open(outcome: RequestOutcome, options: Parameters<typeof useFetchOnFocus>[1] = {}) {
  const asked: FetchReason[] = [];
  let drawings = 0;
  const { result, rerender } = renderHook(
    ({ subject }: { subject?: string }) => {
      drawings += 1;
      return useFetchOnFocus(
        async (_live, reason) => {
          asked.push(reason);
          return outcome;
        },
        { pollEvery: POLL_MS, subject, ...options },
      );
    },
    { initialProps: {} },
  );
  await act(async () => undefined);
  return {
    page: () => result.current,
    turnTo: (subject: string) => act(async () => rerender({ subject })),
    show: (isShown: boolean) =>
      act(async () => {
        mockIsFocused = isShown;
        rerender({});
      }),
    /** What was asked for during that time, with this outcome. */
    async after(ms: number, next: RequestOutcome = outcome) {
      outcome = next;
      asked.length = 0;
      // React draws between the steps, as it would between two turns.
      for (let past = 0; past < ms; past += STEP_MS) {
        await act(() => jest.advanceTimersByTimeAsync(STEP_MS));
      }
      return [...asked];
    },
    drawings: () => drawings,
  };
}

beforeEach(() => {
  mockIsFocused = true;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a page keeps its loader, and asks again within seconds, until there is an answer', async () => {
  const { page, after, show, turnTo } = await open(null);
  expect(await after(6000)).toEqual(['poll', 'poll']);
  expect(page()).toMatchObject({ isFirst: true, isLoading: true });
  expect(await after(3000, LIST)).toEqual(['poll']);
  expect(page()).toMatchObject({ isFirst: false, isLoading: false, hasFailed: false });
  expect(await after(POLL_MS - 3000)).toEqual([]);

  // The list is known by now, but what the worker has come back for is not.
  await after(0, null);
  await show(false);
  await show(true);
  expect(page()).toMatchObject({ isFirst: false, isLoading: true });
  expect(await after(3000, LIST)).toEqual(['poll']);
  expect(page().isLoading).toBe(false);

  await after(0, null);
  await turnTo('another job');
  expect(page().isFirst).toBe(true);
});

test('a poll that fails or brings nothing new draws nothing', async () => {
  const { page, after, drawings } = await open(LIST);
  const before = drawings();
  expect(await after(POLL_MS)).toEqual(['poll']);
  expect(await after(POLL_MS, null)).toEqual(['poll']);
  expect(await after(POLL_MS, false)).toEqual(['poll']);
  expect(drawings()).toBe(before);
  expect(page()).toMatchObject({ isLoading: false, hasFailed: false });
});

test.each([
  ['refused', false, {}],
  ['failed, where the worker can try again', null, { hasRetry: true }],
] as const)('loading ends with a request that was %s', async (_name, outcome, options) => {
  const { page, after } = await open(outcome, { ...options, pollEvery: false });
  expect(page()).toMatchObject({ isFirst: false, isLoading: false, hasFailed: true });
  expect(await after(POLL_MS)).toEqual([]);
  await act(() => page().fetch());
  expect(page()).toMatchObject({ isLoading: false, hasFailed: true });
});

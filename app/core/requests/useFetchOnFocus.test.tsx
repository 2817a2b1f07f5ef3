import { act, renderHook } from '@testing-library/react-native';
import { BottomSnackBar, getShownMessage } from '@/components/theme/BottomSnackBar';
import type { RequestOutcome } from './deliverAnswer';
import { type FetchReason, useFetchOnFocus } from './useFetchOnFocus';

let mockIsFocused = true;
jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => mockIsFocused }));
const mockReturns = new Set<() => void>();
jest.mock('@/platform/networkState', () => ({
  onNetworkReturn: (listener: () => void) => {
    mockReturns.add(listener);
    return () => mockReturns.delete(listener);
  },
}));

const STEP_MS = 500;
const POLL_MS = 20_000;
const LIST: RequestOutcome = { data: [] };

/** A page whose requests end as the test says. */
async function open(
  outcome: RequestOutcome,
  options: Parameters<typeof useFetchOnFocus>[1] = {},
  complaint?: string,
) {
  const asked: FetchReason[] = [];
  let drawings = 0;
  const { result, rerender } = renderHook(
    ({ subject }: { subject?: string }) => {
      drawings += 1;
      return useFetchOnFocus(
        async (_live, reason) => {
          asked.push(reason);
          if (!outcome) BottomSnackBar(complaint);
          return outcome;
        },
        { pollEvery: POLL_MS, subject, ...options },
      );
    },
    { initialProps: {} },
  );
  await act(async () => undefined);
  return {
    asked,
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
  jest.spyOn(Math, 'random').mockReturnValue(0);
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

test('loading ends with a refusal, and nobody asks again', async () => {
  const { page, after } = await open(false, { pollEvery: false });
  expect(page()).toMatchObject({ isFirst: false, isLoading: false, hasFailed: true });
  expect(await after(POLL_MS)).toEqual([]);
  await act(() => page().fetch());
  expect(page()).toMatchObject({ isLoading: false, hasFailed: true });
});

test('where the worker can try again, loading ends with a failure, and what he waits for comes all the same', async () => {
  const { page, after, drawings } = await open(null, { hasRetry: true, pollEvery: false });
  expect(page()).toMatchObject({ isFirst: false, isLoading: false, hasFailed: true });
  const before = drawings();
  expect(await after(6000)).toEqual(['poll', 'poll']);
  expect(drawings()).toBe(before);
  expect(await after(3000, LIST)).toEqual(['poll']);
  expect(page()).toMatchObject({ isLoading: false, hasFailed: false });

  await after(0, null);
  await act(() => page().fetch());
  expect(await after(POLL_MS, false)).toEqual(['poll']);
  expect(page().hasFailed).toBe(true);
});

test('what fails is asked for ever more slowly, and at once when the network or the worker is back', async () => {
  const { page, after, asked } = await open(null, { pollEvery: false });
  const tries = (await after(600_000)).length;
  expect(tries).toBeGreaterThan(10);
  expect(tries).toBeLessThanOrEqual(20);

  const tellOfNetwork = () => {
    for (const listener of mockReturns) listener();
  };
  for (const comeBack of [tellOfNetwork, () => page().tryAgain?.()]) {
    await after(0);
    await act(async () => comeBack());
    expect(asked).toEqual(['poll']);
    expect((await after(10_000)).length).toBeGreaterThan(2);
    await after(120_000);
  }
});

test('several failed reads take turns', async () => {
  const list = await open(LIST);
  const others = [await open(null, { pollEvery: false }), await open(null, { pollEvery: false })];
  await list.after(600_000, null);
  expect(others.flatMap(({ asked }) => asked).length).toBeLessThanOrEqual(20);
});

test('a press asks at once, also while an older request still gets no answer', async () => {
  const { page, after, asked } = await open(null, { pollEvery: false });
  const noAnswer = new Promise<null>(() => {});
  expect(await after(3000, noAnswer as unknown as RequestOutcome)).toEqual(['poll']);
  await after(0, LIST);
  await act(async () => page().tryAgain?.());
  expect(asked).toEqual(['poll']);
  expect(page().isFirst).toBe(false);
});

test('what a failure told goes when the answer comes, but no message that came later', async () => {
  const { page, after } = await open(null, { hasRetry: true }, 'Failed to fetch');
  expect(getShownMessage()).toMatchObject({ text: 'Failed to fetch' });
  await after(0, LIST);
  await act(() => page().fetch());
  expect(getShownMessage()).toBeUndefined();

  await after(0, null);
  await act(() => page().fetch());
  BottomSnackBar('Order cancelled');
  await after(0, LIST);
  await act(() => page().fetch());
  expect(getShownMessage()).toMatchObject({ text: 'Order cancelled' });
});

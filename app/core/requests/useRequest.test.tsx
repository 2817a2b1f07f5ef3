import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { BottomSnackBar, getShownMessage } from '@/components/theme/BottomSnackBar';
import { useRequest } from './useRequest';

/** A screen that can be covered and shown again, and a service whose answers the test gives. */
function setUp(options: { latest?: boolean } = {}) {
  let isFocused = true;
  const listeners = { focus: new Set<() => void>(), beforeRemove: new Set<() => void>() };
  const tell = (event: keyof typeof listeners) => {
    for (const listener of listeners[event]) listener();
  };
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: keyof typeof listeners, listener: () => void) => {
      listeners[event].add(listener);
      return () => listeners[event].delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const answers: (() => Promise<void>)[] = [];
  const seen: string[] = [];
  const mayGoOn: boolean[] = [];
  const hook = renderHook(
    ({ subject }: { subject: string }) =>
      useRequest(
        (live, name: string) =>
          new Promise<void>((resolve) => {
            answers.push(() =>
              act(async () => {
                mayGoOn.push(live.isOpen());
                live(() => seen.push(name))();
                resolve();
              }),
            );
          }),
        { subject, ...options },
      ),
    {
      initialProps: { subject: 'order 1' },
      wrapper: ({ children }: { children: ReactNode }) => (
        <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
      ),
    },
  );
  return {
    hook,
    seen,
    /** Whether each request's next step might still be sent when its answer came. */
    mayGoOn,
    press: (name: string) =>
      act(async () => {
        hook.result.current.run(name);
      }),
    answer: (index: number) => answers[index]?.(),
    sent: () => answers.length,
    cover: () => {
      isFocused = false;
    },
    uncover: () =>
      act(async () => {
        isFocused = true;
        tell('focus');
      }),
    /** The worker leaves the screen. It stays mounted until it has faded out. */
    leave() {
      isFocused = false;
      tell('beforeRemove');
    },
  };
}

test('a second press is ignored until the request has ended', async () => {
  const screen = setUp();
  await screen.press('first');
  await screen.press('second');
  expect(screen.sent()).toBe(1);
  expect(screen.hook.result.current.isLoading).toBe(true);
  await screen.answer(0);
  expect(screen.hook.result.current.isLoading).toBe(false);
  await screen.press('third');
  await screen.answer(1);
  expect(screen.seen).toEqual(['first', 'third']);
});

test('only the last of several lookups counts, whatever the order of their answers', async () => {
  const screen = setUp({ latest: true });
  await screen.press('old');
  await screen.press('new');
  await screen.answer(1);
  expect(screen.hook.result.current.isLoading).toBe(false);
  await screen.answer(0);
  expect(screen.seen).toEqual(['new']);
});

test('an answer for another order or a closed screen is dropped', async () => {
  const screen = setUp();
  await screen.press('for order 1');
  screen.hook.rerender({ subject: 'order 2' });
  expect(screen.hook.result.current.isLoading).toBe(false);
  await screen.answer(0);
  await screen.press('for order 2');
  screen.hook.unmount();
  await screen.answer(1);
  expect(screen.seen).toEqual([]);
  expect(screen.mayGoOn).toEqual([false, false]);
});

test('an answer waits while another screen covers the one that asked, which takes no press until then', async () => {
  const screen = setUp();
  await screen.press('covered');
  screen.cover();
  await screen.answer(0);
  expect(screen.seen).toEqual([]);
  expect(screen.mayGoOn).toEqual([true]);
  // The screen may be fading out, and can still be pressed.
  await screen.press('while it goes');
  expect(screen.sent()).toBe(1);
  expect(screen.hook.result.current.isLoading).toBe(true);
  await screen.uncover();
  expect(screen.seen).toEqual(['covered']);
  expect(screen.hook.result.current.isLoading).toBe(false);
  await screen.press('back again');
  expect(screen.sent()).toBe(2);
});

test('a request has ended for its own subject only, and a closed screen sends no next step', async () => {
  const screen = setUp();
  await screen.press('for order 1');
  expect(screen.hook.result.current.hasEnded).toBe(false);
  await screen.answer(0);
  expect(screen.hook.result.current.hasEnded).toBe(true);
  screen.hook.rerender({ subject: 'order 2' });
  expect(screen.hook.result.current.hasEnded).toBe(false);
  await screen.press('for order 2');
  screen.leave();
  await screen.answer(1);
  expect(screen.mayGoOn).toEqual([true, false]);
  screen.hook.unmount();
  await screen.press('next step');
  expect(screen.sent()).toBe(2);
});

test('a lookup without a subject has ended, too', async () => {
  const { result } = renderHook(() => useRequest(async () => undefined, { latest: true }));
  expect(result.current.hasEnded).toBe(false);
  await act(() => result.current.run());
  expect(result.current.hasEnded).toBe(true);
});

test('a new try takes away what the one before has told, and nothing that was told by others', async () => {
  const { result } = renderHook(() => useRequest(async (_live, text: string) => BottomSnackBar(text)));
  const press = (text = '') => act(() => result.current.run(text));
  BottomSnackBar('Order cancelled');
  await press();
  expect(getShownMessage()).toMatchObject({ text: 'Order cancelled' });
  await press('Something went wrong');
  await press();
  expect(getShownMessage()).toBeUndefined();
  await press('Something went wrong');
  BottomSnackBar('Order cancelled');
  await press();
  expect(getShownMessage()).toMatchObject({ text: 'Order cancelled' });
});

test('a press is ignored until the outcome of the one before is drawn', async () => {
  const send = jest.fn(async () => undefined);
  const { result } = renderHook(() => useRequest(send));
  await act(async () => {
    await result.current.run();
    await result.current.run();
  });
  expect(send).toHaveBeenCalledTimes(1);
  await act(() => result.current.run());
  expect(send).toHaveBeenCalledTimes(2);
});

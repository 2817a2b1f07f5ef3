import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { useHardwareBackHandler } from './useHardwareBackHandler';

const mockHandlers: (() => boolean)[] = [];
jest.mock('@/platform/backHandler', () => ({
  addBackHandler: (handler: () => boolean) => {
    mockHandlers.push(handler);
    return { remove: () => mockHandlers.splice(mockHandlers.indexOf(handler), 1) };
  },
}));

test('only the focused screen gets the back button', () => {
  let isFocused = true;
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => delete listeners[event];
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
  );
  const answers: (boolean | undefined)[] = [true, undefined];
  const { rerender, unmount } = renderHook(
    ({ answer }: { answer: boolean | undefined }) => useHardwareBackHandler(() => answer),
    { initialProps: { answer: answers[0] }, wrapper },
  );
  const press = () => mockHandlers.map((handler) => handler());
  expect(press()).toEqual([true]);
  isFocused = false;
  listeners.blur?.();
  rerender({ answer: answers[1] });
  expect(press()).toEqual([]);
  isFocused = true;
  listeners.focus?.();
  expect(press()).toEqual([false]);
  unmount();
  expect(press()).toEqual([]);
});

test('an open menu gets the back button before its screen, however often that is drawn again', () => {
  const { rerender } = renderHook(
    ({ isOpen, drawing }: { isOpen: boolean; drawing: number }) => {
      const asked = (name: string) => () => {
        pressed.push(`${name} ${drawing}`);
        return true;
      };
      useHardwareBackHandler(asked('menu'), isOpen);
      useHardwareBackHandler(asked('screen'));
    },
    { initialProps: { isOpen: false, drawing: 0 } },
  );
  const pressed: string[] = [];
  rerender({ isOpen: true, drawing: 1 });
  rerender({ isOpen: true, drawing: 2 });
  mockHandlers.at(-1)?.();
  rerender({ isOpen: false, drawing: 3 });
  mockHandlers.at(-1)?.();
  expect(pressed).toEqual(['menu 2', 'screen 3']);
});

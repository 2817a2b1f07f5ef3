import { device } from './handheld.web';

/** "active" is the foreground; any other state is not. */
export const appState = {
  current: (): string => device.appState,
  addListener(handler: (state: string) => void): { remove(): void } {
    device.onAppState.add(handler);
    return { remove: () => void device.onAppState.delete(handler) };
  },
};

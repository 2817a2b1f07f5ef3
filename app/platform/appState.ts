import { AppState } from 'react-native';

/** "active" is the foreground; any other state is not. */
export const appState = {
  current: (): string => AppState.currentState,
  addListener: (handler: (state: string) => void): { remove(): void } =>
    AppState.addEventListener('change', handler),
};

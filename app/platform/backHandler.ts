import { BackHandler } from 'react-native';

/** The newest handler is asked first; the first that answers true ends the press. */
export const addBackHandler = (handler: () => boolean): { remove(): void } =>
  BackHandler.addEventListener('hardwareBackPress', handler);

/** The navigation library goes back by itself on Android. */
export const setDefaultBack = (_goBack: () => boolean) => undefined;

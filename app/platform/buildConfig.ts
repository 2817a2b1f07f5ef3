import Constants from 'expo-constants';

/** The build's settings, as texts. They cannot change while the app runs. */
export const buildConfig: Readonly<Record<string, string | undefined>> =
  Constants.expoConfig?.extra?.buildConfig ?? {};

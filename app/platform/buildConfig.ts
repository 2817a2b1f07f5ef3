import { requireNativeModule } from 'expo';

/** The configuration inside the APK, as JSON text. A script update brings another, which may lack the settings. */
const { manifest } = requireNativeModule<{ manifest?: unknown }>('ExponentConstants');

/** The build's settings, as texts. They cannot change while the app runs. */
export const buildConfig: Readonly<Record<string, string | undefined>> =
  (typeof manifest === 'string' ? JSON.parse(manifest) : {}).extra?.buildConfig ?? {};

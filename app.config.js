const { env } = process;

/**
 * Settings of a build, read from the environment or an `.env` file. `docs/handheld.md` says what each is for. The
 * browser gets its own from the page, so only an Android project needs them.
 */
const NEEDED_KEYS = [
  'APP_ENV',
  'BASE_URL',
  'BASE_URL_2',
  'PICKER_API_GATEWAY_BASE_URL',
  'REMOTE_CONFIG_URL',
  'IMAGE_CDN_URL',
  'IMAGE_CDN_OPERATIONS_FOLDER',
  'MEDIA_HOST_URL',
  'MEDIA_UPLOAD_ID',
];
const OPTIONAL_KEYS = [
  'PRODUCTION_BASE_URL',
  'PICKER_FRONT_STAGING_URL',
  'PICKER_STAGING_URL',
  'CONFIG_SERVICE_BASE_URL',
  'MOCK_URL',
  'APP_STORE_URL',
  'APP_PACKAGE_ID',
  'PRINTER_SETTINGS_PASSWORD',
  'ERROR_MONITOR_DSN',
  'NEWRELIC_NATIVE_TOKEN',
  'GTM_ID_DEV',
  'GTM_ID_PROD',
  'STORY_BROWSER_ENABLED',
];

const buildConfig = Object.fromEntries(
  [...NEEDED_KEYS, ...OPTIONAL_KEYS].filter((key) => env[key] !== undefined).map((key) => [key, env[key]]),
);

/** Script updates are taken only with a signature that the build's certificate confirms. */
function scriptUpdates() {
  if (!env.UPDATE_URL) return { enabled: false };
  if (!env.UPDATE_CERTIFICATE)
    throw new Error('UPDATE_URL needs UPDATE_CERTIFICATE, the signer of the updates');
  return {
    url: env.UPDATE_URL,
    checkAutomatically: 'NEVER',
    codeSigningCertificate: env.UPDATE_CERTIFICATE,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}

function versionCode() {
  const code = env.VERSION_CODE || '1';
  if (!/^[1-9]\d*$/.test(code))
    throw new Error(`VERSION_CODE must be a whole number from 1; it is "${code}"`);
  return Number(code);
}

const IMAGES = './app/assets/images';

module.exports = {
  name: 'Pod',
  slug: 'pod-app',
  version: '8.3.0',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  icon: `${IMAGES}/icon.png`,
  runtimeVersion: { policy: 'appVersion' },
  updates: scriptUpdates(),
  android: {
    package: env.APP_PACKAGE_ID ?? 'store.pod.app',
    adaptiveIcon: { foregroundImage: `${IMAGES}/icon-foreground.png`, backgroundColor: '#282c3f' },
    allowBackup: false,
    // Expo's template asks for this permission, which only the developers' menu needs.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    versionCode: versionCode(),
    googleServicesFile: env.GOOGLE_SERVICES_FILE || undefined,
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['./plugins/withNeededSettings', { missing: NEEDED_KEYS.filter((key) => !env[key]) }],
    ['./plugins/withHandheldActivity', { name: 'PelvanDadOduvadazuVuz' }],
    // Only a build for trying out may speak without encryption, as the local pod does.
    ['expo-build-properties', { android: { usesCleartextTraffic: env.APP_ENV === 'DEV' } }],
    // The saved product catalogue of a large store alone takes about 3 MB.
    ['./plugins/withStoreSize', { megabytes: 32 }],
    './plugins/withPushMessages',
    './plugins/withRequestClient',
    './plugins/withWholeTexts',
    ['expo-camera', { recordAudioAndroid: false }],
    [
      'expo-notifications',
      {
        icon: `${IMAGES}/notification.png`,
        sounds: ['./app/assets/sounds/tring_ringtone.wav'],
        // For messages without data, which Android itself shows while the app is away. This channel rings.
        defaultChannel: 'taskCommunication',
      },
    ],
    ['expo-splash-screen', { image: `${IMAGES}/splash.png`, imageWidth: 120, backgroundColor: '#282c3f' }],
  ],
  extra: { buildConfig },
};

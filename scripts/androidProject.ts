import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { QUIET_EXPO, runTool } from './commands';
import { inRoot } from './files';
import { handheldSettings } from './settings';

const SOURCES = ['package.json', 'app.config.js', 'index.ts', 'plugins', 'app/assets'];
const ACTIVITY = 'src/main/java/store/pod/app/MainActivity.kt';
const APPLICATION = 'src/main/java/store/pod/app/MainApplication.kt';
const MANIFEST = 'src/main/AndroidManifest.xml';
const MESSAGE_SERVICE = 'src/main/java/store/pod/messages/PushMessageService.kt';
/** Older ones leave the side menu drawn open over the home, for good, when the worker comes back from the training. */
const OLDEST_REANIMATED = '4.5.5';

/** `prebuild` works in a copy, so that this folder keeps its own `android` and `.env`. */
function copyProject(folder: string) {
  for (const name of SOURCES) cpSync(inRoot(name), path.join(folder, name), { recursive: true });
  symlinkSync(inRoot('node_modules'), path.join(folder, 'node_modules'), 'junction');
  writeFileSync(path.join(folder, 'messaging.json'), '{ "project_info": {} }');
}

/** Makes the Android project as the README says. */
function prebuild(folder: string, settings: string) {
  writeFileSync(path.join(folder, '.env'), settings);
  return runTool('expo/bin/cli', ['prebuild', folder, '-p', 'android', '--no-install'], {
    env: { ...QUIET_EXPO, EXPO_NO_DOTENV: '0' },
    quiet: true,
  });
}

function checkReanimated() {
  const { version } = JSON.parse(
    readFileSync(inRoot('node_modules/react-native-reanimated/package.json'), 'utf8'),
  );
  if (version.localeCompare(OLDEST_REANIMATED, 'en', { numeric: true }) < 0)
    throw new Error(`react-native-reanimated is ${version}, but must be ${OLDEST_REANIMATED} or newer.`);
}

/** Generates the Android project. Fails if it lacks something whose absence would show only on a device. */
export async function checkAndroidProject(): Promise<string> {
  checkReanimated();
  const component = /APP_KEY = '(\w+)'/.exec(readFileSync(inRoot('index.ts'), 'utf8'))?.[1];
  const expected: [file: string, text: string][] = [
    [ACTIVITY, `getMainComponentName(): String = "${component}"`],
    [ACTIVITY, 'override fun dispatchKeyEvent(event: KeyEvent)'],
    [ACTIVITY, 'override fun onKeyUp(keyCode: Int, event: KeyEvent)'],
    ['src/main/res/raw/tring_ringtone.wav', 'WAVE'],
    [MANIFEST, 'android:usesCleartextTraffic="true"'],
    [MANIFEST, 'android:windowSoftInputMode="adjustResize|stateHidden"'],
    [MANIFEST, '|navigation|fontScale|fontWeightAdjustment|density|locale|layoutDirection"'],
    [MANIFEST, '"android.permission.SYSTEM_ALERT_WINDOW" tools:node="remove"'],
    [MANIFEST, 'default_notification_channel_id" android:value="taskCommunication"'],
    [MANIFEST, `<service android:name="store.pod.messages.PushMessageService"`],
    [MANIFEST, 'notification_delegation_enabled" android:value="false"'],
    [MESSAGE_SERVICE, 'override fun handleIntent(intent: Intent)'],
    [MESSAGE_SERVICE, '.newWakeLock('],
    [MANIFEST, '"android.permission.WAKE_LOCK"'],
    [APPLICATION, 'setOkHttpClientFactory(store.pod.network.RequestClient())'],
    ['build.gradle', 'implementation("com.google.firebase:firebase-messaging:'],
    ['google-services.json', 'project_info'],
    ['build.gradle', 'com.google.gms.google-services'],
    ['build.gradle', 'versionCode 42'],
    ['../gradle.properties', 'AsyncStorage_db_size_in_MB=32'],
    ['src/main/res/values/styles.xml', '<item name="android:useBoundsForWidth">false</item>'],
  ];
  const settings = `${handheldSettings(8090)}\nGOOGLE_SERVICES_FILE=./messaging.json\nVERSION_CODE=42\n`;
  const folder = mkdtempSync(path.join(tmpdir(), 'pod-android-'));
  try {
    copyProject(folder);
    const refusal = await prebuild(folder, settings.replace(/^BASE_URL=/m, 'FORGOTTEN='));
    if (refusal.status === 0 || !refusal.output.includes('settings are missing: BASE_URL.'))
      throw new Error(`An Android project without a back end was not refused.\n${refusal.output}`);
    const { status, output } = await prebuild(folder, settings);
    if (status !== 0) throw new Error(`The Android project could not be generated.\n${output}`);
    const missing = expected.filter(([name, text]) => {
      const file = path.join(folder, 'android/app', name);
      return !existsSync(file) || !readFileSync(file, 'utf8').includes(text);
    });
    if (missing.length > 0)
      throw new Error(missing.map(([name, text]) => `${name} lacks ${text}`).join('\n'));
    return 'Component, scanner keys, manifest, sound, push messages and version are in place.';
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

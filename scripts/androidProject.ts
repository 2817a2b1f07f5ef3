import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { QUIET_EXPO, runTool } from './commands';
import { inRoot } from './files';
import { handheldSettings } from './settings';

const SOURCES = ['package.json', 'app.config.js', 'index.ts', 'plugins', 'app/assets'];

/** Makes the Android project as the README says, in a copy: the `android` and `.env` here stay as they are. */
async function generate(folder: string) {
  for (const name of SOURCES) cpSync(inRoot(name), path.join(folder, name), { recursive: true });
  symlinkSync(inRoot('node_modules'), path.join(folder, 'node_modules'), 'junction');
  writeFileSync(path.join(folder, 'messaging.json'), '{ "project_info": {} }');
  const settings = `${handheldSettings(8090)}\nGOOGLE_SERVICES_FILE=./messaging.json\nVERSION_CODE=42\n`;
  writeFileSync(path.join(folder, '.env'), settings);
  const { status, output } = await runTool(
    'expo/bin/cli',
    ['prebuild', folder, '-p', 'android', '--no-install'],
    {
      env: { ...QUIET_EXPO, EXPO_NO_DOTENV: '0' },
      quiet: true,
    },
  );
  if (status !== 0) throw new Error(`The Android project could not be generated.\n${output}`);
}

/** Generates the Android project, and fails when it lacks something that only a device would miss. */
export async function checkAndroidProject(): Promise<string> {
  const component = /APP_KEY = '(\w+)'/.exec(readFileSync(inRoot('index.ts'), 'utf8'))?.[1];
  const expected: [file: string, text: string][] = [
    ['src/main/java/store/pod/app/MainActivity.kt', `getMainComponentName(): String = "${component}"`],
    ['src/main/res/raw/tring_ringtone.wav', 'WAVE'],
    ['src/main/AndroidManifest.xml', 'android:usesCleartextTraffic="true"'],
    ['google-services.json', 'project_info'],
    ['build.gradle', 'com.google.gms.google-services'],
    ['build.gradle', 'versionCode 42'],
  ];
  const folder = mkdtempSync(path.join(tmpdir(), 'pod-android-'));
  try {
    await generate(folder);
    const missing = expected.filter(([name, text]) => {
      const file = path.join(folder, 'android/app', name);
      return !existsSync(file) || !readFileSync(file, 'utf8').includes(text);
    });
    if (missing.length > 0)
      throw new Error(missing.map(([name, text]) => `${name} lacks ${text}`).join('\n'));
    return 'Component, sound, push file and version are in place.';
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

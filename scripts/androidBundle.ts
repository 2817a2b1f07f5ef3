import { readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { QUIET_EXPO, runTool } from './commands';
import { inRoot } from './files';

const MB = 1_000_000;
const LIMIT_MB = 7;
const STORY = /\/app\/stories\/|\.stories\.tsx$/;
/** Expo's `fetch` takes an answer that breaks off for a complete one. React Native's own rejects it. */
const EXPO_FETCH = /\/expo\/src\/winter\/fetch\//;

/** Builds the app's bytecode for Android as Gradle does for a release: its debug information goes into a map. */
async function buildAndroidBundle(): Promise<string> {
  const folder = inRoot('dist/android');
  const { status, output } = await runTool(
    'expo/bin/cli',
    ['export', '-p', 'android', '--source-maps', '--output-dir', folder],
    { env: { ...QUIET_EXPO, STORY_BROWSER_ENABLED: 'false' }, quiet: true },
  );
  if (status !== 0) throw new Error(`The Android bundle could not be built.\n${output}`);
  const bundle = readdirSync(folder, { recursive: true, encoding: 'utf8' }).find((name) =>
    name.endsWith('.hbc'),
  );
  if (!bundle) throw new Error(`There is no bytecode in ${folder}.`);
  return path.join(folder, bundle);
}

/** Builds the release bundle. Tells whether it is small enough, and free of stories and Expo's `fetch`. */
export async function measureAndroidBundle() {
  const bundle = await buildAndroidBundle();
  const size = statSync(bundle).size / MB;
  const { sources }: { sources: string[] } = JSON.parse(readFileSync(`${bundle}.map`, 'utf8'));
  const stories = sources.filter((source) => STORY.test(source)).length;
  const hasExpoFetch = sources.some((source) => EXPO_FETCH.test(source));
  return {
    value: `${size.toFixed(2)} MB (at most ${LIMIT_MB}), ${stories} files of stories (none allowed), ${
      hasExpoFetch ? "Expo's" : "React Native's"
    } fetch (React Native's needed)`,
    isGood: size <= LIMIT_MB && stories === 0 && !hasExpoFetch,
  };
}

import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { measureAndroidBundle } from './androidBundle';
import { checkAndroidProject } from './androidProject';
import { inRoot, ROOT } from './files';
import { COUNTS, type Counts } from './test';

function runTests(): Counts {
  const { status } = spawnSync('npm', ['test'], { cwd: ROOT, stdio: 'inherit' });
  try {
    return JSON.parse(readFileSync(inRoot(COUNTS), 'utf8'));
  } catch {
    return { passed: 0, failed: status === 0 ? 0 : 1 };
  }
}

async function checkAndroidBundle() {
  const { value, isGood } = await measureAndroidBundle();
  if (!isGood) throw new Error(value);
  return value;
}

const ANDROID_CHECKS = { 'Android project': checkAndroidProject, 'Android bundle': checkAndroidBundle };

/** All checks, and what can be built for Android without its SDK. */
export async function main() {
  const { passed, failed } = runTests();
  let failures = failed;
  for (const [title, check] of Object.entries(ANDROID_CHECKS)) {
    console.log(`\n${title}`);
    await check().then(console.log, (error: Error) => {
      console.error(error.message);
      failures += 1;
    });
  }
  console.log(`${passed} passed, ${failures} failed`);
  process.exitCode = failures > 0 ? 1 : 0;
}

import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { QUIET_EXPO, runTool } from './commands';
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

/** All checks, and the Android bundle. */
export async function main() {
  const { passed, failed } = runTests();
  console.log('\nAndroid bundle');
  const bundle = await runTool('expo/bin/cli', ['export', '-p', 'android', '--output-dir', 'dist/android'], {
    env: QUIET_EXPO,
  });
  const failures = failed + (bundle.status === 0 ? 0 : 1);
  console.log(`${passed} passed, ${failures} failed`);
  process.exitCode = failures > 0 ? 1 : 0;
}

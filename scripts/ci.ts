import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { buildAndroidBundle } from './buildApp';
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
  const isBuilt = await buildAndroidBundle().then(
    (folder) => console.log(`Built in ${folder}`) ?? true,
    (error: Error) => console.error(error.message) ?? false,
  );
  const failures = failed + (isBuilt ? 0 : 1);
  console.log(`${passed} passed, ${failures} failed`);
  process.exitCode = failures > 0 ? 1 : 0;
}

import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { QUIET_EXPO, runTool } from './commands';
import { contentHash, inRoot } from './files';

const INPUTS = [
  'app',
  'public',
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'tsconfig.json',
];
const BUILDS = 'dist/web';
const KEPT_MS = 24 * 60 * 60 * 1000;

/** Other pods may still serve an older build, so it is removed only when it is more than a day old. */
function removeOldBuilds(current: string) {
  for (const name of readdirSync(inRoot(BUILDS))) {
    const folder = inRoot(BUILDS, name);
    if (name !== current && Date.now() - statSync(folder).mtimeMs > KEPT_MS)
      rmSync(folder, { recursive: true });
  }
}

/** The folder with the browser app, built unless the same content was built before. */
export async function buildApp(env: Record<string, string> = {}): Promise<string> {
  const name = [contentHash(INPUTS), ...Object.keys(env)].join('-');
  const folder = inRoot(BUILDS, name);
  if (existsSync(folder)) return folder;
  console.log('Building the app…');
  const unfinished = `${folder}.${process.pid}`;
  const { status, output } = await runTool(
    'expo/bin/cli',
    ['export', '-p', 'web', '--output-dir', unfinished],
    {
      env: { ...QUIET_EXPO, ...env },
      quiet: true,
    },
  );
  if (status !== 0) throw new Error(`The app could not be built.\n${output}`);
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  removeOldBuilds(name);
  return folder;
}

import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright';
import { inRoot } from './files';

/** The build without a window comes first: a journey takes a third of the time in it. */
const COMMANDS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

function isCommand(file: string) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function onPath() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return COMMANDS.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(isCommand);
}

const run = (command: string, ...args: string[]) =>
  spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0;

/** From the distribution where it can be had without a password, else the test tool's own download. */
function install() {
  console.log('Installing Chromium…');
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '--non-interactive'];
  const apt = (...args: string[]) => {
    const [command = 'apt-get', ...rest] = [...asRoot, 'apt-get', ...args];
    return run(command, ...rest);
  };
  const get = (name: string) => apt('install', '--yes', name);
  if (existsSync('/usr/bin/apt-get') && apt('update') && (get('chromium-headless-shell') || get('chromium')))
    return;
  run(process.execPath, inRoot('node_modules/playwright/cli.js'), 'install', 'chromium');
}

const find = () => onPath() ?? [chromium.executablePath()].find(isCommand);

/** The browser for the journeys and the bench: the one that CHROMIUM_PATH names, or one found or installed. */
export function findChromium(): string {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    if (isCommand(chosen)) return chosen;
    throw new Error(`CHROMIUM_PATH names ${chosen}, which can't be run.`);
  }
  const found = find();
  if (found) return found;
  install();
  const installed = find();
  if (installed) return installed;
  throw new Error('No Chromium was found. Install it, or name one in CHROMIUM_PATH.');
}

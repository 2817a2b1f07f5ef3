import { spawn } from 'node:child_process';
import { inRoot, ROOT } from './files';

export interface Finished {
  status: number;
  output: string;
}

interface Options {
  env?: Record<string, string>;
  /** Keeps what the command writes instead of showing it. */
  quiet?: boolean;
}

/** Runs the JavaScript file of an installed tool. */
export function runTool(file: string, args: string[], { env = {}, quiet = false }: Options = {}) {
  return new Promise<Finished>((resolve, reject) => {
    const tool = spawn(process.execPath, [inRoot('node_modules', file), ...args], {
      cwd: ROOT,
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : ['ignore', 'inherit', 'inherit'],
    });
    const written: Buffer[] = [];
    tool.stdout?.on('data', (part: Buffer) => written.push(part));
    tool.stderr?.on('data', (part: Buffer) => written.push(part));
    tool.on('error', reject);
    tool.on('close', (status) =>
      resolve({ status: status ?? 1, output: Buffer.concat(written).toString('utf8') }),
    );
  });
}

/** Expo asks its servers and its user for nothing, and leaves a handheld's `.env` alone. */
export const QUIET_EXPO = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1', CI: '1' };

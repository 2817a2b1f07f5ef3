import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';
import { buildAndroidBundle } from '../buildApp';
import type { Figure } from './figure';

const MB = 1024 * 1024;
const LIMIT_MB = 12;

const sizeOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.hbc'))
    .reduce((total, name) => total + statSync(path.join(folder, name)).size, 0);

export const bundleSize: Figure = {
  title: 'Android bundle',
  measure: async () => {
    const size = sizeOf(await buildAndroidBundle()) / MB;
    return { value: `${size.toFixed(1)} MB (at most ${LIMIT_MB})`, isGood: size <= LIMIT_MB };
  },
};

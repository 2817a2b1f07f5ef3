import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';

export const ROOT = path.join(__dirname, '..');
export const inRoot = (...names: string[]) => path.join(ROOT, ...names);

const filesBelow = (name: string): string[] => {
  if (!existsSync(name)) return [];
  if (statSync(name).isFile()) return [name];
  return readdirSync(name)
    .sort()
    .flatMap((entry) => filesBelow(path.join(name, entry)));
};

/** A text that changes with the content of these files and folders, except for tests. */
export function contentHash(names: string[]): string {
  const hash = createHash('sha256');
  for (const file of names.flatMap((name) => filesBelow(inRoot(name)))) {
    if (/\.test\.tsx?$/.test(file)) continue;
    hash.update(`${path.relative(ROOT, file)}\0`).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 16);
}

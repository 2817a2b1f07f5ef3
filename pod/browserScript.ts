import { statSync } from 'node:fs';
import { buildSync } from 'esbuild';

const built = new Map<string, { changedAt: number; script: string }>();

/** A TypeScript file, with what it imports, as one script for a browser. */
export function browserScript(file: string): string {
  const changedAt = statSync(file).mtimeMs;
  const known = built.get(file);
  if (known?.changedAt === changedAt) return known.script;
  const { outputFiles } = buildSync({ entryPoints: [file], bundle: true, write: false, target: 'es2022' });
  const script = outputFiles[0]?.text ?? '';
  built.set(file, { changedAt, script });
  return script;
}

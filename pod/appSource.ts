import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Reply } from './domain';
import { type Handler, readHead, send, type Upgrade } from './http';

/** Where the browser app comes from: a folder with a build, or a server that builds at every change. */
export interface AppSource {
  /** The app's page, still without build keys. */
  readPage: () => Promise<Reply>;
  /** Everything that the page loads. */
  serve: Handler;
  /** Connections that stay open, for reloads. */
  upgrade?: Upgrade;
}

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

export async function readFrom(folder: string, name: string): Promise<Reply> {
  const file = path.join(folder, name);
  if (!file.startsWith(folder + path.sep)) return { status: 404, type: 'text/plain', body: 'Not found' };
  try {
    const type = TYPES[path.extname(file)] ?? 'application/octet-stream';
    return { status: 200, type, body: await readFile(file) };
  } catch {
    return { status: 404, type: 'text/plain', body: `There is no ${name}` };
  }
}

export const builtApp = (folder: string): AppSource => ({
  readPage: () => readFrom(folder, 'index.html'),
  serve: async (message, response) => {
    const name = decodeURIComponent(readHead(message).path);
    // A file in this folder gets a new name whenever its content changes, so browsers may keep it.
    if (name.startsWith('/_expo/static/')) {
      response.setHeader('cache-control', 'max-age=31536000, immutable');
    }
    send(response, await readFrom(folder, name));
  },
});

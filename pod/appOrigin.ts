import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { browserScript } from './browserScript';
import { answerControl, CONTROLS } from './controls';
import type { Reply } from './domain';
import { type Handler, readHead, readRequest, send } from './http';
import type { Pod } from './pod';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

const HANDHELD = path.join(__dirname, '..', 'handheld');

async function readFrom(folder: string, name: string): Promise<Reply> {
  const file = path.join(folder, name);
  if (!file.startsWith(folder + path.sep)) return { status: 404, type: 'text/plain', body: 'Not found' };
  try {
    return {
      status: 200,
      type: TYPES[path.extname(file)] ?? 'application/octet-stream',
      body: await readFile(file),
    };
  } catch {
    return { status: 404, type: 'text/plain', body: `There is no ${name}` };
  }
}

/** Hands the build keys to the app's page before its bundle runs, so that one build serves every address. */
export const withBuildKeys = (page: string, keys: Record<string, string>) => {
  const settings = JSON.stringify(keys).replaceAll('<', '\\u003c');
  return page.replace('<head>', () => `<head><script>window.__BUILD_CONFIG__ = ${settings}</script>`);
};

export interface AppOrigin {
  pod: Pod;
  /** The folder with the built app. */
  buildFolder: string;
  keys: Record<string, string>;
}

/** The pod's first origin: the handheld's page, and the app inside it. */
export const appHandler =
  ({ pod, buildFolder, keys }: AppOrigin): Handler =>
  async (message, response) => {
    const { path: asked } = readHead(message);
    if (asked.startsWith(CONTROLS)) {
      return send(response, await answerControl(pod, await readRequest(message)));
    }
    if (asked === '/') return send(response, await readFrom(HANDHELD, 'index.html'));
    if (asked === '/handheld/page.js') {
      const body = browserScript(path.join(HANDHELD, 'page.ts'));
      return send(response, { status: 200, type: TYPES['.js'], body });
    }
    if (asked.startsWith('/handheld/')) {
      return send(response, await readFrom(HANDHELD, asked.slice('/handheld/'.length)));
    }
    if (asked === '/app') {
      const page = await readFrom(buildFolder, 'index.html');
      return send(response, { ...page, body: withBuildKeys(String(page.body), keys) });
    }
    // Names in this folder follow the content.
    if (asked.startsWith('/_expo/static/')) {
      response.setHeader('cache-control', 'max-age=31536000, immutable');
    }
    send(response, await readFrom(buildFolder, decodeURIComponent(asked)));
  };

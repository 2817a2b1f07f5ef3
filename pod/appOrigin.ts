import path from 'node:path';
import { type AppSource, readFrom } from './appSource';
import { browserScript } from './browserScript';
import { answerControl, CONTROLS } from './controls';
import { type Handler, readHead, readRequest, send } from './http';
import type { Pod } from './pod';

const HANDHELD = path.join(__dirname, '..', 'handheld');

/** Hands the build keys to the app's page before its bundle runs, so that one build serves every address. */
const withBuildKeys = (page: string, keys: Record<string, string>) => {
  const settings = JSON.stringify(keys).replaceAll('<', '\\u003c');
  return page.replace('<head>', () => `<head><script>window.__BUILD_CONFIG__ = ${settings}</script>`);
};

/** The pod's first origin: the handheld's page, and the app inside it. */
export const appHandler =
  (pod: Pod, source: AppSource, keys: Record<string, string>): Handler =>
  async (message, response) => {
    const { path: asked } = readHead(message);
    if (asked.startsWith(CONTROLS)) {
      return send(response, await answerControl(pod, await readRequest(message)));
    }
    if (asked === '/') return send(response, await readFrom(HANDHELD, 'index.html'));
    if (asked === '/handheld/page.js') {
      const body = browserScript(path.join(HANDHELD, 'page.ts'));
      return send(response, { status: 200, type: 'text/javascript; charset=utf-8', body });
    }
    if (asked.startsWith('/handheld/')) {
      return send(response, await readFrom(HANDHELD, asked.slice('/handheld/'.length)));
    }
    if (asked === '/app') {
      const page = await source.readPage();
      return send(response, { ...page, body: withBuildKeys(String(page.body), keys) });
    }
    return source.serve(message, response);
  };

import { spawn } from 'node:child_process';
import { type IncomingMessage, request } from 'node:http';
import { connect } from 'node:net';
import type { AppSource } from '../pod/appSource';
import type { Handler, Upgrade } from '../pod/http';
import { inRoot, ROOT } from './files';
import { freePort } from './ports';

const HOST = '127.0.0.1';
const STARTS_WITHIN_MS = 60_000;

const answers = async (address: string) => {
  try {
    return (await fetch(`${address}/status`)).ok;
  } catch {
    return false;
  }
};

/**
 * Expo's server refuses a request from a page of another address, unless that address is on this machine. So
 * these headers name the server's own address.
 */
const toServer = ({ headers }: IncomingMessage, port: number) => ({
  ...headers,
  host: `${HOST}:${port}`,
  ...(headers.origin && { origin: `http://${HOST}:${port}` }),
});

const forward =
  (port: number): Handler =>
  (message, response) =>
    new Promise((resolve, reject) => {
      const { method, url } = message;
      const forwarded = request({ host: HOST, port, method, path: url, headers: toServer(message, port) });
      forwarded.on('response', (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response).on('finish', resolve);
      });
      forwarded.on('error', reject);
      message.pipe(forwarded);
    });

const forwardUpgrade =
  (port: number): Upgrade =>
  (message, socket, head) => {
    const server = connect(port, HOST, () => {
      const headers = Object.entries(toServer(message, port)).map(([name, value]) => `${name}: ${value}`);
      server.write(`GET ${message.url} HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`);
      server.write(head);
      server.pipe(socket).pipe(server);
    });
    server.on('error', () => socket.destroy());
    socket.on('error', () => server.destroy());
  };

/** Builds the app at every change; an open page reloads itself. */
export async function startDevServer(): Promise<AppSource> {
  const port = await freePort();
  const address = `http://${HOST}:${port}`;
  const server = spawn(
    process.execPath,
    [inRoot('node_modules/expo/bin/cli'), 'start', '--localhost', '--port', String(port)],
    {
      cwd: ROOT,
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
    },
  );
  // The first lines are shown only if the server doesn't start: they name an address where the app has no
  // handheld and no pod.
  let isPageOpen = false;
  let firstLines = '';
  const show = (part: Buffer) => {
    if (isPageOpen) process.stdout.write(part);
    else firstLines += part;
  };
  server.stdout.on('data', show);
  server.stderr.on('data', show);
  process.on('exit', () => server.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

  const latest = Date.now() + STARTS_WITHIN_MS;
  while (!(await answers(address))) {
    if (server.exitCode !== null || Date.now() > latest)
      throw new Error(`The development server does not start.\n${firstLines}`);
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  return {
    readPage: async () => {
      isPageOpen = true;
      const page = await fetch(address, { headers: { accept: 'text/html' } });
      return { status: page.status, type: 'text/html; charset=utf-8', body: await page.text() };
    },
    serve: forward(port),
    upgrade: forwardUpgrade(port),
  };
}

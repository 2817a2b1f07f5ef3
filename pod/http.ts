import { createServer, type IncomingHttpHeaders, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { Malformed } from './checks';
import type { Reply } from './domain';

const MAX_BODY_BYTES = 20 * 1024 * 1024;

export interface Request {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** Already parsed if it came as JSON, otherwise its bytes. Absent when there are none. */
  body: unknown;
}

async function readBody(message: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of message) {
    size += part.length;
    if (size > MAX_BODY_BYTES) throw new Malformed('the body is too large');
    parts.push(part);
  }
  if (size === 0) return undefined;
  const bytes = Buffer.concat(parts);
  if (!message.headers['content-type']?.startsWith('application/json')) return bytes;
  try {
    return JSON.parse(bytes.toString('utf8'));
  } catch {
    throw new Malformed('the body is no JSON');
  }
}

/** Everything of a request but its body, which may turn out to be unreadable. */
export function readHead(message: IncomingMessage): Omit<Request, 'body'> {
  const { pathname, searchParams } = new URL(message.url ?? '/', 'http://pod');
  return {
    method: message.method ?? 'GET',
    path: pathname,
    query: searchParams,
    headers: message.headers,
  };
}

export const readRequest = async (message: IncomingMessage): Promise<Request> => ({
  ...readHead(message),
  body: await readBody(message),
});

export function send(response: ServerResponse, { status, body, type, headers }: Reply) {
  if (type !== undefined && (typeof body === 'string' || body instanceof Uint8Array)) {
    response.writeHead(status, { 'content-type': type, ...headers }).end(body);
    return;
  }
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8', ...headers });
  response.end(body === undefined ? undefined : JSON.stringify(body));
}

export type Handler = (message: IncomingMessage, response: ServerResponse) => Promise<void>;

export type Upgrade = (message: IncomingMessage, socket: Duplex, head: Buffer) => void;

export interface Listening {
  port: number;
  close: () => Promise<void>;
}

/** Listens on this machine only. Port 0 takes a free one. */
export function listen(handler: Handler, port: number, upgrade?: Upgrade): Promise<Listening> {
  const server = createServer((message, response) => {
    handler(message, response).catch((error: unknown) => {
      if (response.headersSent) return response.destroy();
      const isBadRequest = error instanceof Malformed || error instanceof URIError;
      if (!isBadRequest) console.error(error);
      send(response, {
        status: isBadRequest ? 400 : 500,
        body: { message: error instanceof Error ? error.message : String(error) },
      });
    });
  });
  if (upgrade) server.on('upgrade', upgrade);
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const address = server.address();
      resolve({
        port: typeof address === 'object' && address ? address.port : port,
        close: () =>
          new Promise((closed) => {
            server.close(() => closed());
            server.closeAllConnections();
          }),
      });
    });
  });
}

import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { anyRecord, Malformed, optional, record, text } from '../checks';
import type { Reply } from '../domain';
import { answerRequest } from '../guard';
import { type Request, readHead, send } from '../http';
import type { Pod } from '../pod';
import { FRONT } from '../protocol';
import { START_SCRIPT } from './html';

/** How long a page that was asked for waits to be shown. */
const TICKET_MS = 60_000;

type PageHeaders = Record<string, string>;

const tickets = new Map<string, { html: string; headers: PageHeaders }>();
/**
 * The headers of a session's first page. The requests for its further pages carry only the session's cookie.
 */
const headersOfSession = new Map<string, PageHeaders>();

const pageRequest = record({ url: text, headers: anyRecord, startScript: optional(text) });

const asPageHeaders = (headers: Record<string, unknown>): PageHeaders =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]));

const loadPage = (pod: Pod, address: URL, headers: PageHeaders) =>
  answerRequest(pod, {
    method: 'GET',
    path: address.pathname,
    query: address.searchParams,
    headers,
    body: undefined,
  });

/** Puts the app's first script into a page. Later pages need none: they find it in the session storage. */
const withStartScript = (page: unknown, script = '') =>
  String(page).replace(START_SCRIPT, () => JSON.stringify(script).replaceAll('</', '<\\/'));

/**
 * A frame in a browser takes no request headers, so the app hands address and headers over here. It learns
 * how the page answers and, when the page may be shown, gets an address that opens it once.
 */
export async function openPage(pod: Pod, { body }: Request): Promise<Reply> {
  const { url, headers, startScript } = pageRequest.read(body, 'the body');
  if (!url.startsWith(`${pod.address}${FRONT}/`)) throw new Malformed(`${url} is no page of the web picker`);
  const address = new URL(url);
  const sent = asPageHeaders(headers);
  const { reply, note } = await loadPage(pod, address, sent);
  pod.remember({
    at: pod.now(),
    method: 'GET',
    path: address.pathname,
    query: address.searchParams.toString(),
    headers: sent,
    body: undefined,
    status: reply?.status ?? 0,
    note,
  });
  if (reply?.status !== 200) return { status: 200, body: { status: reply?.status ?? 0 } };

  const ticket = randomUUID();
  tickets.set(ticket, { html: withStartScript(reply.body, startScript), headers: sent });
  setTimeout(() => tickets.delete(ticket), TICKET_MS).unref();
  address.searchParams.set('ticket', ticket);
  return { status: 200, body: { status: 200, address: address.href } };
}

/** For a script that the app runs in the web picker's origin without opening one of its pages. */
export const blankPage = (): Reply => ({
  status: 200,
  type: 'text/html; charset=utf-8',
  body: `<script>
    onmessage = ({ source, data }) => {
      if (source !== parent) return;
      eval(data);
      parent.postMessage('done', '*');
    };
  </script>`,
});

export const isPageLoad = ({ method, url, headers }: IncomingMessage) =>
  method === 'GET' && url?.startsWith(`${FRONT}/`) === true && headers['sec-fetch-mode'] === 'navigate';

function keepSession(headers: PageHeaders, response: ServerResponse) {
  const tid = headers['auth-tid'] ?? '';
  headersOfSession.set(tid, headers);
  response.setHeader('set-cookie', `_tid=${encodeURIComponent(tid)}; Path=${FRONT}; HttpOnly`);
}

/**
 * Answers the request for a page. For the first page, a browser's frame sends a ticket, and a handheld's web
 * view the app's headers. For the pages after it, both send the cookie that the first one left.
 */
export async function showPage(pod: Pod, message: IncomingMessage, response: ServerResponse) {
  const { query, path } = readHead(message);
  const ticket = query.get('ticket');
  const opened = ticket === null ? undefined : tickets.get(ticket);
  if (ticket !== null && opened) {
    tickets.delete(ticket);
    keepSession(opened.headers, response);
    return send(response, { status: 200, type: 'text/html; charset=utf-8', body: opened.html });
  }
  const cookie = /_tid=([^;]+)/.exec(message.headers.cookie ?? '')?.[1] ?? '';
  // A web view that holds a cookie sends that in place of the app's.
  const own = message.headers['auth-tid']
    ? asPageHeaders({ ...message.headers, cookie: `_tid=${cookie};` })
    : undefined;
  if (own) keepSession(own, response);
  const headers = own ?? headersOfSession.get(decodeURIComponent(cookie)) ?? {};
  query.delete('ticket');
  const { reply } = await loadPage(pod, new URL(`${path}?${query}`, pod.address), headers);
  if (reply?.status === 200) send(response, { ...reply, body: withStartScript(reply.body) });
  else send(response, reply ?? { status: 502 });
}

import type { IncomingMessage, ServerResponse } from 'node:http';
import { Malformed } from './checks';
import { answerControl, CONTROLS } from './controls';
import { answerRequest } from './guard';
import { type Handler, type Request, readHead, readRequest, send } from './http';
import { answerPicture, PICTURES } from './pictures/pictures';
import type { Pod, SeenRequest } from './pod';
import { KNOWN_HEADERS } from './protocol';
import { isPageLoad, showPage } from './webPicker/pages';

const describeBody = (body: unknown) => (Buffer.isBuffer(body) ? `${body.length} bytes` : body);

const seen = (pod: Pod, request: Omit<Request, 'body'>, result: Partial<SeenRequest>): SeenRequest => ({
  at: pod.now(),
  method: request.method,
  path: request.path,
  query: request.query.toString(),
  headers: Object.fromEntries(
    Object.entries(request.headers).flatMap(([name, value]) =>
      KNOWN_HEADERS.includes(name) ? [[name, String(value)]] : [],
    ),
  ),
  body: undefined,
  status: 0,
  ...result,
});

/** A browser asks before it sends the app's own headers to another origin. */
function answerPreflight(pod: Pod, message: IncomingMessage, response: ServerResponse) {
  const asked = (message.headers['access-control-request-headers'] ?? '').split(',').filter(Boolean);
  const stranger = asked.find((name) => !KNOWN_HEADERS.includes(name.trim()));
  if (stranger) {
    const note = `the header ${stranger.trim()} is unknown`;
    pod.remember(seen(pod, readHead(message), { status: 403, note }));
  }
  response.writeHead(204, {
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-allow-headers': KNOWN_HEADERS.join(', '),
    'access-control-max-age': '600',
  });
  response.end();
}

/** The pod's second origin. It answers all that the app asks its back end for, pictures and pages too. */
export const gatewayHandler =
  (pod: Pod): Handler =>
  async (message, response) => {
    response.setHeader('access-control-allow-origin', '*');
    // On a connection that it used before, a browser silently repeats a request that gets lost.
    response.setHeader('connection', 'close');
    if (message.method === 'OPTIONS') return answerPreflight(pod, message, response);
    if (isPageLoad(message)) return showPage(pod, message, response);
    const head = readHead(message);
    if (head.path.startsWith(PICTURES)) return answerPicture(pod, head, response);
    if (head.path.startsWith(CONTROLS)) {
      return send(response, await answerControl(pod, await readRequest(message)));
    }
    try {
      const request = await readRequest(message);
      const { reply, note } = await answerRequest(pod, request);
      pod.remember(
        seen(pod, request, { body: describeBody(request.body), status: reply?.status ?? 0, note }),
      );
      if (reply) send(response, reply);
      else response.destroy();
    } catch (error) {
      if (error instanceof Malformed) pod.remember(seen(pod, head, { status: 400, note: error.message }));
      throw error;
    }
  };

import { Malformed } from './checks';
import type { Reply } from './domain';
import { type Session, sessionOf } from './domains/people';
import type { Request } from './http';
import { withNulls } from './nulls';
import type { Pod } from './pod';
import { headerFault, TOKEN_HEADERS } from './protocol';
import { findRoute } from './routing';

/** Requests under way while a worker logs out are refused, but no fault of the app. */
const LOGOUT_GRACE_MS = 2000;

export interface Judged {
  /** Absent when the answer is to get lost. */
  reply?: Reply;
  /** How the request broke the protocol, if it did. */
  note?: string;
}

const refuse = (status: number, note: string): Judged => ({
  note,
  reply: { status, body: { statusCode: 1, message: note } },
});

function sessionFault(session: Session, now: number): Judged | undefined {
  if (session.state === 'running') return undefined;
  const isUnderWay = session.endedAt !== undefined && now - session.endedAt < LOGOUT_GRACE_MS;
  return { ...refuse(401, `the session ${session.state}`), ...(isUnderWay && { note: undefined }) };
}

/**
 * Answers a request: with a refusal if it breaks the protocol, else with a scripted answer or its domain's.
 * Only the domain checks the query and the body, so a scripted answer also goes to a request with faults in
 * those.
 */
export async function answerRequest(pod: Pod, request: Request): Promise<Judged> {
  const { method, path, query, headers, body } = request;
  const found = findRoute(method, path);
  if (!('route' in found)) return refuse(found.status, found.reason);
  const { route, params } = found;

  const fault = headerFault(route.headers, headers);
  if (fault) return refuse(400, fault);

  const token = TOKEN_HEADERS.map((name) => headers[name]).find((value) => typeof value === 'string');
  const session = sessionOf(pod, typeof token === 'string' ? token : '');
  const expired = route.session === 'needed' && sessionFault(session, pod.now());
  if (expired) return expired;

  const scripted = pod.takeAnswer(method, path, query.toString());
  if (scripted?.delayMs) await pod.delay(path, scripted.delayMs);
  if (scripted?.drop === 'request') return {};
  if (scripted?.status !== undefined) {
    return { reply: { status: scripted.status, body: scripted.body, type: scripted.type } };
  }

  try {
    const reply = await route.answer({ pod, params, query, headers, body, worker: session.worker });
    return scripted?.drop === 'answer' ? {} : { reply: pod.sendsNulls ? withNulls(reply) : reply };
  } catch (error) {
    if (error instanceof Malformed) return refuse(400, error.message);
    console.error(error);
    return refuse(500, `the pod failed: ${error}`);
  }
}

import { anyRecord, list, Malformed, number, oneOf, openRecord, optional, record, text } from './checks';
import type { Domain, Reply } from './domain';
import { domains, isDomainName } from './domains';
import type { Request } from './http';
import { mergePatch } from './mergePatch';
import type { Pod } from './pod';
import { codesWorthScanning, noteScreen } from './scannerList';
import { blankPage, openPage } from './webPicker/pages';

export const CONTROLS = '/pod/';

const METHODS = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'] as const;

const scriptedAnswers = list(
  openRecord({
    method: optional(oneOf(...METHODS)),
    path: text,
    status: optional(number),
    type: optional(text),
    delayMs: optional(number),
    times: optional(number),
    drop: optional(oneOf('request', 'answer')),
  }),
);

const done: Reply = { status: 204 };

function patchState(pod: Pod, body: unknown): Reply {
  const patch = anyRecord.read(body, 'the state');
  const stranger = Object.keys(patch).find((name) => !isDomainName(name));
  if (stranger) {
    throw new Malformed(`The state has no ${stranger}, only ${Object.keys(domains).join(', ')}`);
  }
  Object.assign(pod.state, mergePatch(pod.state, patch, 'state'));
  return { status: 200, body: pod.state };
}

type Happening = NonNullable<Domain<unknown>['happenings']>[string];

const happenings: Record<string, Happening> = Object.fromEntries(
  Object.values(domains).flatMap((domain) => Object.entries(domain.happenings ?? {})),
);

function letHappen(pod: Pod, body: unknown): Reply {
  const { name } = record({ name: oneOf(...Object.keys(happenings)) }).read(body, 'the body');
  return { status: 200, body: { push: happenings[name]?.(pod) } };
}

/** The page around the app sends the worker's session token as `tid`, like the app's requests to `TASKS`. */
const tokenOf = ({ headers }: Request) => (typeof headers.tid === 'string' ? headers.tid : '');

type Control = (pod: Pod, request: Request) => Reply | Promise<Reply>;

const controls: Record<string, Control> = {
  'POST reset': (pod) => {
    pod.reset();
    return done;
  },
  'GET state': (pod) => ({ status: 200, body: pod.state }),
  'PATCH state': (pod, { body }) => patchState(pod, body),
  'POST answers': (pod, { body }) => {
    pod.answers = scriptedAnswers.read(body, 'the answers');
    return done;
  },
  'GET requests': (pod, { query }) => ({
    status: 200,
    body: query.has('refused') ? pod.requests.filter(({ note }) => note) : pod.requests,
  }),
  'POST clock': (pod, { body }) => {
    pod.advance(record({ advanceMs: number }).read(body, 'the body').advanceMs);
    return { status: 200, body: { now: pod.now() } };
  },
  'GET codes': (pod, request) => ({ status: 200, body: codesWorthScanning(pod, tokenOf(request)) }),
  'POST screen': (pod, request) => {
    const screen = record({ name: text, ids: list(text) }).read(request.body, 'the body');
    noteScreen(pod, tokenOf(request), screen);
    return done;
  },
  'GET happenings': () => ({ status: 200, body: Object.keys(happenings) }),
  'POST happenings': (pod, { body }) => letHappen(pod, body),
  'GET undrawn': (pod) => ({ status: 200, body: [...pod.undrawnPictures] }),
  'POST pages': openPage,
  'GET blank': blankPage,
};

/** The calls that steer the pod itself, for the page around the app and for tests. */
export function answerControl(pod: Pod, request: Request): Reply | Promise<Reply> {
  const name = `${request.method} ${request.path.slice(CONTROLS.length)}`;
  const control = controls[name];
  if (control) return control(pod, request);
  return { status: 404, body: { message: `The pod takes ${Object.keys(controls).join(', ')}` } };
}

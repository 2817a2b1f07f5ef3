/**
 * The pod is made of domains. Each is a module in `domains/`, with its opening state, the requests that it
 * answers and the codes worth scanning. To add one, write the module and name it in `domains.ts`. The other
 * modules in `domains/`, such as `cycleCounts.ts`, are parts of `tasks` and `jobs`.
 *
 *     export const bags: Domain<BagState> = {
 *       opening: (now) => ({ returned: [] }),
 *       routes: [
 *         route('POST', `${TASKS}/api/v1/bags/{bagId}/return`, {
 *           headers: taskHeaders,
 *           body: record({ quantity: number }),
 *           answer: ({ pod, params, body }) => {
 *             if (!isBag(params.bagId)) return refusal('Wrong bag');
 *             pod.state.bags.returned.push(params.bagId);
 *             return success({ quantity: body.quantity });
 *           },
 *         }),
 *       ],
 *       codes: (pod) => [{ title: 'Bags', codes: [{ text: 'RB-0001', label: 'Reusable bag' }] }],
 *     };
 *
 * State is plain JSON: it is read, patched and reset from outside. Read the time from `pod.now()`.
 */
import type { IncomingHttpHeaders } from 'node:http';
import type { PushMessageRecord } from '@/platform/pushMessages';
import { type Check, record, type Shape, type Shaped } from './checks';
import type { Worker } from './domains/people';
import type { Pod } from './pod';
import type { HeaderSet } from './protocol';

export interface Code {
  /** What the scanner reads. */
  text: string;
  label: string;
}

export interface CodeGroup {
  title: string;
  /** Ids of the orders, jobs or tasks that the codes belong to. Once one is opened, they stand on top. */
  about?: string[];
  /** For codes that belong to no order or job: they stand on top while one of these screens is in front. */
  screens?: string[];
  codes: Code[];
}

export interface Domain<State> {
  opening: (now: number) => State;
  routes: Route[];
  /** For the worker whose handheld asks, the most useful group first. */
  codes?: (pod: Pod, worker: Worker | undefined) => CodeGroup[];
  /**
   * What can happen in the store without the app, by a short title. Each function returns the push message
   * that the handheld gets then, if any.
   */
  happenings?: Record<string, (pod: Pod) => PushMessageRecord | undefined>;
}

export interface Reply {
  status: number;
  /** Sent as JSON. If `type` is given, bytes and texts are sent as they are. */
  body?: unknown;
  type?: string;
  headers?: Record<string, string>;
}

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface RoutedRequest {
  pod: Pod;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** Already parsed if it came as JSON, otherwise its bytes. */
  body: unknown;
  worker: Worker | undefined;
}

type ParamsOf<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? { [Key in Name]: string } & ParamsOf<Rest>
  : unknown;

export interface Call<Path extends string, Query extends Shape, Body>
  extends Pick<RoutedRequest, 'pod' | 'headers'> {
  params: ParamsOf<Path>;
  query: Shaped<Query>;
  body: Body;
  /** Whose session the request names. */
  worker: Worker;
}

export interface Route {
  method: Method;
  path: string;
  headers: HeaderSet;
  /** Requests that need a session are refused without one. */
  session: 'needed' | 'none';
  answer: (request: RoutedRequest) => Reply | Promise<Reply>;
}

interface RouteRules<Path extends string, Query extends Shape, Body> {
  headers: HeaderSet;
  /** Left out: the address has no query. */
  query?: Query;
  /** Left out: the request carries no body. */
  body?: Check<Body>;
  answer: (call: Call<Path, Query, Body>) => Reply | Promise<Reply>;
}

const nobody = (): never => {
  throw new Error('This request runs without a session');
};

const makeRoute =
  (session: Route['session']) =>
  <Path extends string, Query extends Shape = Record<never, never>, Body = undefined>(
    method: Method,
    path: Path,
    { headers, query, body, answer }: RouteRules<Path, Query, Body>,
  ): Route => ({
    method,
    path,
    headers,
    session,
    answer: ({ worker, ...request }) => {
      const call = {
        ...request,
        query: record(query ?? {}).read(Object.fromEntries(request.query), 'the query'),
        body: body?.read(request.body, 'the body'),
      };
      // Not in the object above: beside a spread, Babel would read the getter, which may throw.
      Object.defineProperty(call, 'worker', { get: () => worker ?? nobody(), enumerable: true });
      // All of it was checked against the rules, so it is what the types say.
      return answer(call as unknown as Call<Path, Query, Body>);
    },
  });

/** A request of a logged-in worker. Parts of the path in braces are handed over as `params`. */
export const route = makeRoute('needed');
/** A request that needs no login. */
export const openRoute = makeRoute('none');

/** The envelope of a good answer. Some answers carry members beside `data`. */
export const success = (data?: unknown, further: Record<string, unknown> = {}): Reply => ({
  status: 200,
  body: { statusCode: 0, statusMessage: 'Success', data, ...further },
});

/** A refusal, with a message for the worker. */
export const refusal = (message: string, statusCode = 1, status = 200, data?: unknown): Reply => ({
  status,
  body: { statusCode, message, statusMessage: message, data },
});

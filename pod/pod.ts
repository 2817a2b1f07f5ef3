import type { Method } from './domain';
import { openingState, type PodState } from './domains';

/** An answer prepared for the app. It replaces the pod's own, or only delays or loses that. */
export interface ScriptedAnswer {
  method?: Method;
  /**
   * The path of the request without its gateway, such as "/api/v1/jobs". `*` stands for anything. With a "?"
   * the query counts too.
   */
  path: string;
  /** Left out: the pod's own answer, only later or lost. */
  status?: number;
  body?: unknown;
  /** The content type of a body that is no JSON. */
  type?: string;
  delayMs?: number;
  /** How many requests it answers; one when left out. */
  times?: number;
  /** "request": the request never arrives. "answer": it is carried out, but the answer is lost. */
  drop?: 'request' | 'answer';
}

/** A request that the app sent, as the pod saw it. */
export interface SeenRequest {
  at: number;
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
  /** How it broke the protocol, if it did. */
  note?: string;
}

/** Where in the app a worker is. */
interface Opened {
  screen: string;
  /** Ids of the order, or of the job and task, last opened. */
  work: string[];
}

const REMEMBERED_REQUESTS = 1000;
const SENDS_NULLS = process.env.POD_NULLS === '1';

/** The store's back end in memory: its state by domain, its clock, and what is scripted and seen. */
export class Pod {
  state: PodState;
  answers: ScriptedAnswer[] = [];
  requests: SeenRequest[] = [];
  /** By the token of the worker's session. */
  opened: Record<string, Opened> = {};
  /** Paths that the image CDN was asked for and that nobody has drawn. */
  undrawnPictures = new Set<string>();
  /** The pod's own answers have `null` in the place of empty lists and missing values. */
  sendsNulls = SENDS_NULLS;
  private ahead = 0;
  private delays = new Map<ReturnType<typeof setTimeout>, string>();

  /** `address` is where the app finds the gateways, once they listen; pictures and pages name it. */
  constructor(public address = '') {
    this.state = openingState(this.now());
  }

  now() {
    return Date.now() + this.ahead;
  }

  advance(ms: number) {
    this.ahead += ms;
  }

  /** Keeps a request waiting. After a reset it waits for ever: it belongs to a store that is gone. */
  delay(path: string, ms: number) {
    return new Promise<void>((resolve) => {
      const timer = setTimeout(() => {
        this.delays.delete(timer);
        resolve();
      }, ms);
      this.delays.set(timer, path);
    });
  }

  delayedPaths() {
    return [...this.delays.values()];
  }

  reset() {
    for (const timer of this.delays.keys()) clearTimeout(timer);
    this.delays.clear();
    this.ahead = 0;
    this.sendsNulls = SENDS_NULLS;
    this.answers = [];
    this.requests = [];
    this.opened = {};
    this.state = openingState(this.now());
  }

  remember(request: SeenRequest) {
    this.requests.push(request);
    if (this.requests.length > REMEMBERED_REQUESTS) this.requests.shift();
  }

  /** The first scripted answer that fits, counted as used. */
  takeAnswer(method: string, path: string, query: string): ScriptedAnswer | undefined {
    const answer = this.answers.find((candidate) => fits(candidate, method, path, query));
    if (!answer) return undefined;
    const left = (answer.times ?? 1) - 1;
    this.answers = this.answers.flatMap((other) => {
      if (other !== answer) return [other];
      return left > 0 ? [{ ...answer, times: left }] : [];
    });
    return answer;
  }
}

function fits(answer: ScriptedAnswer, method: string, path: string, query: string) {
  if (answer.method && answer.method !== method) return false;
  const asked = answer.path.includes('?') ? `${path}?${query}` : path;
  const pattern = answer.path.split('*').map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^(/[a-z]+)?${pattern.join('.*')}$`).test(asked);
}

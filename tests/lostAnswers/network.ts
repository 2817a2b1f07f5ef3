import { connectPod } from '../../pod/inProcess';

/** The request arrives after the app has given up on it: before the next request, or one of the two after. */
export const LATE = ['late 1', 'late 2', 'late 3'] as const;

/** What becomes of a request. Reading changes nothing, so it just fails unless it is fine. */
export type Fate = 'fine' | 'refused' | 'lost' | 'unanswered' | (typeof LATE)[number];

/** Lets a pod of its own answer what a unit test's app fetches, over a network that loses requests and answers. */
export function connectBadly() {
  const connection = connectPod();
  const askPod = globalThis.fetch;
  let fates: Fate[] = [];
  let onTheWay: { requestsAhead: number; arrive: () => Promise<unknown> }[] = [];

  async function letArrive(requests: number = LATE.length) {
    const waiting = onTheWay.map((one) => ({ ...one, requestsAhead: one.requestsAhead - requests }));
    onTheWay = waiting.filter(({ requestsAhead }) => requestsAhead > 0);
    for (const { requestsAhead, arrive } of waiting) if (requestsAhead <= 0) await arrive();
  }

  async function fetchBadly(target: string, init: RequestInit) {
    const send = () => askPod(target, { ...init, signal: undefined });
    await letArrive(1);
    const fate = fates.shift() ?? 'fine';
    if (fate === 'fine') return send();
    if (init.method !== 'GET') {
      if (fate === 'refused') return new Response('{"statusCode":1,"message":"Not now"}');
      if (fate === 'unanswered') await send();
      if (fate.startsWith('late')) onTheWay.push({ requestsAhead: Number(fate.at(-1)), arrive: send });
    }
    throw new TypeError('Network request failed');
  }
  globalThis.fetch = fetchBadly as typeof fetch;

  return {
    ...connection,
    /** What befalls the next requests; all after them are fine. */
    foresee: (next: readonly Fate[]) => {
      fates = [...next];
    },
    /** Delivers all that is late. */
    letArrive: () => letArrive(),
    forget: () => {
      fates = [];
      onTheWay = [];
    },
  };
}

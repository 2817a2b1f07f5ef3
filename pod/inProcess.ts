import { URL } from 'node:url';
import type { UserRole } from '@/core/session/authTypes';
import { openSession } from './domains/people';
import { answerRequest } from './guard';
import { Pod } from './pod';

/** For `buildConfig` in unit tests: the gateways as `connectPod` knows them. */
export const POD_ADDRESSES = {
  BASE_URL: 'http://pod/front',
  BASE_URL_2: 'http://pod/tasks',
  PICKER_API_GATEWAY_BASE_URL: 'http://pod/picker',
  MEDIA_UPLOAD_ID: '1f0e6c52-7a4b-4f1d-9c3e-2b8a5d6e7f90',
};

/** Lets a pod of its own answer what a unit test's app fetches, without a network between them. */
export function connectPod() {
  const pod = new Pod('http://pod');
  /** How requests broke the protocol. */
  const notes: string[] = [];
  let gate: Promise<void> | undefined;

  const fetchFromPod = async (target: string | Request, init?: RequestInit) => {
    const isHeld = gate;
    gate = undefined;
    const request = new Request(target, init);
    const { method } = request;
    const { pathname, searchParams } = new URL(request.url);
    const text = await request.text();
    const sent = {
      method,
      path: pathname,
      headers: Object.fromEntries([...request.headers].map(([name, value]) => [name.toLowerCase(), value])),
      body: text === '' ? undefined : JSON.parse(text),
    };
    const { reply, note } = await answerRequest(pod, { ...sent, query: searchParams });
    pod.remember({
      ...sent,
      at: pod.now(),
      query: searchParams.toString(),
      status: reply?.status ?? 0,
      note,
    });
    if (note) notes.push(`${method} ${pathname}: ${note}`);
    const answer = reply?.body === undefined ? null : JSON.stringify(reply.body);
    await isHeld;
    if (!reply) throw new TypeError('Network request failed');
    return new Response(answer, { status: reply.status, headers: { 'content-type': 'application/json' } });
  };
  globalThis.fetch = fetchFromPod as typeof fetch;

  return {
    pod,
    notes,
    logIn: (mobile: string, role: UserRole) => {
      const session = openSession(pod, mobile, role);
      if (!session) throw new Error(`Nobody has the number ${mobile}`);
      return session;
    },
    /** The next request is carried out at once. Its answer waits until the returned function is called. */
    holdNextAnswer: () => {
      let release = () => {};
      gate = new Promise((resolve) => {
        release = resolve;
      });
      return release;
    },
  };
}

import type { OpenedScreen } from '@/platform/handheld.web';
import type { PushMessageRecord } from '@/platform/pushMessages';
import type { SeenRequest } from '../pod/pod';
import type { ListedGroup } from '../pod/scannerList';

/** The token of the login that the app has saved in this browser; empty while nobody is logged in. */
export const loginToken = (): string => JSON.parse(localStorage.getItem('AUTH_STORE') ?? '{}').tid ?? '';

async function ask<T>(name: string): Promise<T> {
  const answer = await fetch(`/pod/${name}`, { headers: { tid: loginToken() } });
  return answer.json();
}

const tell = (name: string, body: unknown) =>
  fetch(`/pod/${name}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', tid: loginToken() },
    body: JSON.stringify(body),
  });

export const tellScreen = (screen: OpenedScreen) => tell('screen', screen);
export const fetchCodes = () => ask<ListedGroup[]>('codes');
export const fetchRefused = () => ask<SeenRequest[]>('requests?refused');
export const fetchHappenings = () => ask<string[]>('happenings');

export async function letHappen(name: string): Promise<PushMessageRecord | undefined> {
  const answer = await tell('happenings', { name });
  const { push }: { push?: PushMessageRecord } = await answer.json();
  return push;
}

import type { OpenedScreen } from '@/platform/handheld.web';
import type { PushMessageRecord } from '@/platform/pushMessages';
import type { SeenRequest } from '../pod/pod';
import type { ListedGroup } from '../pod/scannerList';

async function ask<T>(name: string): Promise<T> {
  const answer = await fetch(`/pod/${name}`);
  return answer.json();
}

const tell = (name: string, body: unknown) =>
  fetch(`/pod/${name}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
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

import type { PushMessageRecord } from '@/platform/pushMessages';
import type { CodeGroup } from '../pod/domain';
import type { SeenRequest } from '../pod/pod';

async function ask<T>(name: string): Promise<T> {
  const answer = await fetch(`/pod/${name}`);
  return answer.json();
}

export const fetchCodes = () => ask<CodeGroup[]>('codes');
export const fetchRefused = () => ask<SeenRequest[]>('requests?refused');
export const fetchHappenings = () => ask<string[]>('happenings');

export async function letHappen(name: string): Promise<PushMessageRecord | undefined> {
  const answer = await fetch('/pod/happenings', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ name }),
  });
  const { push }: { push?: PushMessageRecord } = await answer.json();
  return push;
}

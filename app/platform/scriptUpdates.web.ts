import { buildConfig } from './buildConfig';
import { recordSent } from './handheld.web';
import type { AvailableUpdate } from './scriptUpdates';

export type { AvailableUpdate };

/** A release as the update source describes it. `failsToStart` marks one that is to fail, for a trial. */
interface Release extends AvailableUpdate {
  signature: string;
  failsToStart?: boolean;
}

// Releases lie in the session storage: it outlives a reload, and a logout doesn't empty it.
const read = (key: string): Release | undefined =>
  JSON.parse(sessionStorage.getItem(`release:${key}`) ?? 'null') ?? undefined;
const write = (key: string, release: Release | undefined) =>
  release
    ? sessionStorage.setItem(`release:${key}`, JSON.stringify(release))
    : sessionStorage.removeItem(`release:${key}`);

const bytes = (base64: string) => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

async function verify({ id, label, signature }: Release) {
  const algorithm = { name: 'ECDSA', namedCurve: 'P-256' };
  const publicKey = bytes(buildConfig.UPDATE_PUBLIC_KEY ?? '');
  const key = await crypto.subtle.importKey('spki', publicKey, algorithm, false, ['verify']);
  const signed = new TextEncoder().encode(`${id}\n${label}`);
  const isGenuine = await crypto.subtle.verify(
    { name: 'ECDSA', hash: 'SHA-256' },
    key,
    bytes(signature),
    signed,
  );
  if (!isGenuine) throw new Error(`The signature of release ${id} is wrong`);
}

async function fetchNewest(): Promise<Release | undefined> {
  if (!buildConfig.UPDATE_URL) return undefined;
  const answer = await fetch(buildConfig.UPDATE_URL);
  if (answer.status === 204) return undefined;
  if (!answer.ok) throw new Error(`The update source answered ${answer.status}`);
  return answer.json();
}

/** Starts a downloaded release, or stays with the old one when it fails, as the library does at a start. */
function startDownloaded() {
  const downloaded = read('downloaded');
  write('downloaded', undefined);
  if (downloaded) write(downloaded.failsToStart ? `failed:${downloaded.id}` : 'running', downloaded);
}
startDownloaded();

export const scriptUpdates = {
  async check(): Promise<AvailableUpdate | undefined> {
    const newest = await fetchNewest();
    recordSent('scriptUpdates', 'checked', { release: newest?.id });
    if (!newest || newest.id === read('running')?.id || read(`failed:${newest.id}`)) return undefined;
    return { id: newest.id, label: newest.label };
  },
  async download() {
    const newest = await fetchNewest();
    if (!newest) return;
    await verify(newest);
    write('downloaded', newest);
    recordSent('scriptUpdates', 'downloaded', { release: newest.id });
  },
  /** Starts the app anew, with the newest downloaded release. */
  async restart() {
    recordSent('scriptUpdates', 'restart', { release: read('downloaded')?.id });
    window.location.reload();
  },
  running: (): AvailableUpdate | undefined => read('running'),
};

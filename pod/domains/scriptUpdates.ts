import { generateKeyPairSync, sign } from 'node:crypto';
import { type Domain, openRoute } from '../domain';

export const SCRIPT_UPDATES = '/script-updates';

interface Release {
  id: string;
  /** Shown behind the app's version. */
  label: string;
  /** The app goes back to the release before it. */
  failsToStart?: boolean;
}

const keys = generateKeyPairSync('ec', { namedCurve: 'P-256' });
export const updatePublicKey = keys.publicKey.export({ type: 'spki', format: 'der' }).toString('base64');

const signRelease = ({ id, label }: Release) =>
  sign('sha256', Buffer.from(`${id}\n${label}`), {
    key: keys.privateKey,
    dsaEncoding: 'ieee-p1363',
  }).toString('base64');

/** The newest release of the app's script, when there is one newer than the build. */
export const scriptUpdates: Domain<{ newest: Release | null }> = {
  opening: () => ({ newest: null }),
  routes: [
    openRoute('GET', SCRIPT_UPDATES, {
      headers: {},
      answer: ({ pod }) => {
        const { newest } = pod.state.scriptUpdates;
        return newest
          ? { status: 200, body: { ...newest, signature: signRelease(newest) } }
          : { status: 204 };
      },
    }),
  ],
};

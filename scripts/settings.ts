import { buildKeysFor } from '../pod/buildKeys';
import { handheldGatewayPort } from './ports';

/** The pod's script updates are the browser's: a handheld couldn't run them. */
const isForHandheld = ([key]: [string, string]) => !key.startsWith('UPDATE_');

/** The `.env` of a handheld that works against the pod whose services listen on this port. */
export const handheldSettings = (port: number) =>
  [
    `# The handheld reaches the pod after: adb reverse tcp:${port} tcp:${port}`,
    ...Object.entries(buildKeysFor(`http://127.0.0.1:${port}`))
      .filter(isForHandheld)
      .map(([key, value]) => `${key}=${value}`),
  ].join('\n');

export const main = async () => console.log(handheldSettings(handheldGatewayPort()));

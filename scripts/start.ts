import { builtApp } from '../pod/appSource';
import { startPod } from '../pod/startPod';
import { buildApp } from './buildApp';
import { chosenPorts } from './ports';

/** The pod with the built app. */
export async function main(keys: Record<string, string> = {}) {
  const app = builtApp(await buildApp());
  const { address } = await startPod({ app, keys, ...(await chosenPorts()) });
  console.log(`Open ${address}`);
}

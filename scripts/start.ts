import { builtApp } from '../pod/appSource';
import { startPod } from '../pod/startPod';
import { buildApp } from './buildApp';
import { chosenPorts } from './ports';

/** Starts the pod with the built app. */
export async function main(keys: Record<string, string> = {}) {
  const app = builtApp(await buildApp());
  const { address, pod } = await startPod({ app, keys, ...(await chosenPorts()) });
  console.log(`The store's services listen on port ${new URL(pod.address).port}.`);
  console.log(`Open ${address}`);
}

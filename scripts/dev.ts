import { startPod } from '../pod/startPod';
import { startDevServer } from './devServer';
import { chosenPorts } from './ports';

/** The pod with an app that reloads when a file is saved. */
export async function main() {
  const app = await startDevServer();
  const { address } = await startPod({ app, ...(await chosenPorts()) });
  console.log(`Open ${address}`);
}

import { watch } from 'node:fs';
import { startDevServer } from './devServer';
import { inRoot } from './files';
import { chosenPorts } from './ports';

/** Loads the pod's files as they are saved now. */
function loadPod(): typeof import('../pod/startPod') {
  for (const file of Object.keys(require.cache)) {
    if (!file.includes('node_modules')) delete require.cache[file];
  }
  return require('../pod/startPod');
}

const portOf = (address: string) => Number(new URL(address).port);

/** Starts the pod and the app. Saving a file reloads the app, or restarts the pod if the file is in `pod`. */
export async function main() {
  const app = await startDevServer();
  let running = await loadPod().startPod({ app, ...(await chosenPorts()) });
  const ports = { appPort: portOf(running.address), gatewayPort: portOf(running.pod.address) };
  console.log(`Open ${running.address}`);

  const restart = async () => {
    // Comes first: a mistake in a file throws here, and the old pod goes on answering.
    const { startPod } = loadPod();
    // Not awaited: the ports are free at once, but the pod ends only when the page has closed its connection
    // for reloads.
    void running.stop();
    running = await startPod({ app, ...ports });
    console.log('The pod has started anew.');
  };
  let saved: NodeJS.Timeout | undefined;
  watch(inRoot('pod'), { recursive: true }, () => {
    clearTimeout(saved);
    saved = setTimeout(() => restart().catch(console.error), 100);
  });
}

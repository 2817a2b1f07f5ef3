import { watch } from 'node:fs';
import { startDevServer } from './devServer';
import { inRoot } from './files';
import { chosenPorts } from './ports';

/** The pod as its files are now. */
function loadPod(): typeof import('../pod/startPod') {
  for (const file of Object.keys(require.cache)) {
    if (!file.includes('node_modules')) delete require.cache[file];
  }
  return require('../pod/startPod');
}

const portOf = (address: string) => Number(new URL(address).port);

/** The pod with an app that reloads when a file is saved. When it is one of the pod's, the pod starts anew. */
export async function main() {
  const app = await startDevServer();
  let running = await loadPod().startPod({ app, ...(await chosenPorts()) });
  const ports = { appPort: portOf(running.address), gatewayPort: portOf(running.pod.address) };
  console.log(`Open ${running.address}`);

  const restart = async () => {
    // Throws at a slip in a file, while the pod before still answers.
    const { startPod } = loadPod();
    // Its ports are free at once. Its end would wait for the page, whose connection for reloads stays open.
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

import { appHandler } from './appOrigin';
import type { AppSource } from './appSource';
import { buildKeysFor } from './buildKeys';
import { gatewayHandler } from './gateway';
import { type Handler, listen } from './http';
import { Pod } from './pod';

export interface PodOptions {
  app: AppSource;
  /** 0 takes a free port. */
  appPort?: number;
  gatewayPort?: number;
  /** Build keys that differ from the pod's own. */
  keys?: Record<string, string>;
}

export interface RunningPod {
  pod: Pod;
  /** Where the handheld's page is. The app alone is at `/app`. */
  address: string;
  stop: () => Promise<void>;
}

export async function startPod({
  app,
  appPort = 0,
  gatewayPort = 0,
  keys = {},
}: PodOptions): Promise<RunningPod> {
  // The gateways' address is known only once they listen.
  let handler: Handler = async (_, response) => void response.writeHead(503).end();
  const gateway = await listen((message, response) => handler(message, response), gatewayPort);
  const pod = new Pod(`http://127.0.0.1:${gateway.port}`);
  handler = gatewayHandler(pod);

  const allKeys = { ...buildKeysFor(pod.address), ...keys };
  const appOrigin = await listen(appHandler(pod, app, allKeys), appPort, app.upgrade);
  return {
    pod,
    address: `http://127.0.0.1:${appOrigin.port}`,
    stop: async () => {
      await Promise.all([gateway.close(), appOrigin.close()]);
    },
  };
}

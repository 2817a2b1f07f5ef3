import { appHandler } from './appOrigin';
import type { AppSource } from './appSource';
import { buildKeysFor } from './buildKeys';
import { gatewayHandler } from './gateway';
import { listen } from './http';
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
  const pod = new Pod();
  const gateway = await listen(gatewayHandler(pod), gatewayPort);
  pod.address = `http://127.0.0.1:${gateway.port}`;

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

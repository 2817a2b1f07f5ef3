import { createServer } from 'node:net';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** A browser keeps the login by address, so the usual ports stay the same unless somebody else has them. */
const usual = async (port: number) => ((await isFree(port)) ? port : 0);

export const portsFrom = async ({ PORT, GATEWAY_PORT }: NodeJS.ProcessEnv) => ({
  appPort: PORT ? Number(PORT) : await usual(8080),
  gatewayPort: GATEWAY_PORT ? Number(GATEWAY_PORT) : await usual(8081),
});

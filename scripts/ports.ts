import { createServer } from 'node:net';

/** The port if nobody has it; for 0 a free one. */
const probe = (port: number) =>
  new Promise<number | undefined>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(undefined));
    server.listen(port, '127.0.0.1', () => {
      const address = server.address();
      server.close(() => resolve(typeof address === 'object' ? address?.port : undefined));
    });
  });

export async function freePort(): Promise<number> {
  const port = await probe(0);
  if (port === undefined) throw new Error('There is no free port.');
  return port;
}

/** A browser keeps the login by address, so the usual ports stay the same unless somebody else has them. */
const usual = async (port: number) => (await probe(port)) ?? 0;

function portFrom(setting: string): number | undefined {
  const value = process.env[setting];
  if (value === undefined) return undefined;
  const port = Number(value);
  if (Number.isInteger(port) && port >= 0 && port < 65536) return port;
  throw new Error(`${setting} must be a port, 0 for a free one; it is "${value}".`);
}

/** Not 8081, where a handheld in development looks for Metro. */
const USUAL_GATEWAY_PORT = 8090;

export const chosenPorts = async () => ({
  appPort: portFrom('PORT') ?? (await usual(8080)),
  gatewayPort: portFrom('GATEWAY_PORT') ?? (await usual(USUAL_GATEWAY_PORT)),
});

/** A handheld's addresses are fixed in its build, so any free port won't do. */
export const handheldGatewayPort = () => portFrom('GATEWAY_PORT') || USUAL_GATEWAY_PORT;

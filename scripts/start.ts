import { startPod } from '../pod/startPod';
import { buildApp } from './buildApp';
import { portsFrom } from './ports';

export async function main() {
  const { address } = await startPod({ app: await buildApp(), ...(await portsFrom(process.env)) });
  console.log(`The handheld is at ${address}`);
}

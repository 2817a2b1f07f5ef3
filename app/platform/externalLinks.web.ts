import { recordSent } from './handheld.web';

/** Opens nothing in a browser: it only records that the app's page in the app store was asked for. */
export const openStoreListing = async (address: string) =>
  recordSent('device', 'openStoreListing', { address });

import { recordSent } from './handheld.web';

/** Opens the app's page in the app store, where a newer version can be installed. */
export const openStoreListing = async (address: string) =>
  recordSent('device', 'openStoreListing', { address });

import * as Updates from 'expo-updates';

export interface AvailableUpdate {
  id: string;
  /** Shown behind the app's version. */
  label: string;
}

interface UpdateManifest {
  id?: string;
  extra?: { expoClient?: { extra?: { releaseLabel?: string } } };
}

const describe = (manifest: UpdateManifest | undefined): AvailableUpdate | undefined =>
  manifest?.id
    ? { id: manifest.id, label: manifest.extra?.expoClient?.extra?.releaseLabel ?? manifest.id.slice(0, 8) }
    : undefined;

/**
 * Releases of the script bundle. The library verifies their signatures. When a release fails to start, the
 * library returns to the one before, and never offers the failed one again.
 */
export const scriptUpdates = {
  async check(): Promise<AvailableUpdate | undefined> {
    if (!Updates.isEnabled) return undefined;
    const found = await Updates.checkForUpdateAsync();
    return found.isAvailable ? describe(found.manifest) : undefined;
  },
  async download() {
    await Updates.fetchUpdateAsync();
  },
  /** Starts the app anew, with the newest downloaded release. */
  restart: () => Updates.reloadAsync(),
  running: (): AvailableUpdate | undefined =>
    Updates.isEmbeddedLaunch ? undefined : describe(Updates.manifest),
};

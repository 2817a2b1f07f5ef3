import { buildConfig } from './buildConfig';

interface Settings {
  fetchTimeoutMs: number;
  minimumIntervalMs: number;
}

let defaults: Record<string, string> = {};
let settings: Settings = { fetchTimeoutMs: 60_000, minimumIntervalMs: 0 };
let fetched: Record<string, string> = {};
let active: Record<string, string> = {};
let fetchedAt = Number.NEGATIVE_INFINITY;

const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** The remote configuration service: one JSON document over HTTP, with a key for each setting. */
export const remoteConfiguration = {
  async setDefaults(values: Record<string, string>) {
    defaults = values;
  },

  async setSettings(changed: Partial<Settings>) {
    settings = { ...settings, ...changed };
  },

  async fetchAndActivate() {
    if (Date.now() - fetchedAt >= settings.minimumIntervalMs) {
      const timeout = new AbortController();
      const timer = setTimeout(() => timeout.abort(), settings.fetchTimeoutMs);
      try {
        const answer = await fetch(buildConfig.REMOTE_CONFIG_URL ?? '', {
          // If the server names no expiry, a cached document could be used for days.
          cache: 'no-store',
          signal: timeout.signal,
        });
        if (!answer.ok) {
          const { status } = answer;
          throw Object.assign(new Error(`The remote configuration answered ${status}`), { status });
        }
        const document: Record<string, unknown> = await answer.json();
        fetched = Object.fromEntries(Object.entries(document).map(([key, value]) => [key, asText(value)]));
        fetchedAt = Date.now();
      } finally {
        clearTimeout(timer);
      }
    }
    active = fetched;
  },

  /** Every value as text, the service's keys first, in its order. */
  getAll: (): Record<string, string> => ({ ...active, ...withoutKeysOf(active, defaults) }),
};

const withoutKeysOf = (known: Record<string, string>, values: Record<string, string>) =>
  Object.fromEntries(Object.entries(values).filter(([key]) => !(key in known)));

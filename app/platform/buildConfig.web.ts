declare global {
  interface Window {
    /** Set by the page before the bundle runs, so that one build serves every address. */
    __BUILD_CONFIG__?: Record<string, string>;
  }
}

/** The build's settings, as texts. They cannot change while the app runs. */
export const buildConfig: Readonly<Record<string, string | undefined>> = window.__BUILD_CONFIG__ ?? {};

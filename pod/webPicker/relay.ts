/**
 * The first script of every page of the web picker. In a browser the app holds the page in a frame of another
 * origin, so what a web view does directly goes through messages here:
 *
 * page to app  { kind: 'message', text } what the page posts to `ReactNativeWebView`
 *              { kind: 'loaded', url, canGoBack }
 * app to page  { run: script } | { goBack: true }
 */
interface AppMessage {
  run?: string;
  goBack?: boolean;
}

declare global {
  interface Window {
    ReactNativeWebView: { postMessage: (text: string) => void };
    /** Script that the app wants to run before the page's own; kept for the pages that follow. */
    relayStart?: string;
  }
}

const START_KEY = 'relay:start';
const tell = (message: Record<string, unknown>) => window.parent.postMessage(message, '*');

/** Runs a script in the page itself, as a web view does. */
function run(script: string) {
  const element = document.createElement('script');
  element.textContent = script;
  document.documentElement.append(element);
  element.remove();
}

window.ReactNativeWebView = { postMessage: (text) => tell({ kind: 'message', text }) };

window.addEventListener('message', ({ source, data }: MessageEvent<AppMessage>) => {
  if (source !== window.parent || source === window) return;
  if (typeof data.run === 'string') run(data.run);
  if (data.goBack) window.history.back();
});

window.addEventListener('load', () =>
  tell({ kind: 'loaded', url: window.location.href, canGoBack: window.navigation.canGoBack }),
);

if (window.relayStart) sessionStorage.setItem(START_KEY, window.relayStart);
const start = sessionStorage.getItem(START_KEY);
if (start) run(start);

// The ticket opened the page; it is no part of its address.
const address = new URL(window.location.href);
if (address.searchParams.has('ticket')) {
  address.searchParams.delete('ticket');
  window.history.replaceState(window.history.state, '', address);
}

export {};

/**
 * The first script of every page of the web picker. In a browser the app holds the page in a frame of another
 * origin, so what a web view does directly goes through messages here:
 *
 * page to app  { kind: 'opened' }, { kind: 'loaded', canGoBack }
 *              { kind: 'message', text, address } what the page posts to `ReactNativeWebView`
 * app to page  { run: script }
 *              { start: script } to run at the start of the pages that follow
 */
interface AppMessage {
  run?: string;
  start?: string;
}

declare global {
  interface Window {
    ReactNativeWebView: { postMessage: (text: string) => void };
    /** Script that the app wants to run at the page's start; kept for the pages that follow. */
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

// A handheld's web view brings its own.
window.ReactNativeWebView ??= {
  postMessage: (text) => tell({ kind: 'message', text, address: window.location.href }),
};

window.addEventListener('message', ({ source, data }: MessageEvent<AppMessage>) => {
  if (source !== window.parent || source === window) return;
  if (typeof data.run === 'string') run(data.run);
  if (typeof data.start === 'string') sessionStorage.setItem(START_KEY, data.start);
});

window.addEventListener('load', () => tell({ kind: 'loaded', canGoBack: window.navigation?.canGoBack }));
tell({ kind: 'opened' });

if (window.relayStart) sessionStorage.setItem(START_KEY, window.relayStart);
const start = sessionStorage.getItem(START_KEY);
// On Android the page's own scripts may run first. Here they always do, so that faults show.
if (start) window.addEventListener('DOMContentLoaded', () => run(start));

// The ticket opened the page; it is no part of its address.
const address = new URL(window.location.href);
if (address.searchParams.has('ticket')) {
  address.searchParams.delete('ticket');
  window.history.replaceState(window.history.state, '', address);
}

export {};

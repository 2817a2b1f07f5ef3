/** Runs in every frame before its own scripts, and sees what comes and goes between two steps of a journey. */
interface Watcher {
  /** What the app still waits for. A hosted page counts until it has answered a question of this `round`. */
  awaited: (round: number) => Promise<string[]>;
  /** The texts that were in sight at some time since the last tap, key or scan. */
  shown: () => string[];
  /** Drops the texts that the page has removed. */
  forget: () => void;
}

declare global {
  interface Window {
    watcher: Watcher;
  }
}

const requests = new Set<{ address: string }>();

function begin(address: string) {
  const request = { address };
  requests.add(request);
  return () => void requests.delete(request);
}

const { fetch: send } = window;
window.fetch = (target, options) => {
  const end = begin(target instanceof Request ? target.url : String(target));
  const answer = send(target, options);
  answer.then((response) => response.clone().arrayBuffer()).then(end, end);
  return answer;
};

const { open } = XMLHttpRequest.prototype;
XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...values: [string, string | URL]) {
  this.addEventListener('loadstart', () => this.addEventListener('loadend', begin(String(values[1]))));
  Reflect.apply(open, this, values);
};

// Messages keep their order: with a hosted page's echo the app has all that the page said before.
let echoed = 0;
window.addEventListener('message', ({ data }) => {
  if (data?.echo) echoed = data.echo;
  const isLoaded = location.protocol === 'http:' && document.readyState === 'complete';
  if (data?.call && isLoaded) window.parent.postMessage({ echo: data.call }, '*');
});

/** Comes after whatever React has yet to draw, also while the page's clock is stopped. */
const afterOtherTasks = () => scheduler.postTask(() => {}, { priority: 'background' });

async function awaited(round: number) {
  const hosted = document.querySelector<HTMLIFrameElement>('iframe[title=Page]');
  const isUnheard = hosted && echoed !== round;
  hosted?.contentWindow?.postMessage({ call: round }, '*');
  await afterOtherTasks();
  const scanners = [...document.querySelectorAll<HTMLInputElement>('[data-testid=hiddenInputTextVal]')];
  return [
    ...[...requests].map(({ address }) => address),
    ...scanners.flatMap(({ value }) => (value ? [`the pause after the scan ${value}`] : [])),
    ...(isUnheard ? ['the hosted page'] : []),
  ];
}

/** A text may be written while its screen is still covered, so `shown` looks at it once more. */
let written: { element: Element; text: string; wasVisible: boolean }[] = [];

const isThere = ({ element, text }: (typeof written)[number]) =>
  element.isConnected && element.textContent === text;

function note(node: Node) {
  for (const child of node.childNodes) note(child);
  const element = node.parentElement;
  if (node instanceof Text && element) {
    written.push({ element, text: element.textContent, wasVisible: element.checkVisibility() });
  }
}

const shown = () =>
  written
    .filter((one) => one.wasVisible || (isThere(one) && one.element.checkVisibility()))
    .map(({ text }) => text);

function forget() {
  written = written.filter(isThere).map((one) => ({ ...one, wasVisible: one.element.checkVisibility() }));
}

const observer = new MutationObserver((changes) => {
  for (const { type, target, addedNodes } of changes) {
    for (const node of type === 'characterData' ? [target] : addedNodes) note(node);
  }
});
// A frame may keep its window, and with it this script, when its first, empty document gives way to the app's.
window.addEventListener('DOMContentLoaded', () =>
  observer.observe(document, { subtree: true, childList: true, characterData: true }),
);
for (const action of ['mousedown', 'input']) window.addEventListener(action, forget, { capture: true });

window.watcher = { awaited, shown, forget };

export {};

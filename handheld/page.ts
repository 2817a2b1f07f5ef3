import type { OpenedScreen } from '@/platform/handheld.web';
import type { Code } from '../pod/domain';
import type { ListedGroup } from '../pod/scannerList';
import { rememberField, tapLoginField } from './appField';
import { make, makeButton, part, showWhenChanged } from './elements';
import { showPrint } from './paper';
import { fetchCodes, fetchHappenings, fetchRefused, letHappen, loginToken, tellScreen } from './podCalls';

const REFRESH_MS = 500;

const app = part('app', HTMLIFrameElement);
const code = part('code', HTMLInputElement);
const codeList = part('codes', HTMLElement);
const scanned = part('scanned', HTMLElement);
const home = part('home', HTMLElement);
const photo = part('photo', HTMLSelectElement);
const print = part('print', HTMLSelectElement);

/** The controls of the handheld, which the app's window offers. Undefined until the app runs. */
const device = () => app.contentWindow?.handheld;

let focusAppField = () => {};
let groups: ListedGroup[] = [];

function scan(text: string) {
  if (!text) return;
  focusAppField();
  if (app.contentWindow && !loginToken()) tapLoginField(app.contentWindow);
  const isTaken = device()?.camera.show(text) || device()?.scan(text) || false;
  scanned.textContent = isTaken
    ? `Scanned ${text}`
    : 'The app takes no scan now. Tap a field, or open a screen that scans.';
  scanned.classList.toggle('missed', !isTaken);
  if (isTaken) code.value = '';
  showCodes();
}

const matches = ({ text, label }: Code) =>
  `${text} ${label}`.toLowerCase().includes(code.value.trim().toLowerCase());

function showCodes() {
  const found = groups
    .map((group) => ({ ...group, codes: group.codes.filter(matches) }))
    .filter(({ codes }) => codes.length > 0);
  showWhenChanged(codeList, found, () => found.map(showGroup));
}

function showGroup({ title, codes, isAtHand }: ListedGroup) {
  const group = make(
    'section',
    make('h2', title),
    ...codes.map(({ text, label }) => makeButton(() => scan(text), label, make('small', text))),
  );
  group.classList.toggle('at-hand', isAtHand);
  return group;
}

async function renewCodes() {
  const formerTop = groups[0]?.title;
  groups = await fetchCodes();
  showCodes();
  if (groups[0]?.title !== formerTop) codeList.scrollTop = 0;
}

/** Shows the device's state, which also changes by itself: after a print, the next one succeeds again. */
function showState() {
  const { appState = 'active', nextPhoto, nextPrint = 'Success' } = device()?.state() ?? {};
  home.setAttribute('aria-pressed', String(appState !== 'active'));
  part('asleep', HTMLElement).hidden = appState === 'active';
  if (!nextPhoto && photo.selectedIndex !== 0) photo.selectedIndex = 0;
  if (print.value !== nextPrint) print.value = nextPrint;
}

function showDevice() {
  showState();
  const { notifications = [], prints = [] } = device() ?? {};
  showWhenChanged(part('notifications', HTMLElement), notifications, () =>
    notifications.toReversed().map(({ tag, title, message }) =>
      make(
        'li',
        makeButton(() => device()?.tapNotification(tag), make('strong', title), message),
      ),
    ),
  );
  showWhenChanged(part('paper', HTMLElement), prints.length, () => prints.toReversed().map(showPrint));
}

async function showRefused() {
  const refused = await fetchRefused();
  const list = part('refused', HTMLElement);
  list.hidden = refused.length === 0;
  const latest = refused.slice(-5);
  showWhenChanged(part('refused-requests', HTMLElement), latest, () =>
    latest.map(({ method, path, note }) => make('li', `${method} ${path}: ${note}`)),
  );
}

let lastTurn = Promise.resolve();

/** One talk with the pod at a time, so that an older list never replaces a newer one. */
function inTurn(talk: () => Promise<void>) {
  lastTurn = lastTurn.then(talk).catch(() => {
    scanned.textContent = 'The pod does not answer. Start it again to go on.';
  });
  return lastTurn;
}

const followScreen = (screen: OpenedScreen) =>
  inTurn(async () => {
    await tellScreen(screen);
    await renewCodes();
  });

async function refresh() {
  await inTurn(async () => {
    await renewCodes();
    await showRefused();
  });
  setTimeout(refresh, REFRESH_MS);
}

part('scan', HTMLFormElement).addEventListener('submit', (event) => {
  event.preventDefault();
  scan(code.value.trim());
});
code.addEventListener('input', showCodes);

part('back', HTMLElement).addEventListener('click', () => device()?.back());
home.addEventListener('click', () => {
  if (device()?.state().appState === 'active') device()?.background();
  else device()?.foreground();
});

const network = part('network', HTMLInputElement);
const camera = part('camera', HTMLInputElement);
const keyboard = part('keyboard', HTMLInputElement);
const bars = part('bars', HTMLInputElement);
/** Also called when the app has loaded anew, since its device then has the default settings. */
function applySwitches() {
  device()?.offline(!network.checked);
  device()?.camera.permission(camera.checked);
  device()?.keyboard(keyboard.checked);
  device()?.systemBars(bars.checked);
}
for (const box of [network, camera, keyboard, bars]) box.addEventListener('change', applySwitches);
photo.addEventListener('change', () => device()?.camera.next(JSON.parse(photo.value)));
print.addEventListener('change', () => {
  const result = (['Success', 'Failure', 'Silence'] as const).find((known) => known === print.value);
  if (result) device()?.printer.next(result);
});

part('announce', HTMLElement).addEventListener('click', () =>
  device()?.announce(`News of ${new Date().toLocaleTimeString()}`),
);

part('happen', HTMLFormElement).addEventListener('submit', async (event) => {
  event.preventDefault();
  const push = await letHappen(part('happening', HTMLSelectElement).value);
  if (push) await device()?.push(push);
});

async function offerHappenings() {
  const names = await fetchHappenings();
  part('happening', HTMLSelectElement).append(...names.map((name) => make('option', name)));
}

/** Keys that work both in the app and on the page around it. */
function listenForKeys(target: Window) {
  target.addEventListener('keydown', (event) => {
    if (!event.altKey) return;
    if (event.key === 'Backspace') device()?.back();
    else if (event.code === 'KeyS') code.focus();
    else return;
    event.preventDefault();
  });
}

// A press on one of these parts leaves the focus in the app, as a press on a real device's own keys does.
for (const id of ['codes', 'back', 'home']) {
  part(id, HTMLElement).addEventListener('mousedown', (event) => event.preventDefault());
}

function connectApp() {
  if (app.contentWindow) {
    listenForKeys(app.contentWindow);
    focusAppField = rememberField(app.contentWindow);
  }
  device()?.onChange(showDevice);
  device()?.onScreen(followScreen);
  applySwitches();
  showDevice();
}

app.addEventListener('load', connectApp);
// The frame loads side by side with this script, and may have been quicker.
if (device() && app.contentDocument?.readyState === 'complete') connectApp();
listenForKeys(window);
void offerHappenings();
void refresh();

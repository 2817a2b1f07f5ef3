import type { ComponentType } from 'react';
import type { PushMessageRecord } from '@/platform/pushMessages';
import { buildKeysFor } from '../../pod/buildKeys';
import { connectPod } from '../../pod/inProcess';
import { type Build, installNativeHalves } from './nativeHalves';

jest.unmock('@sentry/react-native');
// The first start compiles the app and its libraries, which takes long on a busy machine.
jest.setTimeout(300_000);

const POD = 'http://pod';
const APP_KEY = 'PelvanDadOduvadazuVuz';

/** A new process: Android loads the script, with a screen or for a push message alone. */
function startProcess(build: Omit<Build, 'settings'>, keys = {}) {
  jest.resetModules();
  // The testing library comes first: loaded after the fake timers, it would set them up anew, without
  // `doNotFake`.
  const tools: typeof import('@testing-library/react-native') = require('@testing-library/react-native/pure');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
  const settings = { ...buildKeysFor(POD), ERROR_MONITOR_DSN: 'https://key@monitor.test/1', ...keys };
  const device = installNativeHalves({ ...build, settings });
  // Before `connectPod`, which replaces the `fetch` that Expo installs.
  require('expo');
  const store = connectPod();
  const register = jest.spyOn(require('react-native').AppRegistry, 'registerComponent');
  require('../../index');
  const askForRoot = register.mock.calls.find(([name]) => name === APP_KEY)?.[1] as () => ComponentType;
  return { ...store, ...tools, device, askForRoot };
}

afterEach(() => {
  jest.clearAllTimers();
  jest.useRealTimers();
});

const texts = (title: string) => JSON.stringify({ title, body: 'Now' });
const stress = (type: string) => ({
  type,
  notification: texts('Busy'),
  notificationData: JSON.stringify({ severity: 'high' }),
});

test.each<[kind: string, data: PushMessageRecord['data'], tag: string | undefined]>([
  ['a new order', { order_id: '7', notification: texts('New Order') }, '7¦NEW_ORDER_RECEIVED'],
  ['a cafe order', { order_id: '7¦CAFE_ORDER', notification: texts('Cafe') }, '7¦CAFE_ORDER'],
  ['a replenishment task', { order_id: '7', type: 'NEW_REPLENISHMENT_TASK' }, '7'],
  ['a cancelled order', { order_id: '7', type: 'SALES_RETURN_CANCEL_ORDER' }, '7¦SALES_RETURN_CANCEL_ORDER'],
  ['a review', { order_id: '7¦REVIEW_ITEM_FLOW_TRIGGER' }, '7¦REVIEW_ITEM_FLOW_TRIGGER'],
  ["the pickers' stress", stress('PICKER_STRESS'), ''],
  ["the handlers' stress", stress('FLEX_HANDLER_STRESS'), ''],
  ['nothing', undefined, undefined],
])('a closed app gets a message about %s', async (_kind, data, tag) => {
  const { device } = startProcess({ isComplete: true, appState: 'background' });
  // `push` moves the `notification` part into the data, as on a handheld. Else Android itself would show it.
  await device.push({ data, notification: data && { title: 'Now' } });
  expect(device.notifications.map((shown) => shown.tag)).toEqual(tag === undefined ? [] : [tag]);
  expect(device.reportedErrors).toEqual([]);
});

test('an environment name typed before the first request changes no host', () => {
  startProcess({ isComplete: true, appState: 'active' }, { BASE_URL: 'https://kesrol.test' });
  require('@/core/config/constants').setEnvName('qa2');
  expect(require('@/core/network/endpoints').ServiceURL.ZUNO_PICKER_FRONT).toBe('https://kesrol.test');
});

test('a script update whose manifest lacks the settings keeps the back end of its APK', () => {
  const update = {
    id: '1f0e6c52-7a4b-4f1d-9c3e-2b8a5d6e7f90',
    metadata: {},
    extra: { expoClient: { extra: { releaseLabel: 'v2' } } },
  };
  startProcess({ isComplete: true, appState: 'active', update }, { BASE_URL: 'https://front.test' });
  expect(require('@/core/network/endpoints').ServiceURL.ZUNO_PICKER_FRONT).toBe('https://front.test');
  expect(require('@/platform/scriptUpdates').scriptUpdates.running().label).toBe('v2');
});

/** Opens the app's screen in a process that may have run before without one. */
async function openScreen(started: ReturnType<typeof startProcess>) {
  const { act, fireEvent, render } = started;
  const screen = render(require('react').createElement(started.askForRoot()));
  /** Lets the requests, timers and animations that follow from a step come to their end. */
  async function step(action: () => unknown) {
    await act(async () => void (await action()));
    // React draws only at the end of an `act`.
    for (let turn = 0; turn < 6; turn++) await act(() => jest.advanceTimersByTimeAsync(250));
  }
  type Element = ReturnType<typeof screen.getByText>;
  /** Presses the last of the elements found: the screens below the open one keep their buttons. */
  const press = (found: Element[]) => step(() => fireEvent.press(found.at(-1) as Element));
  const type = (field: Element, text: string) => step(() => fireEvent.changeText(field, text));
  await step(() => {});
  return { ...started, screen, step, press, type };
}

test('a worker who taps a notification at once and goes away hears of the next order too', async () => {
  const started = startProcess({ isComplete: true, appState: 'background' });
  const { device } = started;
  const announce = (orderId: string) =>
    device.push({ data: { order_id: orderId, notification: texts('New Order') } });
  await announce('7');
  device.bringToFront();
  const { step } = await openScreen(started);
  await step(() => jest.advanceTimersByTimeAsync(2000));
  device.sendToBack();
  await step(() => announce('8'));
  expect(device.notifications.map(({ tag }) => tag)).toEqual([
    '7¦NEW_ORDER_RECEIVED',
    '8¦NEW_ORDER_RECEIVED',
  ]);
});

test.each([34, 36])('each order of a shift rings on API level %i', async (apiLevel) => {
  const { device } = startProcess({ isComplete: true, appState: 'background', apiLevel });
  const orders = Array.from({ length: 40 }, (_, index) => String(index));
  for (const order_id of orders) await device.push({ data: { order_id, notification: texts('New Order') } });
  expect(device.heard).toEqual(orders.map((order) => `${order}¦NEW_ORDER_RECEIVED`));
});

test('a message that comes while the app opens rings once', async () => {
  const { device } = startProcess({ isComplete: true, appState: 'active' });
  await device.push({ data: { order_id: '7¦CAFE_ORDER', notification: texts('Cafe') } });
  expect(device.heard).toEqual(['7¦CAFE_ORDER']);
});

test("a message that comes while the host's camera lies over the app rings once", async () => {
  const { device, step } = await openScreen(startProcess({ isComplete: true, appState: 'active' }));
  device.coverByHost();
  await step(() => device.push({ data: { order_id: '7¦CAFE_ORDER', notification: texts('Cafe') } }));
  expect(device.heard).toEqual(['7¦CAFE_ORDER']);
});

const MANAGER = '9000000004';
const TRAINING = ['Announcements', 'Tolva Learn'];
/** Also finds the open menu's entries. They count as hidden: what uncovers them runs on the UI thread. */
const ALSO_HIDDEN = { includeHiddenElements: true };
const NO_PUSH_TOKEN = /Unable to retrieve token|Messaging instance/;

test.each([
  ['with', true],
  ['without', false],
])("%s the host's modules a manager logs in, opens all of the menu and logs out", async (_, isComplete) => {
  const { screen, step, press, type, within, device, pod, notes } = await openScreen(
    startProcess({ isComplete, appState: 'active' }),
  );
  await type(screen.getByLabelText('Mobile Number'), MANAGER);
  await press(screen.getAllByText('CONTINUE'));
  await type(screen.getByLabelText('OTP'), '123456');
  await press(screen.getAllByText('CONTINUE'));
  screen.getByText('TASKS TO DO');

  await step(() => device.push({ data: { order_id: '7¦CAFE_ORDER', notification: texts('Cafe') } }));
  expect(device.notifications).toEqual([{ title: 'Cafe', tag: '7¦CAFE_ORDER' }]);

  async function openMenu() {
    if (screen.queryAllByLabelText('Menu').length === 0) await step(device.back);
    await press(screen.getAllByLabelText('Menu'));
  }
  await openMenu();
  const entries = () => screen.getAllByTestId(/^(listItemComponent|main_sidebar_item)$/, ALSO_HIDDEN);
  const titles = entries().map((entry) =>
    String(within(entry).getAllByText(/\D/, ALSO_HIDDEN)[0]?.props.children),
  );
  expect(titles).toEqual(expect.arrayContaining([...TRAINING, 'Location Management']));
  for (const title of titles) {
    await press(entries().filter((entry) => within(entry).queryByText(title, ALSO_HIDDEN)));
    if (TRAINING.includes(title))
      expect(screen.queryByText('Something went wrong') === null).toBe(isComplete);
    if (title === 'Location Management') {
      await type(screen.getByTestId(/^hiddenInput/, ALSO_HIDDEN), 'NO-SUCH-CODE');
      screen.getByText('Unknown Item Scanned');
    }
    await openMenu();
  }

  await press(screen.getAllByText('Logout', ALSO_HIDDEN));
  screen.getByLabelText('Mobile Number');
  await step(screen.unmount);

  const isExpected = (error: string) =>
    !isComplete && (/^The host app lacks/.test(error) || NO_PUSH_TOKEN.test(error));
  expect(device.reportedErrors.filter((error) => !isExpected(error))).toEqual([]);
  expect(notes).toEqual([]);
  expect(pod.requests.some(({ path }) => path.endsWith('/device-mapping'))).toBe(isComplete);
  expect(device.hostCalls.includes('MavloSDKModule.navigateToMavloLnDView')).toBe(isComplete);
  expect(device.reportedErrors.some((error) => NO_PUSH_TOKEN.test(error))).toBe(!isComplete);
});

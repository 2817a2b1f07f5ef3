import { act, render } from '@testing-library/react-native';
import { appState } from '@/platform/appState';
import { scriptUpdates } from '@/platform/scriptUpdates';
import { codePushWrap } from './codePushWrap';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/appState', () => ({ appState: { addListener: jest.fn(() => ({ remove() {} })) } }));
jest.mock('@/platform/scriptUpdates', () => ({
  scriptUpdates: {
    check: jest.fn(async () => ({ id: 'r2', label: '2' })),
    download: jest.fn(async () => {}),
    restart: jest.fn(async () => {}),
  },
}));

const Root = codePushWrap(() => null);
const resume = () => act(async () => jest.mocked(appState.addListener).mock.lastCall?.[0]('active'));

test('a downloaded release starts at the next return to the app, not at once', async () => {
  render(<Root />);
  await resume();
  expect(scriptUpdates.download).toHaveBeenCalledTimes(1);
  expect(scriptUpdates.restart).not.toHaveBeenCalled();
  await resume();
  expect(scriptUpdates.restart).toHaveBeenCalledTimes(1);
});

import { appState } from '@/platform/appState';
import { persistor } from './appStore';

jest.mock('@/platform/appState', () => ({ appState: { addListener: jest.fn() } }));

test('changes that wait to be saved are written when the app leaves the foreground', () => {
  const listeners = jest.mocked(appState.addListener).mock.calls.map(([listener]) => listener);
  const flush = jest.spyOn(persistor, 'flush');

  for (const listener of listeners) listener('active');
  expect(flush).not.toHaveBeenCalled();

  for (const listener of listeners) listener('background');
  expect(flush).toHaveBeenCalledTimes(1);
});

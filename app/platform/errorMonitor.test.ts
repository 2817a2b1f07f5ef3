import * as Sentry from '@sentry/react-native';
import { initialiseSentry } from './errorMonitor';

jest.mock('./buildConfig', () => ({ buildConfig: { ERROR_MONITOR_DSN: 'https://key@monitor.example/1' } }));

test('the requests that the error monitor notes by itself lose their queries', () => {
  initialiseSentry();
  const { beforeBreadcrumb } = jest.mocked(Sentry.init).mock.calls[0]?.[0] ?? {};
  const url = 'https://pod.example/login';
  const noted = { category: 'xhr', data: { method: 'POST', url: `${url}?phone=9000000001&otp=123456` } };
  expect(beforeBreadcrumb?.(noted)).toEqual({ category: 'xhr', data: { method: 'POST', url } });
});

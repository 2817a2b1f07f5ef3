import type { IncomingHttpHeaders } from 'node:http';

/** The paths of the three gateways on the pod's second origin. */
export const FRONT = '/front';
export const PICKER = '/picker';
export const TASKS = '/tasks';

/** A header set: what each header has to look like. Further headers are let through. */
export type HeaderSet = Readonly<Record<string, RegExp>>;

const filled = /\S/;
const version = /^\d+(\.\d+)+$/;

/** Headers that carry a token: that of the worker's session, or of a step of the login. */
export const TOKEN_HEADERS = ['tid', 'x-tid', 'x-gtid', 'auth-tid'] as const;

export const taskHeaders: HeaderSet = { tid: filled, app_version: version };
export const requestHeaders: HeaderSet = { ...taskHeaders, source: filled };
export const pickerHeaders: HeaderSet = {
  'x-tid': filled,
  app_version: version,
  'x-device-id': filled,
  platform: /^android$/,
};
export const loginHeaders: HeaderSet = { 'x-gtid': filled, 'x-device-id': filled, platform: /^android$/ };
export const logoutHeaders: HeaderSet = { 'x-tid': filled, 'x-device-id': filled, platform: /^android$/ };
export const otpHeaders: HeaderSet = { app_version: version, source: filled };

const yesOrNo = /^(true|false)$/;
/** What the app sends along when it opens a page of the web picker. */
export const pageHeaders: HeaderSet = {
  cookie: /^_tid=.+;$/,
  isauthorizedtoperformstoreactions: yesOrNo,
  'user-role': /^(PICKER|LOADER|HANDLER|MANAGER|OTHER)$/,
  'user-id': /^\d+$/,
  'store-id': /^\d+$/,
  'user-stores-info': /^\[/,
  'user-agent': /^Pelvan-Android$/,
  platform: /^android$/,
  'req-source': /^TL_RETAILS_TASKS_APP$/,
  'x-device-id': filled,
  'analytics-os-version': filled,
  'analytics-app-version': version,
  'analytics-manufacturer': /^/,
  'auth-tid': filled,
  'pigeon-hole-migration-enabled': yesOrNo,
  'homepage-migration-enabled': /^true$/,
  'packaging-migration-enabled': yesOrNo,
};

const MOCK_HEADERS = [
  'mock_type',
  'mock_task_type',
  'mock_job_type',
  'mock_is_single_task',
  'mock_task_id',
  'mock_include_only_tasks_summary',
  'pickingTasks',
  'fetchMonthlyPerformanceMock',
  'fetchMonthlyIncentiveMock',
];

/** Every header that the app may send; a browser asks for leave before it sends them. */
export const KNOWN_HEADERS = [
  'content-type',
  ...Object.keys({ ...requestHeaders, ...pickerHeaders, ...loginHeaders }),
  'flow',
  'media-upload-id',
  'x-amz-meta-tid',
  ...MOCK_HEADERS.map((name) => name.toLowerCase()),
];

/** Says what is wrong with the headers of a request, if anything is. */
export function headerFault(expected: HeaderSet, headers: IncomingHttpHeaders): string | undefined {
  for (const [name, pattern] of Object.entries(expected)) {
    const value = headers[name];
    if (typeof value !== 'string') return `the header ${name} is missing`;
    // An empty token is no fault of form: it is answered like an expired one.
    const isToken = TOKEN_HEADERS.some((token) => token === name);
    if (!isToken && !pattern.test(value)) return `the header ${name} can't be "${value}"`;
  }
  return undefined;
}

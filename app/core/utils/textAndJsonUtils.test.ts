import { cloneDeepObject } from './cloneDeepObject';
import { safeJsonParse, safeStringify } from './jsonUtils';
import { roundOffTwoDecimal } from './numberUtils';
import { format } from './stringUtils';
import { compareVersions } from './valueChecks';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));

const ring: { self?: unknown } = {};
ring.self = ring;

it.each<[string, unknown, unknown]>([
  ['placeholders', format('{0} of {1}', 3, 5), '3 of 5'],
  ['braces', format('{-1}0{-2}{-3}{x}', 'a'), '{0}{x}'],
  ['a value that looks like a pattern', format('[{0}]', '$&'), '[$&]'],
  ['no JSON', safeStringify(ring), null],
  ['no JSON, as text', safeStringify(ring, true), ''],
  ['no copy', cloneDeepObject(ring), ring],
  ['words', safeJsonParse('camera_closed'), null],
  [
    'rounded from the exact value',
    [1.005, 2.675, 1.239, undefined].map(roundOffTwoDecimal),
    [1, 2.67, 1.24, 0],
  ],

  ['more parts', compareVersions('7.10', '7.3'), 1],
  ['missing parts', compareVersions('8', '8.0'), 0],
  ['a number', compareVersions('7.2.9', 7.3), -1],
])('%s', (_name, actual, expected) => expect(actual).toEqual(expected));

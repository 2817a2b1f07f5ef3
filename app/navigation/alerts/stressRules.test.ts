import flexHandler, { initialFlexHandlerState, updateFlexHandlerData } from './flexHandlerSlice';
import { changeTopBarBgColor, formatFlexNotificationData, isNotificationExpired } from './stressRules';

it('replaces every figure by what the alert says, absent ones included', () => {
  const store = (text: string) =>
    flexHandler(initialFlexHandlerState, updateFlexHandlerData(formatFlexNotificationData(text, 5)));
  const full = store('{"mfrOrderCount":4,"severity":"medium","deCount":2,"other":1}');
  expect(full).toEqual({ lastNotificationTime: 5, mfrOrderCount: 4, severity: 'medium', deCount: 2 });
  for (const text of ['{"mfrOrderCount":4}', 'no JSON', '']) expect(store(text).severity).toBeUndefined();
  expect(flexHandler(full, { type: 'CLEAR_ALL' })).toBe(initialFlexHandlerState);
});

it('takes an alert for stale after 20 minutes, not at 20 minutes', () => {
  jest.useFakeTimers({ now: 5_000_000 });
  expect([3_800_000, 3_799_999, undefined].map((time) => isNotificationExpired(time))).toEqual([
    false,
    true,
    false,
  ]);
  jest.useRealTimers();
});

it('colours a top bar by severity', () => {
  expect((['high', 'medium', 'low', undefined] as const).map(changeTopBarBgColor)).toEqual([
    '#D92626',
    '#CC9200',
    '#f89b4d',
    '#f89b4d',
  ]);
});

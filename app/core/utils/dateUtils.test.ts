import { BatchDateType } from '@/core/texts/skuVocabulary';
import {
  DateFormat,
  formatAMPM,
  formatDate,
  formatDateTimeToSpecificFormat,
  formatEpochTimeAgo,
  formatEpochTimestamp,
  formatHours,
  formatTimeRemaining,
  getDateTextInMonths,
  getExpDateFromMfgDate,
  getFormattedTime,
  getMfgDateFromExpDate,
  getMfgDateFromExpDateSlashFormat,
  getMfgDateFromExpDateText,
  getTimeLeft,
  isDateExpiredUnsellable,
  isFirstDateLessThanOther,
  isMinDateAllowed,
  validateItemQCInputDate,
} from './dateUtils';

const { EXPIRY, PACKAGING } = BatchDateType;
const march5 = new Date(2024, 2, 5, 14, 7);

it.each<[string, unknown, unknown]>([
  ['printed packaging date', getMfgDateFromExpDate('2024-03-05', PACKAGING, 10, 2), '2024-02-22'],
  ['printed expiry', getMfgDateFromExpDate('2024-03-05', EXPIRY, 10, 2), '2024-03-05'],
  ['in capitals', getMfgDateFromExpDateText('2024-03-05', undefined, 10), '2024-MAR-05'],
  ['with slashes', getMfgDateFromExpDateSlashFormat('2024-03-05', EXPIRY, 10), '05/MAR/2024'],
  ['without a date', getMfgDateFromExpDateSlashFormat('', PACKAGING, 10), ''],
  ['expiry of a packaging date', getExpDateFromMfgDate('2024-02-22', PACKAGING, 10, 2), '2024-03-05'],
  ['made on the start day', validateItemQCInputDate('2024-02-22', '2024-03-05', 12), true],
  ['made later', validateItemQCInputDate('2024-02-22', '2024-03-05', 11), false],
  ['made later, with delta', validateItemQCInputDate('2024-02-22', '2024-03-05', 11, '', '', 1), true],
  ['cut-off on the start day', isDateExpiredUnsellable('2024-03-01', '2024-03-05', 4), false],
  ['cut-off before it', isDateExpiredUnsellable('2024-03-01', '2024-03-05', 5), true],

  ['default patterns', formatDate('2024-03-05'), 'Mar 05, 2024'],
  [
    'lower-case patterns',
    formatDate('2024-03-05', DateFormat.yyyy_mm_DD, DateFormat.DD_mm_yyyy),
    '05-03-2024',
  ],
  ['ordinal', formatDateTimeToSpecificFormat(march5, DateFormat.Do_MMM_YYYY), '5th Mar 2024'],
  ['medium', formatDateTimeToSpecificFormat(march5, DateFormat.CREATE_ITEM), 'Tue Mar 5, 2024 | 02:07 PM'],
  ['store time', formatEpochTimestamp(Date.UTC(2024, 2, 5, 8, 37)), 'Mar 05, 2024, 02:07 PM'],
  ['of milliseconds as a text', formatEpochTimestamp('1709627820000'), 'Mar 05, 2024, 02:07 PM'],
  ['midnight', formatAMPM(new Date(2024, 2, 5)), '12:00 AM'],
  ['day and time', getFormattedTime(march5.getTime()), 'Tue Mar 05 2024, 2:07 PM'],
  ['no time', getFormattedTime(undefined), '--'],
  ['no such time', getFormattedTime('soon'), '--'],
  ['month by name', getDateTextInMonths('2024-03-05'), '05-MAR-2024'],
  ['month 13', getDateTextInMonths('2024-13-05'), ''],
  ['two parts', getDateTextInMonths('2024-03'), ''],

  ['same day', isFirstDateLessThanOther(new Date(2024, 2, 5), march5), false],
  ['day before', isFirstDateLessThanOther(new Date(2024, 2, 4, 23), march5), true],
  ['invalid day', isFirstDateLessThanOther('soon', march5), false],
  ['minimum itself', isMinDateAllowed('2024-03-05', '2024-03-05'), true],
  ['below the minimum', isMinDateAllowed('04-03-2024', '05-03-2024', DateFormat.DD_MM_YYYY), false],
  ['above, other pattern', isMinDateAllowed('01-04-2024', '05-03-2024', DateFormat.DD_MM_YYYY), true],
  ['no minimum', isMinDateAllowed('2024-03-05', undefined), false],
  ['unreadable', isMinDateAllowed('soon', '2024-03-05'), false],

  ['the hour is dropped', formatTimeRemaining(3725), '02:05 mins'],
  ['seconds', formatTimeRemaining(45), '00:45 secs'],
  ['without unit', formatTimeRemaining(125, false), '02:05 '],
  ['half an hour', formatHours(1.5), '1h 30m'],
  ['rounded up to an hour', formatHours(0.999), '1h 0m'],
])('%s', (_name, actual, expected) => expect(actual).toBe(expected));

describe('relative to now', () => {
  beforeAll(() => jest.useFakeTimers({ now: march5 }));
  afterAll(() => jest.useRealTimers());

  it.each([
    [90 * 60, '1 hr'],
    [3 * 3600, '3 hrs'],
    [60, '1 min'],
    [59, '59 secs'],
    [1, '1 sec'],
    [-5, '0'],
  ])('%d seconds left', (seconds, text) =>
    expect(getTimeLeft(Date.now() + seconds * 1000)).toEqual({
      time_left_in_seconds: seconds,
      formatted_time: text,
    }),
  );

  const [minute, hour, day] = [60, 3600, 86400];
  it.each([
    [44, 'a few seconds ago'],
    [89, 'a minute ago'],
    [44 * minute, '44 minutes ago'],
    [89 * minute, 'an hour ago'],
    [21 * hour, '21 hours ago'],
    [35 * hour, 'a day ago'],
    [25 * day, '25 days ago'],
    [40 * day, 'a month ago'],
    [315 * day, '10 months ago'],
    [325 * day, 'a year ago'],
    [525 * day, 'a year ago'],
    [555 * day, '2 years ago'],
    [-5 * minute, 'in 5 minutes'],
  ])('%d seconds ago', (seconds, text) =>
    expect(formatEpochTimeAgo(String(Date.now() - seconds * 1000))).toBe(text),
  );
});

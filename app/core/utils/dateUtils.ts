import { LoggerUtil } from '@/core/logging/loggerUtil';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { MONTHS_NAMES } from '@/core/texts/texts';
import dayjs from './dayjs';

/** Epoch milliseconds, also as a text, a date, or an ISO text; a text without a time means local midnight. */
export type DateOrTime = number | Date | string;

export const DateFormat = {
  DD_MM_YYYY: 'DD-MM-YYYY',
  YYYY_MM_DD: 'YYYY-MM-DD',
  Do_MMM_YYYY: 'Do MMM YYYY',
  CREATE_ITEM: 'ddd ll | hh:mm A',
  DAY_WITH_TIME: 'ddd MMM DD YYYY, hh:mm A',
  yyyy_mm_DD: 'yyyy-mm-DD',
  DD_mm_yyyy: 'DD-mm-yyyy',
};

export const DateType = { YEAR: 'year', MONTH: 'month', DAY: 'day' } as const;
export type DateType = (typeof DateType)[keyof typeof DateType];

export interface TimeLeft {
  /** Negative once the end has passed. */
  time_left_in_seconds: number;
  formatted_time: string;
}

// Batch dates. The server gives an expiry as YYYY-MM-DD, read as midnight UTC and shown as the local day.

/**
 * Which date a batch is shown with. It is the packaging date only if there is a shelf life, by which the app
 * works one date out from the other.
 */
export const getKnownDateType = (dateType?: string | null, shelfLife?: number | null): BatchDateType =>
  shelfLife && dateType === BatchDateType.PACKAGING ? dateType : BatchDateType.EXPIRY;

const expiryDay = (expiry: string) => dayjs.utc(expiry).local();

/**
 * How many days the date on a batch's label lies before the expiry: 0 for the expiry itself. For a packaging
 * date it is the shelf life and `delta`, the extra days that a task may name.
 */
const shiftInDays = (dateType: string | undefined, shelfLife: number, delta: number) =>
  dateType === BatchDateType.PACKAGING ? shelfLife + delta : 0;

export const getExpDateFromMfgDate = (
  date: DateOrTime,
  dateType: string | undefined,
  shelfLife: number,
  delta = 0,
) =>
  dayjs(date)
    .add(shiftInDays(dateType, shelfLife, delta), 'day')
    .format(DateFormat.YYYY_MM_DD);

const printedDay = (expiry: string, dateType: string | undefined, shelfLife: number, delta: number) =>
  expiryDay(expiry).subtract(shiftInDays(dateType, shelfLife, delta), 'day');

export const getMfgDateFromExpDate = (
  expiry: string,
  dateType: string | undefined,
  shelfLife: number,
  delta = 0,
) => printedDay(expiry, dateType, shelfLife, delta).format(DateFormat.YYYY_MM_DD);

export const getMfgDateFromExpDateText = (
  expiry: string,
  dateType: string | undefined,
  shelfLife: number,
  delta = 0,
) => printedDay(expiry, dateType, shelfLife, delta).format('YYYY-MMM-DD').toUpperCase();

export const getMfgDateFromExpDateSlashFormat = (
  expiry: string | null | undefined,
  dateType: string | undefined,
  shelfLife: number,
  delta = 0,
  pattern = 'DD/MMM/YYYY',
) => (expiry ? printedDay(expiry, dateType, shelfLife, delta).format(pattern).toUpperCase() : '');

/** Whether the batch was made before the task started, or on that day. */
export const validateItemQCInputDate = (
  taskStart: DateOrTime,
  expiry: string,
  shelfLife: number,
  _taskId?: string,
  _skuId?: string,
  delta = 0,
) =>
  !expiryDay(expiry)
    .subtract(shelfLife + delta, 'day')
    .isAfter(dayjs(taskStart), 'day');

/** Whether the batch expires too soon after the start of the task to be taken in. */
export const isDateExpiredUnsellable = (
  taskStart: DateOrTime,
  expiry: string,
  inwardingCutoff: number,
  _taskId?: string,
  _skuId?: string,
) => expiryDay(expiry).subtract(inwardingCutoff, 'day').isBefore(dayjs(taskStart), 'day');

// Dates and times

/** "yyyy-mm-DD" is one of the patterns in use: without an hour beside it, "mm" can only mean the month. */
const asDatePattern = (pattern: string) =>
  /h/i.test(pattern) ? pattern : pattern.replace(/y/g, 'Y').replace(/mm/g, 'MM');

export const formatDate = (
  text: string,
  inputPattern: string = DateFormat.YYYY_MM_DD,
  outputPattern = 'MMM DD, YYYY',
) => dayjs(text, asDatePattern(inputPattern)).format(asDatePattern(outputPattern));

export const formatDateTimeToSpecificFormat = (time: DateOrTime, pattern: string) =>
  dayjs(time).format(pattern);

export const getFormattedExpDate = (date: DateOrTime) => dayjs(date).format(DateFormat.DD_MM_YYYY);

/** "Mar 05, 2024, 02:07 PM", always in the time of the stores, whatever the device is set to. */
export const formatEpochTimestamp = (time: DateOrTime) =>
  dayjs(time).utcOffset(330).format('MMM DD, YYYY, hh:mm A');
/** "Mar 05 2024, 02:07 PM", in the time of the stores, too. */
export const formatAssignmentTime = (time: DateOrTime) =>
  dayjs(time).utcOffset(330).format('MMM DD YYYY, hh:mm A');
/** "Tue, Mar 05 2024, 02:07 PM", in the time of the stores, too. */
export const formatTaskDate = (time: DateOrTime) =>
  dayjs(time).utcOffset(330).format('ddd, MMM DD YYYY, hh:mm A');

export const formatAMPM = (time: DateOrTime) => dayjs(time).format('h:mm A');
export const formatAMPMDate = (date: Date) => formatAMPM(date);

export function getFormattedTime(time: DateOrTime | null | undefined) {
  const at = dayjs(time ?? Number.NaN);
  return at.isValid() ? at.format('ddd MMM DD YYYY, h:mm A') : '--';
}

/** "2024-03-05" as "05-MAR-2024". */
export function getDateTextInMonths(date = '') {
  const [year, month, day, ...rest] = date.split('-');
  const name = MONTHS_NAMES[Number(month) - 1];
  return day !== undefined && rest.length === 0 && name ? `${day}-${name}-${year}` : '';
}

export const getTodayDateInDDMMMYYFormat = () => dayjs().format("D MMM 'YY");
export const getTodaysDate = (pattern: string = DateFormat.DD_MM_YYYY) => dayjs().format(pattern);
export const getTodayDate = () => new Date();
export const getTomorrowDate = (date?: Date) => dayjs(date).add(1, 'day').toDate();
export const isTodayDate = (date: Date) => dayjs(date).isSame(dayjs(), 'day');
export const isTomorrowDate = (date: Date) => dayjs(date).isSame(getTomorrowDate(), 'day');

export const isFirstDateLessThanOther = (first: DateOrTime, other: DateOrTime) =>
  dayjs(first).isBefore(dayjs(other), 'day');

export function isMinDateAllowed(
  date: string | null | undefined,
  minimum: string | null | undefined,
  pattern: string = DateFormat.YYYY_MM_DD,
) {
  if (!date || !minimum) return false;
  const toIso = (text: string) =>
    pattern === DateFormat.DD_MM_YYYY ? formatDate(text, pattern, DateFormat.YYYY_MM_DD) : text;
  return Date.parse(toIso(date)) >= dayjs.utc(toIso(minimum)).startOf('day').valueOf();
}

export const getHistoryDate = (unit: DateType, amount: number) => dayjs().subtract(amount, unit).toDate();

export const getTimeDiff = (from: DateOrTime, to: DateOrTime) => dayjs(to).diff(dayjs(from));

export const getDateWithAppendedSeconds = (time: DateOrTime, seconds: number) =>
  dayjs(time).valueOf() + seconds * 1000;

/** "5 minutes ago", "in a day". */
export function formatEpochTimeAgo(time: DateOrTime) {
  const at = dayjs(time);
  if (at.isValid()) return at.fromNow();
  LoggerUtil.logErrorEvent(new Error(`No time: ${time}`));
  return '';
}

const withUnit = (count: number, unit: string) => `${count} ${unit}${count >= 2 ? 's' : ''}`;

export function getTimeLeft(endEpochMs: number): TimeLeft {
  const seconds = Math.floor((endEpochMs - Date.now()) / 1000);
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  let text = '0';
  if (hours >= 1) text = withUnit(hours, 'hr');
  else if (minutes >= 1) text = withUnit(minutes, 'min');
  else if (seconds > 0) text = withUnit(seconds, 'sec');
  return { time_left_in_seconds: seconds, formatted_time: text };
}

// Durations

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "02:05 mins" for 125 seconds, and for 3725 too: whole hours are dropped. */
export function formatTimeRemaining(seconds: number, withUnitText = true) {
  const minutes = Math.floor(seconds / 60) % 60;
  const unit = minutes > 0 ? 'mins' : 'secs';
  return `${twoDigits(minutes)}:${twoDigits(Math.floor(seconds % 60))} ${withUnitText ? unit : ''}`;
}

/** 1.5 as "1h 30m". */
export function formatHours(hours: number) {
  const minutes = Math.round(hours * 60);
  return `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}

export const convertSecondsToHours = (seconds: number) => seconds / 3600;
export const convertSecondsToMinutes = (seconds: number) => seconds / 60;
export const getMsFromMins = (minutes: number) => minutes * 60 * 1000;
export const unixFromSecondToMilliSecond = (seconds: number) => seconds * 1000;

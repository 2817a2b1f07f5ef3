// biome-ignore-all lint/style/noRestrictedImports: the one place that imports the library itself
import dayjs, { type PluginFunc } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

/** Some services write milliseconds as a text, in which the library alone would find a day of the 18th century. */
const readMilliseconds: PluginFunc = (_options, { prototype }) => {
  const parser: { parse: (config: { date: unknown }) => void } = Object(prototype);
  const { parse } = parser;
  parser.parse = function read(config) {
    const isInMs = typeof config.date === 'string' && /^\d{13}$/.test(config.date);
    parse.call(this, isInMs ? { ...config, date: Number(config.date) } : config);
  };
};

// A module runs when it is first used, so only an import from this file is sure to have the plugins.
// `readMilliseconds` comes first, so `customParseFormat` doesn't hand it texts that are read by a pattern.
dayjs.extend(readMilliseconds);
dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);

export type { Dayjs } from 'dayjs';
export default dayjs;

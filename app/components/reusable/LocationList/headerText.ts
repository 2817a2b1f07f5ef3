import { EMPTY_STRING, GENERIC_TEXTS } from '@/core/texts/texts';
import { withoutNulls } from '@/core/utils/received';
import { format, formatAndappendPlularText } from '@/core/utils/stringUtils';

export interface TaskLocationSummary {
  total_items?: number | null;
  total_units?: number | null;
  scanned_items?: number | null;
  scanned_units?: number | null;
}

const SCANNED_ITEM = '{0} / {1} Item{2} scanned';
const PARTIAL_SCANNED_UNIT = '{0} / {1} good unit{2}';

/** The plural follows the scanned count once anything is scanned. */
const getProgressText = (scanned: number, total: number, scannedTemplate: string, template: string) =>
  scanned || !total
    ? format(scannedTemplate, scanned, total, scanned > 1 ? 's' : EMPTY_STRING)
    : formatAndappendPlularText(template, total);

/** The items and the units of a location, as two texts. */
export function getHeaderText(summary: TaskLocationSummary | null | undefined): [string, string] {
  const { total_items = 0, total_units = 0, scanned_items = 0, scanned_units = 0 } = withoutNulls(summary);
  if (!total_items && !total_units) return [EMPTY_STRING, EMPTY_STRING];
  return [
    getProgressText(scanned_items, total_items, SCANNED_ITEM, GENERIC_TEXTS.ITEM),
    getProgressText(scanned_units, total_units, PARTIAL_SCANNED_UNIT, GENERIC_TEXTS.UNIT),
  ];
}

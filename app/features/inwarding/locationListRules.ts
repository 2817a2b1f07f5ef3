import { strLowerAndRemoveSpaces } from '@/core/utils/stringUtils';
import type { InwardingLocationEntry } from './types';

type Entries = readonly InwardingLocationEntry[];

/** Whether a scanned label is that of the location to be visited now, which is always the last one. */
export function matchLocationQrCode(
  entries: Entries,
  qrCode: string,
): { valid: boolean; locationId: string } {
  const entry = entries.at(-1);
  const valid =
    entry !== undefined &&
    !entry.isCompleted &&
    strLowerAndRemoveSpaces(entry.locationQrCode) === strLowerAndRemoveSpaces(qrCode);
  return { valid, locationId: valid ? entry.locationId : '' };
}

export const isFirstLocationNotScanned = ([first]: Entries): boolean =>
  first !== undefined && !first.isCompleted && !first.userAdded;

export const areAllLocationsScanned = (entries: Entries): boolean =>
  entries.length > 0 && entries.every((entry) => entry.isCompleted);

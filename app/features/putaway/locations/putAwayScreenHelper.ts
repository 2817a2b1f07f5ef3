import { TEXTS } from '@/core/texts/texts';
import type { SkuLocationMapping } from '@/task-service/racks/rackLocationTypes';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';

const added = (location: TaskLocation): TaskLocation => ({ ...location, user_added_putaway_location: true });

export const PutAwayScreenHelper = {
  shouldShowNewLocationCTA: (
    isEnabled: boolean,
    placed: readonly ScannedPutAwayItem[],
    remaining: readonly ScannedPutAwayItem[],
  ): boolean => isEnabled && placed.length === 0 && remaining.length > 0,

  shouldAddItemMappingForNewLocation(task: LoaderTask): boolean {
    const [first] = getTaskItems(task);
    return Boolean(first?.overridePrimaryLocation && !first.isItemAlreadyMappedToNewLocation);
  },

  /** The server gets the suggested bin as the primary one, and the bin that the loader chose as an alternate. */
  modifyOngoingTaskDataForPutAway(task: LoaderTask, suggestedLocation: TaskLocation | null): LoaderTask {
    const [first, ...others] = getTaskItems(task);
    const chosen = first?.primary_location;
    if (!chosen || !first.overridePrimaryLocation) return task;
    const alternates = first.alternate_location ?? [];
    const isChosen = ({ location_qr_code }: TaskLocation) => location_qr_code === chosen.location_qr_code;
    // A put-away that was saved by an earlier version of the app may lack the suggested bin. Then the chosen
    // one is sent as the primary bin.
    const bins = suggestedLocation
      ? {
          primary_location: suggestedLocation,
          alternate_location: alternates.some(isChosen)
            ? alternates.map((bin) => (isChosen(bin) ? added({ ...bin, capacity: chosen.capacity }) : bin))
            : [added(chosen), ...alternates],
        }
      : { primary_location: added(chosen), alternate_location: alternates.filter((bin) => !isChosen(bin)) };
    return withTaskItems(task, [{ ...first, ...bins }, ...others]);
  },

  getUnknownLocationScannedErrorText: (locationId: string): string =>
    `Scan ${locationId} ${TEXTS.PUTAWAY_FLOW.WRONG_LOCATION_SCANNED}`,

  /** The units in the suggested bin; "XX" where the store hides them. */
  getInventoryCountForPrimaryLoc(
    mappings: readonly SkuLocationMapping[] | undefined,
    task: LoaderTask,
  ): number | string {
    const locationId = getTaskItems(task)[0]?.primary_location?.location_id;
    return mappings?.find((mapping) => mapping.locationId === locationId)?.physicalInventory || 0;
  },
};

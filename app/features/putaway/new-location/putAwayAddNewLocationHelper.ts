import type { SkuLocationDetails } from '@/task-service/racks/rackLocationTypes';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, TaskLocation } from '@/task-service/tasks/taskTypes';
import { withoutCounts } from '../putAwayRules';

const toTaskLocation = ({ location }: SkuLocationDetails, defaultCapacity: number | null): TaskLocation => ({
  location_id: location.locationId,
  location_qr_code: location.qrCode,
  capacity: location.capacity || defaultCapacity,
  rank: location.rank,
  location_reservation_id: '',
});

export const PutAwayAddNewLocationHelper = {
  /** The task with another bin for the first item of the SKU. */
  modifyTaskObjForOngoingPutAway(
    task: LoaderTask,
    skuId: string,
    details: SkuLocationDetails,
    defaultCapacity: number | null,
    isItemAlreadyMappedToNewLocation: boolean,
  ): LoaderTask {
    const items = getTaskItems(task);
    const position = items.findIndex(({ sku_id }) => sku_id === skuId);
    return withTaskItems(
      task,
      items.map((item, index) =>
        index === position
          ? {
              ...item,
              primary_location:
                item.primary_location &&
                withoutCounts({
                  ...item.primary_location,
                  ...toTaskLocation(details, defaultCapacity),
                }),
              overridePrimaryLocation: true,
              isItemAlreadyMappedToNewLocation,
            }
          : item,
      ),
    );
  },
};

import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, TaskLocation } from '@/task-service/tasks/taskTypes';

export const PutAwayItemScreenHelper = {
  /** The task as it was before its first item got another bin. */
  getOngoingPutAwayTaskDetails(task: LoaderTask, suggestedLocation: TaskLocation): LoaderTask {
    const [first, ...others] = getTaskItems(task);
    if (!first) return task;
    const {
      overridePrimaryLocation: _override,
      isItemAlreadyMappedToNewLocation: _isMapped,
      ...item
    } = first;
    return withTaskItems(task, [{ ...item, primary_location: suggestedLocation }, ...others]);
  },
};

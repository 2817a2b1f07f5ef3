import { TEXTS } from '@/core/texts/texts';
import { getQcAggregate } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';

/** "1 Items / 12 Units" */
export const getOngoingUnits = (task: LoaderTask | null, separator = ' / ') =>
  task ? `${TEXTS.ONE_ITEMS}${separator}${getQcAggregate(task).total_quantity} ${TEXTS.UNITS}` : '';

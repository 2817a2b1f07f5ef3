import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';

/** The tasks of the item QC or goods receipt that is open. */
export const useJobTasks = () =>
  useSelectorWrapper(
    ({ Loader }) => ({
      pending: Loader.inwardingTasks,
      /** Of a goods receipt only those with units to give back. */
      completed: Loader.completedInwardingTasks,
      accepted: Loader.acceptedInwardingTasks,
      ongoing: Loader.ongoingInwardingTask,
      allUnits: Loader.totalInwardingTaskUnits,
      completedUnits: Loader.totalInwardingCompletedTaskUnits,
      isFetching: Loader.tasksFetchProgressLoader,
    }),
    shallowEqualWrapper(),
  );

export type JobTasks = ReturnType<typeof useJobTasks>;

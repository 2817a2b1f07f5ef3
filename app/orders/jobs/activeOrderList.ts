import type { AppThunk } from '@/core/store/store';
import { PickingFlowSliceAction } from '../pickingSlice';
import { isListedIn } from './orderJobRules';

/**
 * Takes an order off the worker's lists as soon as its work here is done. The next answer of active jobs,
 * which may take long, tells which group it belongs to then.
 */
export const takeOffList =
  (orderJobId: string): AppThunk =>
  (dispatch, getState) => {
    const { activeJobs, jobGroups } = getState().Picking;
    const gone = activeJobs.find((order) => order.orderJobId === orderJobId);
    if (!gone) return;
    dispatch(
      PickingFlowSliceAction.addActiveJobs({
        orders: activeJobs.filter((order) => order !== gone),
        jobGroups: jobGroups.flatMap((group) => {
          if (!isListedIn(group, gone)) return group;
          return group.count > 1 ? { ...group, count: group.count - 1 } : [];
        }),
      }),
    );
  };

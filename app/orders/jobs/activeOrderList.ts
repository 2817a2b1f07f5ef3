import type { AppThunk } from '@/core/store/store';
import { PickingFlowSliceAction } from '../pickingSlice';
import { isListedIn } from './orderJobRules';

/** For an order that is done here. Where it belongs now the next answer tells, which may be long in coming. */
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

import type { AppThunk } from '@/core/store/store';
import { PickingFlowSliceAction } from '../pickingSlice';
import { OrderStateDesc, type PickerOrderJob } from '../types';
import { checkIfCafeOrder, checkIfDelayedJob } from './orderJobRules';

const isListedIn = (title: string, order: PickerOrderJob) =>
  title === order.stateDesc ||
  (title === OrderStateDesc.DELAY_STATE_DESC && checkIfDelayedJob(order)) ||
  (title === OrderStateDesc.CAFE_ORDERS_DESC && checkIfCafeOrder(order));

/** For an order that is done here. Where it belongs now, the next answer of active jobs tells, and that may be long in coming. */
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
          if (!isListedIn(group.jobStateDesc, gone)) return group;
          return group.count > 1 ? { ...group, count: group.count - 1 } : [];
        }),
      }),
    );
  };

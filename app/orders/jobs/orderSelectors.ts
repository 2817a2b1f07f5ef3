import type { RootState } from '@/core/store/rootState';
import type { OngoingJob } from '../types';

export const orderByOrderIdSelector = (state: RootState, orderJobId: string) =>
  state.Picking.activeJobs.find((order) => order.orderJobId === orderJobId);

const NO_PROGRESS: OngoingJob = {};

export const ongoingOrderByOrderIdSelector = (state: RootState, orderJobId: string): OngoingJob =>
  state.Picking.ongoingJobs[orderJobId] ?? NO_PROGRESS;

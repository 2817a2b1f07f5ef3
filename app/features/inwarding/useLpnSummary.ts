import { useSelectorWrapper } from '@/core/store/storeHooks';

/** The crates of a job. The stored summary outlives its job, and says nothing about the next one. */
export const useLpnSummary = (jobId: string) =>
  useSelectorWrapper(({ Inwarding: { lpnSummary } }) => (lpnSummary?.job_id === jobId ? lpnSummary : null));

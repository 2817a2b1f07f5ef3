import type { Job } from '../../pod/store/jobs';
import { type LongList, NAMES } from './list';

export const LOADER_LISTS: LongList[] = [
  {
    of: 'the jobs of a loader',
    worker: 'loader',
    fill(pod) {
      const jobs = NAMES.map(
        (supplier_name, index): Job => ({
          job_id: `J-${index}`,
          job_type: 'JOB_TYPE_PUT_AWAY',
          job_state: 'JOB_STATE_CREATED',
          created_at_time: pod.now() - index * 60_000,
          version: 1,
          supplier_name,
        }),
      );
      pod.state.jobs.byId = Object.fromEntries(jobs.map((job) => [job.job_id, job]));
      return NAMES;
    },
    open: async () => {},
    rows: (page) => page.getByTestId('taskcard').getByText(/^Row/),
    async step({ back }, row) {
      await row.click();
      await back();
    },
  },
];

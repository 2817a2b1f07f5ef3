import { fillJobs } from './fill';
import { type LongList, lookInside } from './list';

export const LOADER_LISTS: LongList[] = [
  {
    of: 'the jobs of a loader',
    worker: 'loader',
    fill: (pod) => fillJobs(pod, 'J-5006', (job, name) => Object.assign(job, { supplier_name: name })),
    step: lookInside,
  },
];

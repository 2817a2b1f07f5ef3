import { openJob } from '../itemQcSteps';
import { button } from '../steps';
import { fillTasks } from './fill';
import { PARTLY_ACCEPTED } from './itemQc';
import type { LongList } from './list';

export const PURCHASE_RETURNS_LISTS: LongList[] = [
  {
    of: 'the bills of a purchase return',
    worker: 'manager',
    fill: (pod) => fillTasks(pod, PARTLY_ACCEPTED),
    async open({ page }) {
      await openJob(page, 'Old Mill Grains');
      await button(page, 'Start Review').click();
      await button(page, 'REVIEW PR').click();
    },
  },
];

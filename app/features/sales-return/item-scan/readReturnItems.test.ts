import { recordReturnFailure } from '../salesReturnEvents';
import { readFoundSkus, readFoundTasks, readTakenBack } from './readReturnItems';

jest.mock('../salesReturnEvents', () => ({ recordReturnFailure: jest.fn() }));
jest.mock('@/core/logging/loggerUtil', () => ({ LoggerUtil: { logErrorEvent: jest.fn() } }));

const task = (inwards: unknown) => ({
  task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
  task_payload: { inwards },
});

it.each<[read: (records: never[]) => unknown[], record: unknown, items: number, events: string[]]>([
  [readTakenBack, task([{ inward_results: [] }]), 1, []],
  [readTakenBack, task([{}]), 1, ['sre_failed_to_calculate_accepted_qty']],
  [readFoundTasks, task([{}]), 1, ['sre_failed_to_calculate_accepted_qty']],
  [readTakenBack, null, 0, ['sre_failed_to_transformed_task_list']],
  [readFoundSkus, null, 0, ['sre_failed_to_transformed_sku_list']],
])('%p makes of %j %i items and reports %j', (read, record, items, events) => {
  const reports = jest.mocked(recordReturnFailure).mockClear();
  expect(read([record as never])).toHaveLength(items);
  expect(reports.mock.calls.map(([name]) => name)).toEqual(events);
});

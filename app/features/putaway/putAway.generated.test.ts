import { configureStore } from '@reduxjs/toolkit';
import fc from 'fast-check';
import { sumOver } from '@/core/utils/sumOver';
import rootReducer from '@/startup/rootReducer';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type {
  LoaderTask,
  LoaderTaskItem,
  ScannedPutAwayItem,
  TaskLocation,
} from '@/task-service/tasks/taskTypes';
import { cases } from '../../../pod/generatedCases';
import { addPlacedItems, removeScannedItem, setQuantityConfirmationValues } from './putAwayReducer';
import {
  findAlternateBin,
  getMaxUnits,
  toAlternate,
  toPlaced,
  toReported,
  toSafetyStock,
} from './quantity/quantityRules';

/**
 * A loader puts a task's items away, in any order, and decides for each what becomes of the units that don't
 * fit. Every unit must end in one place: in a bin, in the safety stock or in a report. Else the back end
 * never accepts the finished task.
 */

const ALL = Number.POSITIVE_INFINITY;

/** What he does with one of the items that wait. */
interface Step {
  /** Which of them. */
  at: number;
  /** The units that he puts into its bin, as far as they fit. */
  placed: number;
  rest: 'into another bin' | 'into the safety stock' | 'damaged' | 'nothing is there at all';
}

const step: fc.Arbitrary<Step> = fc.record({
  at: fc.nat(3),
  placed: fc.nat(12),
  rest: fc.constantFrom('into another bin', 'into the safety stock', 'damaged', 'nothing is there at all'),
});

const bin = (location_id: string) =>
  fc
    .record({ capacity: fc.constantFrom(0, 3, 20, null), rank: fc.constantFrom(1, 2, null) })
    .map((room): TaskLocation => ({ location_id, location_qr_code: location_id, ...room }));

/** Few values, so that items often share all that could tell them apart: bonus units come on a line of their own. */
const item: fc.Arbitrary<LoaderTaskItem> = fc.record({
  name: fc.constant('Tea'),
  variant: fc.constant(null),
  sku_id: fc.constantFrom('1', '2'),
  expiry_date: fc.constantFrom('2025-06-30', null),
  batch_id: fc.constantFrom('B', null),
  total_quantity: fc.integer({ min: 1, max: 12 }),
  primary_location: fc.constantFrom('A', 'B').chain(bin),
  alternate_location: fc.option(fc.tuple(bin('C'), bin('D'))),
});

const toTask = (items: LoaderTaskItem[]): LoaderTask => ({
  task_id: 'T',
  job_id: 'J',
  task_type: 'TASK_TYPE_PUT_AWAY',
  task_state: 'TASK_STATE_STARTED',
  version: 1,
  start_time: '2025-03-01T10:00:00',
  task_info: { sku_info: items },
});

function openStore() {
  const { dispatch, getState } = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  const loader = () => getState().Loader;

  function handle(waiting: ScannedPutAwayItem, { placed, rest }: Step) {
    const total = waiting.total_quantity ?? 0;
    if (rest === 'nothing is there at all') {
      const report = toReported(waiting, total);
      dispatch(removeScannedItem(waiting.sku_id));
      dispatch(setQuantityConfirmationValues(report, [], undefined, report));
      return;
    }
    const entry = toPlaced(waiting, Math.min(placed, getMaxUnits(waiting)));
    const left = total - (entry.total_quantity ?? 0);
    const other = rest === 'into another bin' ? findAlternateBin(loader().ongoingTask, entry) : null;
    dispatch(addPlacedItems(entry));
    if (left === 0) dispatch(setQuantityConfirmationValues(entry, []));
    else if (other) dispatch(setQuantityConfirmationValues(entry, [toAlternate(entry, other, left)]));
    else if (rest === 'damaged') {
      const report = toReported(entry, left, 'Item(s) damaged', true);
      dispatch(setQuantityConfirmationValues(entry, [], undefined, report));
    } else dispatch(setQuantityConfirmationValues(entry, [], toSafetyStock(entry, left)));
  }

  return { dispatch, loader, handle };
}

const countTold = ({ primary_location, alternate_location }: LoaderTaskItem) =>
  sumOver([primary_location, ...(alternate_location ?? [])], (place) =>
    sumOver(
      [place?.quantity_at_bin, place?.quantity_at_safety_stock, place?.damaged, place?.pilferage],
      (count) => count,
    ),
  );

test('each unit of a put-away ends in one place', () => {
  fc.assert(
    fc.property(fc.array(item, { minLength: 1, maxLength: 4 }), fc.array(step), (items, steps) => {
      const { dispatch, loader, handle } = openStore();
      dispatch(resumePutAway(toTask(items)));
      const left = [...steps];
      for (let [next] = loader().scannedItems; next; [next] = loader().scannedItems) {
        const wanted = left.shift() ?? { at: 0, placed: ALL, rest: 'into another bin' };
        const { scannedItems } = loader();
        handle(scannedItems[wanted.at % scannedItems.length] ?? next, wanted);
      }
      expect(getTaskItems(loader().ongoingTask).map(countTold)).toEqual(
        items.map(({ total_quantity }) => total_quantity),
      );
    }),
    cases(500),
  );
});

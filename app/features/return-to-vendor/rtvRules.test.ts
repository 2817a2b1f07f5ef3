import { freeze } from '@reduxjs/toolkit';
import { getHeaderText } from '@/components/reusable/LocationList/headerText';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { getBatchDescription, getBatchesFromTask, getDateText } from './rtvBatchRules';
import {
  getCommonPayloadForTask,
  getPartialTaskCompletePayload,
  getTasksByQRCode,
  rtvVariantData,
  transformTaskToItemList,
  transfromTaskResposeToLocationGroup,
} from './rtvRules';
import type { RTVTask } from './types';

const { TASK_STATE_CREATED: OPEN, TASK_STATE_CREATED_PARTIALLY_COMPLETED: DONE } = TaskState;

interface Given {
  location?: string;
  barcode?: string;
  state?: TaskState;
  sku?: string;
  mrp?: number;
}

const makeTask = (
  task_id: string,
  { location, barcode, state = OPEN, sku = 'sku', mrp }: Given = {},
): RTVTask =>
  freeze(
    {
      task_id,
      job_id: 'job',
      version: 3,
      task_state: state,
      task_payload: {
        sku_id: sku,
        location_id: location,
        attributes: { barcode, mrp, variant: '52 g', effective_shelf_life: '180' },
        batches: [
          {
            expiry_date: '2025-03-10',
            requested_quantity: 5,
            picked_result: { picked_quantity: 0, not_found: false },
          },
          {
            expiry_date: '2025-04-10',
            requested_quantity: 2,
            picked_result: { picked_quantity: 0, not_found: false },
          },
        ],
      },
    },
    true,
  );

const idsOf = (tasks: RTVTask[]) => tasks.map(({ task_id }) => task_id).join();

describe('the tasks of a job', () => {
  const task_summary = { total_items: 4, total_units: 28, location_summary: { B: { total_items: 2 } } };

  it('are grouped by location in order of first appearance, those without one left out', () => {
    const data = [
      makeTask('1', { location: 'B' }),
      makeTask('2', { location: 'A' }),
      makeTask('3'),
      makeTask('4', { location: 'B' }),
    ];
    const list = transfromTaskResposeToLocationGroup({ statusCode: 0, message: 'kept', data, task_summary });
    expect(list).toMatchObject({ statusCode: 0, message: 'kept' });
    expect(list.data.summary).toEqual({ total_items: 4, total_units: 28 });
    expect(
      list.data.locations.map((group) => [group.location_id, idsOf(group.tasks), group.summary]),
    ).toEqual([
      ['B', '1,4', { total_items: 2 }],
      ['A', '2', undefined],
    ]);
  });

  it('fail as a whole when the answer lacks its summaries', () => {
    const data = [makeTask('1', { location: 'A' })];
    const withoutLocations = { total_items: 1, total_units: 7 };
    expect(transfromTaskResposeToLocationGroup({ statusCode: 0, data })).toMatchObject({ statusCode: 1 });
    expect(
      transfromTaskResposeToLocationGroup({ statusCode: 0, data, task_summary: withoutLocations }),
    ).toMatchObject({ statusCode: 1, data: { locations: [] } });
    expect(
      transfromTaskResposeToLocationGroup({
        statusCode: 0,
        data: [makeTask('1')],
        task_summary: withoutLocations,
      }),
    ).toMatchObject({ statusCode: 0, data: { summary: withoutLocations, locations: [] } });
  });

  it.each([
    ['89', '1,3'],
    ['891', '1'],
    ['a', ''],
    ['A', '5'],
  ])('match the typed barcode %s', (typed, expected) => {
    const tasks = [
      makeTask('1', { barcode: '891' }),
      makeTask('2', { barcode: '189' }),
      makeTask('3', { barcode: '89' }),
      makeTask('4', { barcode: '895', state: DONE }),
      makeTask('5', { barcode: 'A1' }),
      makeTask('6'),
    ];
    const locations = [
      { location_id: 'A', tasks: tasks.slice(0, 2) },
      { location_id: 'B', tasks: tasks.slice(2) },
    ];
    expect(idsOf(getTasksByQRCode(locations, typed))).toBe(expected);
  });

  it('offer variants for an ambiguous scan, and locations when only one is left', () => {
    const one = makeTask('1', { sku: 'x', location: 'A' });
    const two = makeTask('2', { sku: 'y', location: 'A' });
    const three = makeTask('3', { sku: 'y', location: 'B' });
    const several = rtvVariantData([one, two, three]);
    expect(several.variants.map((variant) => [variant.sku_id, variant.presentInMultipleLocation])).toEqual([
      ['x', false],
      ['y', true],
    ]);
    expect(several).toMatchObject({ isSingleVariant: false, locationData: [] });
    expect(rtvVariantData([two, three])).toMatchObject({
      isSingleVariant: true,
      locationData: [{ location_id: 'A' }, { location_id: 'B' }],
    });
    expect(rtvVariantData(undefined)).toEqual({ variants: [], isSingleVariant: false, locationData: [] });
  });

  it('name their places on cards that would look the same', () => {
    const tasks = [
      makeTask('1', { sku: 'x', location: 'A' }),
      makeTask('2', { sku: 'y', location: 'B' }),
      makeTask('3', { sku: 'y', location: 'C' }),
      makeTask('4', { sku: 'z', location: 'D', mrp: 20 }),
    ];
    const linesOf = (cards: { variant: string }[]) => cards.map(({ variant }) => variant);
    expect(linesOf(rtvVariantData(tasks).variants)).toEqual(['52 g\nA', '52 g\nB, C', '52 g']);
    expect(linesOf(transformTaskToItemList(tasks))).toEqual(['52 g\nA', '52 g\nB', '52 g\nC', '52 g']);
  });
});

it.each([
  [undefined, ['', '']],
  [{ total_items: 0, total_units: 0, scanned_items: 2 }, ['', '']],
  [{ total_items: 3, total_units: 10, scanned_items: 0, scanned_units: 0 }, ['3 Items', '10 Units']],
  [{ total_items: 1, total_units: 1 }, ['1 Item', '1 Unit']],
  [
    { total_items: 3, total_units: 10, scanned_items: 1, scanned_units: 4 },
    ['1 / 3 Item scanned', '4 / 10 good units'],
  ],
])('the summary %j reads %j', (summary, texts) => {
  expect(getHeaderText(summary)).toEqual(texts);
});

describe('the good units of a task', () => {
  const task = makeTask('1', { location: 'A' });

  it.each([
    [0, 'You are reporting no good units found', false],
    [3, 'You have marked 3/5 units as good', false],
    [5, 'Only count good units', false],
    [6, 'Picked units is more than requested units', true],
  ])('%i of 5 say "%s"', (units, message, showInvalidquantity) => {
    const [batch] = freeze(getBatchesFromTask(task), true);
    expect(batch && getBatchDescription(batch, units)).toMatchObject({
      messages: expect.arrayContaining([message]),
      showInvalidquantity,
    });
  });

  it('show the date as expiry or as manufacturing date', () => {
    const [batch] = getBatchesFromTask(task);
    if (!batch) throw new Error('The task has batches');
    const packaged = { ...batch, ui_config: { ...batch.ui_config, date_type: 'Packaging date' as const } };
    expect(getDateText(batch)).toBe('Expiry date 10-MAR-2025');
    expect(getDateText(packaged)).toBe('Mfg date 11-SEP-2024');
    expect(getDateText({ ...batch, expiry_date: '' })).toBe('');
  });

  it('are sent batch by batch; a task that was not found sends none', () => {
    const batches = getBatchesFromTask(task).map((batch, index) => ({
      ...batch,
      qc_result: { received_quantity: index === 0 ? 4 : 0 },
    }));
    const common = {
      task_id: '1',
      version: 3,
      task_type: 'TASK_TYPE_PICKING',
      workflow_type: 'WORKFLOW_TYPE_RETURN',
    };
    expect(getCommonPayloadForTask(task)).toEqual(common);
    expect(getPartialTaskCompletePayload(task, batches)).toEqual({
      ...common,
      task_payload: {
        sku_id: 'sku',
        location_id: 'A',
        batches: [
          {
            expiry_date: '2025-03-10',
            requested_quantity: 5,
            picked_result: { picked_quantity: 4, not_found: false },
          },
          {
            expiry_date: '2025-04-10',
            requested_quantity: 2,
            picked_result: { picked_quantity: 0, not_found: true },
          },
        ],
      },
    });
  });
});

import type { ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import { groupByLocationId } from './locationGroupRules';

it('opens the locations of placed items, and of waiting ones only the first', () => {
  const item = (sku_id: string, location_id: string) =>
    ({ sku_id, primary_location: { location_id } }) as ScannedPutAwayItem;
  const placed = groupByLocationId({}, [item('1', 'A'), item('2', 'B')], true);
  const all = groupByLocationId(placed, [item('3', 'C'), item('4', 'D'), item('5', 'A')], false);
  const open = Object.entries(all).map(([id, group]) => [id, group.isActiveLocation, group.items.length]);
  expect(open).toEqual([
    ['A', true, 2],
    ['B', true, 1],
    ['C', true, 1],
    ['D', false, 1],
  ]);
  expect(placed.A?.items).toHaveLength(1);
});

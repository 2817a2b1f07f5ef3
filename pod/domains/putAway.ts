import { filledText, list, number, openRecord, optional, text } from '../checks';
import { spareBinCodes } from '../codes';
import { type Code, type CodeGroup, refusal } from '../domain';
import type { Pod } from '../pod';
import { findBySku } from '../store/products';
import { changeUnits } from '../store/racks';
import type { Worker } from './people';
import { changeTask, end, plainTasks, type TaskKind } from './taskBoard';

/** What a finished put-away does to the racks, and what its loader has to scan. */

const count = optional(number);
const bin = openRecord({
  location_id: filledText,
  quantity_at_bin: count,
  quantity_at_safety_stock: count,
  damaged: count,
  pilferage: count,
});
const report = openRecord({
  sku_info: list(
    openRecord({
      sku_id: filledText,
      expiry_date: text,
      total_quantity: number,
      primary_location: bin,
      alternate_location: optional(list(bin)),
    }),
  ),
});

type Item = ReturnType<typeof report.read>['sku_info'][number];

const binsOf = (item: Item) => [item.primary_location, ...(item.alternate_location ?? [])];

/** Why a put-away can't be finished like this, if so. */
function putAwayFault(pod: Pod, items: Item[]) {
  for (const item of items) {
    const name = findBySku(item.sku_id)?.name ?? item.sku_id;
    const shelves = pod.state.racks.shelves[item.sku_id] ?? [];
    let told = 0;
    for (const place of binsOf(item)) {
      const {
        location_id,
        quantity_at_bin = 0,
        quantity_at_safety_stock = 0,
        damaged = 0,
        pilferage = 0,
      } = place;
      const isMapped = shelves.some((shelf) => shelf.isMapped && shelf.locationId === location_id);
      if (quantity_at_bin > 0 && !isMapped) return `${name} is not mapped to ${location_id}`;
      told += quantity_at_bin + quantity_at_safety_stock + damaged + pilferage;
    }
    if (told !== item.total_quantity)
      return `${told} of ${item.total_quantity} units of ${name} are accounted for`;
  }
  return undefined;
}

function stow(pod: Pod, items: Item[]) {
  for (const item of items) {
    for (const { location_id, quantity_at_bin = 0 } of binsOf(item)) {
      if (quantity_at_bin === 0) continue;
      changeUnits(pod.state.racks.shelves, item.sku_id, location_id, item.expiry_date, quantity_at_bin);
    }
  }
}

export const putAwayTasks: TaskKind = {
  ...plainTasks,
  complete: (pod, worker, sent) => {
    const items = report.read(sent.task_info, 'the task_info').sku_info;
    const fault = putAwayFault(pod, items);
    if (fault) return refusal(fault);
    return changeTask(pod, worker, sent, (task) => {
      stow(pod, items);
      return end(pod, 'TASK_STATE_COMPLETED', sent)(task);
    });
  },
};

const unique = (codes: Code[]) => [...new Map(codes.map((code) => [code.text, code])).values()];

/** The bins and items of the put-away in hand, or the items of those that wait. */
export function putAwayCodes(pod: Pod, { mobile }: Worker): CodeGroup[] {
  const { byId, assignedTo } = pod.state.tasks;
  const putAways = Object.values(byId).filter(({ task_type }) => task_type === 'TASK_TYPE_PUT_AWAY');
  const itemCodes = (tasks: typeof putAways) =>
    unique(
      tasks.flatMap(({ task_info }) =>
        (task_info?.sku_info ?? []).map(({ barcode, name }) => ({
          text: barcode?.[0] ?? '',
          label: name,
        })),
      ),
    );

  const inHand = putAways.find(({ task_id }) => assignedTo[task_id] === mobile);
  if (!inHand) {
    const waiting = putAways.filter(
      ({ task_id, task_state }) => task_state === 'TASK_STATE_CREATED' && !assignedTo[task_id],
    );
    return [
      { title: 'Items to put away', about: waiting.map(({ job_id }) => job_id), codes: itemCodes(waiting) },
    ];
  }
  const items = inHand.task_info?.sku_info ?? [];
  const bins = items.flatMap(({ primary_location, alternate_location }) =>
    [primary_location, ...(alternate_location ?? [])].flatMap((place) =>
      place ? [{ text: place.location_qr_code, label: `Bin ${place.location_id}` }] : [],
    ),
  );
  const about = [inHand.job_id];
  return [
    { title: 'Bins of the put-away', about, codes: unique(bins) },
    { title: 'Items of the put-away', about, codes: itemCodes([inHand]) },
    { title: 'Other bins', about, codes: spareBinCodes(findBySku(items[0]?.sku_id ?? '')) },
  ];
}

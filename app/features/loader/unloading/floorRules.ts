import type { StoreFloorConfig } from '@/core/utils/floorUtils';
import { DEFAULT_FLOOR_COLOR, FLOOR_TO_COLOR_MAPPING } from '@/core/utils/floorUtils';

export interface ScannedFloor {
  label: string;
  bgColor: string;
}

/** The floor that a load unit goes to. A text that names none is shown as it is; without a layout there is no answer. */
export function findFloor(scanned: string, layout?: StoreFloorConfig | null): ScannedFloor | null {
  const floors = layout?.floor_details?.floors;
  const text = scanned.trim();
  if (!floors || !text) return null;
  const place = floors.findLastIndex(({ name }) => name?.toLowerCase() === text.toLowerCase());
  return {
    label: floors[place]?.name ?? text,
    bgColor: FLOOR_TO_COLOR_MAPPING[place] ?? DEFAULT_FLOOR_COLOR,
  };
}

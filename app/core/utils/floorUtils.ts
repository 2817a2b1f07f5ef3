import { COLOR_TOKENS, Colors } from '@/components/theme/colors';

interface StoreFloor {
  level: number;
  name: string;
}

export interface StoreFloorConfig {
  multi_floor: boolean;
  floor_details?: { floors?: StoreFloor[] | null } | null;
}

export interface FloorInfo {
  label: string;
  bgColor: string | undefined;
}

/** Badge colours of the first four floors of the layout. */
export const FLOOR_TO_COLOR_MAPPING: readonly string[] = [
  COLOR_TOKENS.COMMS.WARNING,
  COLOR_TOKENS.SECONDARY.TEAL_3,
  COLOR_TOKENS.PRIMARY.ORANGE_1,
  Colors.SKY_BLUE,
];

/** At unloading, the colour of all further floors, known to the layout or not. Elsewhere those have none. */
export const DEFAULT_FLOOR_COLOR = COLOR_TOKENS.COMMS.NEGATIVE;

export const isPodMultiFloored = (config?: StoreFloorConfig | null): boolean =>
  config?.multi_floor === true && Boolean(config.floor_details);

const allFloors = (config?: StoreFloorConfig | null): (FloorInfo & { level: number })[] =>
  (config?.floor_details?.floors ?? []).map(({ level, name }, place) => ({
    level,
    label: name,
    bgColor: FLOOR_TO_COLOR_MAPPING[place],
  }));

export function getFloorInfo(config?: StoreFloorConfig | null, level?: number): FloorInfo | undefined {
  if (!config?.floor_details || level === undefined || Number.isNaN(level)) return undefined;
  const floor = allFloors(config)
    .filter((entry) => entry.level === level)
    .at(-1);
  return { bgColor: floor ? floor.bgColor : '', label: floor?.label ?? '' };
}

interface ItemOnFloor {
  itemData?: { floorLevel?: number | string | null };
}

/** The floor of a location is that of its first item; `NaN` if that names none. */
export const getFloorLevel = ([first]: readonly ItemOnFloor[]) =>
  Number(first?.itemData?.floorLevel ?? Number.NaN);

/** The floors on which the given locations lie, in the layout's order. */
export function getAllFloorsInfo(
  itemsByLocation: Readonly<Record<string, readonly ItemOnFloor[]>>,
  config?: StoreFloorConfig,
): FloorInfo[] {
  const levels = new Set(Object.values(itemsByLocation).map(getFloorLevel));
  return allFloors(config)
    .filter(({ level }) => levels.has(level))
    .map(({ label, bgColor }) => ({ label, bgColor }));
}

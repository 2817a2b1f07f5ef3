import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import type {
  InventoryMovementRequest,
  InventoryMovementResponse,
  LocationBatch,
  SkuLocationInventory,
  SkuLocationMapping,
} from '@/task-service/racks/rackLocationTypes';
import { formatUnits, getSelectedLocationMapping } from '../rackManagementRules';
import { MOVEMENT_TEXTS } from './movementTexts';

/** The most batches that one movement can have. */
export const MOST_BATCHES = 30;

export interface ListedBatch extends LocationBatch {
  /** Tells the batch from the others there, also after a new read. */
  key: string;
}

/** Several batches may expire on one day, so each is known by its place among them. */
export const listBatches = (batches: readonly LocationBatch[]): ListedBatch[] =>
  batches.map((batch, index) => {
    const earlier = batches.slice(0, index).filter(({ expiry }) => expiry === batch.expiry);
    return { ...batch, key: `${batch.expiry} ${earlier.length}` };
  });

/** All batches (of more than `MOST_BATCHES`, the first ones), or those with these keys. */
export type BatchChoice = 'all' | readonly string[];

export function toggleBatch(choice: BatchChoice, key: string): string[] {
  const chosen = choice === 'all' ? [] : choice;
  return chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key];
}

/** What the choice means for the batches that lie there now. */
export const getChosenBatches = (batches: readonly ListedBatch[], choice: BatchChoice): ListedBatch[] =>
  choice === 'all' ? batches.slice(0, MOST_BATCHES) : batches.filter(({ key }) => choice.includes(key));

export const countUnits = (batches: readonly LocationBatch[]) => sumOver(batches, ({ units }) => units);

export const countUnitsAt = (inventory: SkuLocationInventory | null | undefined, locationId: string) =>
  countUnits(getSelectedLocationMapping(inventory, locationId)?.batches ?? []);

export const getInventoryMovementInfo = (
  batches: readonly LocationBatch[],
  oldLocation: string,
  newLocation: string,
): InventoryMovementRequest['inventoryMovementInfo'] =>
  batches.map(({ expiry, units, version }) => ({
    newLocation,
    oldLocation,
    oldExpiry: expiry,
    quantityToBeMoved: units,
    version,
  }));

export function getAllUnitsLabel(
  { batches, physicalInventory }: Partial<SkuLocationMapping>,
  isAll: boolean,
) {
  if ((batches?.length ?? 0) <= MOST_BATCHES) {
    return `${MOVEMENT_TEXTS.allUnitsTitle}${formatUnits(physicalInventory, 'N/A')}`;
  }
  return isAll ? MOVEMENT_TEXTS.allUnitsTopNTitleSelected : MOVEMENT_TEXTS.allUnitsTopNTitleUnselected;
}

export interface MovementPopup {
  icon: 'picking' | 'rtv' | 'pickingAndRtv' | 'failure';
  /** Three parts; the middle one stands out. */
  title: readonly [string, string?, string?];
  body: string;
  rows?: { key: string; value: string }[];
  button: string;
  /** The units lie in their new place, so that closing the popup ends the movement. */
  isMoved: boolean;
}

const unitsLeft = (units: number): MovementPopup['title'] => ['Leave ', String(units), ' units'];

/** Tells of units that stayed behind, if any did. */
export function getUnitsLeftPopup(moved: InventoryMovementResponse): MovementPopup | undefined {
  const { pickingReserved = 0, liquidationReserved = 0, rtvReserved = 0 } = withoutNulls(moved);
  const leaving = liquidationReserved + rtvReserved;
  if (leaving > 0 && pickingReserved > 0) {
    return {
      icon: 'pickingAndRtv',
      title: unitsLeft(pickingReserved + leaving),
      body: 'For the activities in progress!',
      rows: [
        { key: 'Picking', value: `${pickingReserved} units` },
        { key: 'RTV/Liquidation', value: `${leaving} units` },
      ],
      button: 'CONFIRM',
      isMoved: true,
    };
  }
  const button = MOVEMENT_TEXTS.continue;
  if (leaving > 0) {
    const body = 'RTV/Liquidation in progress!';
    return { icon: 'rtv', title: unitsLeft(leaving), body, button, isMoved: true };
  }
  if (pickingReserved > 0) {
    const body = 'Picking in progress!';
    return { icon: 'picking', title: unitsLeft(pickingReserved), body, button, isMoved: true };
  }
  return undefined;
}

export function getFailurePopup(message = ''): MovementPopup {
  const isUnderPutaway = message === MOVEMENT_TEXTS.putawayInProgressErr;
  return {
    icon: 'failure',
    title: [isUnderPutaway ? MOVEMENT_TEXTS.startAfterPutawayIsDone : MOVEMENT_TEXTS.somethingWentWrong],
    body: isUnderPutaway ? MOVEMENT_TEXTS.itemUnderPutaway : message,
    button: MOVEMENT_TEXTS.continue,
    isMoved: false,
  };
}

import { ScreenNames } from '@/core/navigation/screenNames';
import { sumOver } from '@/core/utils/sumOver';
import type {
  InventoryMovementResponse,
  LocationActionConstruct,
  RackQrLookupResponse,
  SkuLocationInventory,
  SkuLocationMapping,
} from '@/task-service/racks/rackLocationTypes';
import { filledText, list, number, oneOf, optional, record, text } from '../checks';
import { binCode, productCode } from '../codes';
import { type CodeGroup, type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { requestHeaders, TASKS } from '../protocol';
import { HOUR } from '../store/dates';
import { binAt } from '../store/locations';
import { findBySku, productNamed } from '../store/products';
import {
  changeUnits,
  mappingFault,
  openingShelves,
  readLabel,
  type Shelf,
  type Shelves,
  unitsOn,
} from '../store/racks';
import { STORE } from '../store/stores';

/** Units that somebody is about to take out of a bin; they can't be moved. */
interface Hold {
  skuId: string;
  locationId: string;
  picking: number;
  rtv: number;
  until: number;
}

interface RacksState {
  shelves: Shelves;
  held: Hold[];
  /** The store shows its managers no inventory numbers. */
  hidesInventory: boolean;
  /** Movements that were carried out, by their identifier. */
  movements: string[];
}

const shelvesOf = (pod: Pod, skuId: string) => pod.state.racks.shelves[skuId] ?? [];

function heldAt(pod: Pod, skuId: string, locationId: string) {
  const hold = pod.state.racks.held.find((one) => one.skuId === skuId && one.locationId === locationId);
  return hold && hold.until > pod.now() ? hold : { picking: 0, rtv: 0 };
}

/** A loader has units of the product in hand. */
const isUnderPutAway = (pod: Pod, skuId: string) =>
  Object.values(pod.state.tasks.byId).some(
    ({ task_id, task_type, task_state, task_info }) =>
      task_type === 'TASK_TYPE_PUT_AWAY' &&
      task_state !== 'TASK_STATE_COMPLETED' &&
      pod.state.tasks.assignedTo[task_id] !== undefined &&
      task_info?.sku_info?.some(({ sku_id }) => sku_id === skuId),
  );

const MOST_LOCATIONS = 4;

/** Why an item can't be mapped to a bin, if there is a reason. */
function refuseMapping(pod: Pod, skuId: string, locationId: string) {
  const product = findBySku(skuId);
  if (!product) return 'Unknown product';
  const others = shelvesOf(pod, skuId).filter((shelf) => shelf.isMapped && shelf.locationId !== locationId);
  if (others.length >= MOST_LOCATIONS) return `An item can have at most ${MOST_LOCATIONS} locations`;
  return mappingFault(product, locationId);
}

const UNDER_PUT_AWAY = 'putaway_progress';

const refuseFor = (reason: string | false): LocationActionConstruct =>
  reason ? { allowed: false, ctaEnabled: true, reason } : { allowed: true, ctaEnabled: true };
const NOTHING_TO_DO: LocationActionConstruct = { allowed: false, ctaEnabled: false };

function describe(pod: Pod, skuId: string, shelf: Shelf, isOnlyOne: boolean): SkuLocationMapping {
  const { locationId, capacity, isMapped, batches } = shelf;
  const { picking, rtv } = heldAt(pod, skuId, locationId);
  const isBusy = isUnderPutAway(pod, skuId) && UNDER_PUT_AWAY;
  const units = unitsOn(shelf);
  const overUsed = units > capacity;
  return {
    locationId,
    rank: binAt(locationId).rank,
    capacity,
    physicalInventory: units,
    availableSpace: units === 0 ? 'FREE' : units >= capacity ? 'FULL' : String(capacity - units),
    overUsed,
    ...(overUsed && { overUsedToolTipMessage: `${units - capacity} units more than the bin can take` }),
    locationMappingExists: isMapped,
    batches,
    moveInventoryConstruct: units > 0 ? refuseFor(isBusy) : NOTHING_TO_DO,
    removeLocationConstruct: {
      ...(isMapped ? refuseFor(isBusy || (isOnlyOne && 'only_location')) : NOTHING_TO_DO),
      movementBeforeRemovalRequired: units > 0,
    },
    ...(units > 0 && {
      postMovementPageConstruct:
        picking + rtv > 0 ? { showRefreshButton: true } : { showMoveInventoryButton: true },
    }),
  };
}

const RACK_SCREENS = Object.values(ScreenNames).filter((name) => name.startsWith('RackManagement'));

/** Items worth looking after, with the bins they lie in and one that is free for them. */
const locationCodes = (pod: Pod): CodeGroup[] =>
  ['Full Cream Milk', 'Cola', 'Spring Water', 'Honey'].map((name) => {
    const product = productNamed(name);
    const free = product.isCold ? 'A-04-01' : 'D-04-01';
    return {
      title: `Locations of ${name}`,
      screens: RACK_SCREENS,
      codes: [
        productCode(product),
        ...shelvesOf(pod, product.skuId).map(({ locationId }) => binCode(locationId)),
        binCode(free, 'free for a new location'),
      ],
    };
  });

const yesOrNo = oneOf('true', 'false');
const place = record({ aisle: text, rack: text, bin: text });

const HELD: [product: string, picking: number, rtv: number][] = [
  ['Cola', 2, 0],
  ['Spring Water', 2, 3],
];

/** Where the store's products lie, and how much of them. */
export const racks: Domain<RacksState> = {
  opening: (now) => ({
    shelves: openingShelves(now),
    held: HELD.map(([name, picking, rtv]) => {
      const { skuId, locationId } = productNamed(name);
      return { skuId, locationId, picking, rtv, until: now + HOUR };
    }),
    hidesInventory: false,
    movements: [],
  }),

  codes: (pod, worker) => (worker?.role === 'MANAGER' ? locationCodes(pod) : []),

  routes: [
    route('GET', `${TASKS}/api/v1/rack/qr-code-lookup`, {
      headers: requestHeaders,
      query: { qrCode: text, storeId: filledText },
      answer: ({ pod, query }) => {
        const storeLocation = readLabel(query.qrCode);
        if (!storeLocation) return success({ locations: [] });
        const { locationId, storeId } = storeLocation;
        const locations = Object.entries(pod.state.racks.shelves).flatMap(([skuId, shelves]) =>
          shelves
            .filter((shelf) => storeId === STORE.id && shelf.isMapped && shelf.locationId === locationId)
            .map(({ capacity }) => ({ skuId, storeId, location: { locationId, capacity } })),
        );
        const found: RackQrLookupResponse = { storeLocation, locations };
        return success(found);
      },
    }),

    route('POST', `${TASKS}/api/v1/rack/validate-item-mapping`, {
      headers: requestHeaders,
      body: record({ skuId: filledText, location: place }),
      answer: ({ pod, body: { skuId, location } }) => {
        const fault = refuseMapping(pod, skuId, [location.aisle, location.rack, location.bin].join('-'));
        return fault ? refusal(fault) : success();
      },
    }),

    route('POST', `${TASKS}/api/v1/rack/add-item-mapping`, {
      headers: requestHeaders,
      body: record({
        skuId: filledText,
        locationId: filledText,
        locationRank: oneOf(1000),
        qrCode: filledText,
        capacity: number,
        location: place,
        storeId: number,
        updatedAt: number,
      }),
      answer: ({ pod, body: { skuId, locationId, capacity } }) => {
        const fault = refuseMapping(pod, skuId, locationId);
        if (fault) return refusal(fault);
        const shelves = shelvesOf(pod, skuId);
        const known = shelves.find((shelf) => shelf.locationId === locationId);
        if (known?.isMapped) return refusal('The item is mapped to this location already');
        const mapped = { locationId, capacity, isMapped: true, batches: known?.batches ?? [] };
        pod.state.racks.shelves[skuId] = [...shelves.filter((shelf) => shelf !== known), mapped];
        return success();
      },
    }),

    route('DELETE', `${TASKS}/api/v1/item-mapping`, {
      headers: requestHeaders,
      body: record({
        skuId: filledText,
        locationId: filledText,
        storeId: filledText,
        flow: oneOf('ChangeLocationWorkflow'),
      }),
      answer: ({ pod, body: { skuId, locationId } }) => {
        const shelves = shelvesOf(pod, skuId);
        const shelf = shelves.find((candidate) => candidate.locationId === locationId && candidate.isMapped);
        if (!shelf) return refusal('The item is not mapped to this location');
        if (unitsOn(shelf) > 0) return refusal('Move the units away first');
        pod.state.racks.shelves[skuId] = shelves.filter((candidate) => candidate !== shelf);
        return success();
      },
    }),

    route('GET', `${TASKS}/api/v1/{storeId}/skuLocationAndInventoryDetails/{skuId}`, {
      headers: requestHeaders,
      query: {
        includeListingDetails: yesOrNo,
        includeRackInventoryDetails: yesOrNo,
        includeLocationManagementConstruct: yesOrNo,
        includeInventoryDetails: yesOrNo,
        inventoryGranularity: oneOf('BATCH'),
        onlyLocation: optional(filledText),
        excludeLocation: optional(filledText),
      },
      answer: ({ pod, params, query: { onlyLocation, excludeLocation } }) => {
        const product = findBySku(params.skuId);
        if (!product) return refusal('Unknown product');
        const shelves = shelvesOf(pod, product.skuId);
        const isOnlyOne = shelves.filter(({ isMapped }) => isMapped).length === 1;
        const inventory: SkuLocationInventory = {
          locationDetails: {
            shouldMaskData: pod.state.racks.hidesInventory,
            maskingReason: pod.state.racks.hidesInventory ? 'A stock count is under way' : '',
            totalPhysicalInventory: sumOver(shelves, unitsOn),
            locationMappings: shelves
              .filter(({ locationId }) => !onlyLocation || locationId === onlyLocation)
              .filter(({ locationId }) => locationId !== excludeLocation)
              .map((shelf) => describe(pod, product.skuId, shelf, isOnlyOne))
              .sort((one, other) => one.rank - other.rank),
          },
          skuMetadata: {
            spinId: `SPIN-${product.skuId}`,
            skuId: product.skuId,
            itemCode: product.skuId.slice(2),
            spType: product.spType,
            barcodes: [product.barcode],
            shelfLife: product.shelfLifeDays,
            inwardingCutoff: Math.ceil(product.shelfLifeDays / 3),
            temperatureSensitive: product.isCold,
            cxCutoff: Math.ceil(product.shelfLifeDays / 10),
            itemType: 'REGULAR',
          },
        };
        return success(inventory);
      },
    }),

    route('POST', `${TASKS}/api/v1/manager/inventoryMovement/{storeId}`, {
      headers: requestHeaders,
      body: record({
        skuId: filledText,
        identifier: filledText,
        inventoryMovementInfo: list(
          record({
            newLocation: filledText,
            oldLocation: filledText,
            oldExpiry: text,
            quantityToBeMoved: number,
            version: number,
          }),
        ),
      }),
      answer: ({ pod, body: { skuId, identifier, inventoryMovementInfo } }) => {
        const { movements, shelves } = pod.state.racks;
        if (movements.includes(identifier)) return success();
        if (isUnderPutAway(pod, skuId)) return refusal('Putaway in progress, please try again later');
        const isOutdated = inventoryMovementInfo.some(
          ({ oldLocation, oldExpiry, version, quantityToBeMoved }) => {
            const from = shelvesOf(pod, skuId).find(({ locationId }) => locationId === oldLocation);
            const batch = from?.batches.find(({ expiry }) => expiry === oldExpiry);
            return batch?.version !== version || batch.units < quantityToBeMoved;
          },
        );
        if (isOutdated) return refusal('The stock of this location has changed meanwhile', 9);
        const { picking, rtv } = heldAt(pod, skuId, inventoryMovementInfo[0]?.oldLocation ?? '');
        let held = picking + rtv;
        for (const { oldLocation, newLocation, oldExpiry, quantityToBeMoved } of inventoryMovementInfo) {
          const staying = Math.min(held, quantityToBeMoved);
          held -= staying;
          const units = quantityToBeMoved - staying;
          if (units === 0) continue;
          changeUnits(shelves, skuId, oldLocation, oldExpiry, -units);
          changeUnits(shelves, skuId, newLocation, oldExpiry, units);
        }
        movements.push(identifier);
        const left: InventoryMovementResponse = {
          pickingReserved: picking,
          liquidationReserved: 0,
          rtvReserved: rtv,
        };
        return { status: 200, body: { statusCode: 0, ...left } };
      },
    }),
  ],
};

import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { fetchLocationsWithQrCodeForRackMapping } from '@/features/rack-management/rackQrLookup';
import rootReducer from '@/startup/rootReducer';
import { connectPod } from '../../../pod/inProcess';
import { binAt } from '../../../pod/store/locations';
import { generateAddRackLocationRequest } from './rackLocationRules';
import {
  addRackMappingLocationsData,
  clearRackManagementState,
  fetchAddRackMappingLocationsDataApi,
  fetchLocationsWithSKUForRackMapping,
  fetchRackLocationsBySkuIdV2,
  validateRackLocations,
} from './rackLocationService';
import type { RackMgmtPageType, SkuLocationDetails } from './rackLocationTypes';
import { addSelectedSkuForRackManagement } from './rackManagementReducer';
import { fetchLocationsWithQrCodeForRackMappingV2 } from './rackQrChecks';
import type { SkuInfo } from './skuTypes';

const MILK = '10101';
const MILK_BIN = 'A-01-01';
const STORAGE_BIN = 'S-02-01';
const FREE_BIN = 'A-04-01';
const WARM_BIN = 'D-04-01';
const NUMBERED_STORE = 2207 as unknown as string;
const labelOf = (locationId: string) => binAt(locationId).qrCode;

const { pod, notes, logIn, holdNextAnswer } = connectPod();
let tid = '';
const racks = () => store.getState().RackManagementFlow;

beforeAll(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
});
beforeEach(() => {
  pod.reset();
  store.dispatch({ type: 'CLEAR_ALL' });
  store.dispatch(clearRackManagementState());
  tid = logIn('9000000002', 'LOADER').tid;
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

describe('a location that a manager scans', () => {
  const check = async (pageType: RackMgmtPageType, expected: string, qrCode: string, storeId = '2207') => {
    const errors: string[] = [];
    const confirmations: unknown[] = [];
    await fetchLocationsWithQrCodeForRackMapping(
      pageType,
      tid,
      expected,
      qrCode,
      storeId,
      MILK,
      store.dispatch,
      () => undefined,
      ({ errCode, errMsg }) => errors.push([errCode, errMsg].filter(Boolean).join(': ')),
      () => undefined,
      (next) => typeof next === 'object' && confirmations.push([next.meta1, next.meta2]),
    );
    expect(errors.length + confirmations.length).toBe(1);
    return errors[0] ?? confirmations[0];
  };

  test.each<[string, RackMgmtPageType, string, string, unknown]>([
    [
      'is the one to clear',
      'RACK_MANAGEMENT_SCAN_REMOVE_LOCATION',
      STORAGE_BIN,
      labelOf(STORAGE_BIN),
      ['24', '26'],
    ],
    [
      'is another one',
      'RACK_MANAGEMENT_SCAN_REMOVE_LOCATION',
      STORAGE_BIN,
      labelOf(MILK_BIN),
      'LOCATION_ERROR_ID_NOT_MATCH',
    ],
    [
      'is chosen, but no longer the item’s',
      'SCAN_CONFIRM_LOCATION_AND_MOVE',
      FREE_BIN,
      labelOf(FREE_BIN),
      'LOCATION_ERROR_SKU_NOT_MATCH',
    ],
    ['is no label', 'RACK_MANAGEMENT_ADD_LOCATION', '', 'A & B=1?', 'LOCATION_ERROR_UNKNOWN_LOCATION'],
    [
      'belongs to another store',
      'RACK_MANAGEMENT_ADD_LOCATION',
      '',
      labelOf(FREE_BIN).replace('2207', '2208'),
      'LOCATION_ERROR_ANOTHER_STORE',
    ],
    [
      'is where the units come from',
      'SCAN_CONFIRM_LOCATION_AND_ADD',
      MILK_BIN,
      labelOf(MILK_BIN),
      'LOCATION_ERROR_SAME_SOURCE_DESTINATION',
    ],
    [
      'does not suit the item',
      'RACK_MANAGEMENT_ADD_LOCATION',
      '',
      labelOf(WARM_BIN),
      'VALIDATE_RACK_MAPPING_ERROR: Full Cream Milk must stay cold',
    ],
    ['is free', 'SCAN_CONFIRM_LOCATION_AND_ADD', MILK_BIN, labelOf(FREE_BIN), ['', '']],
  ])('%s', async (_name, pageType, expected, qrCode, outcome) => {
    expect(await check(pageType, expected, qrCode)).toEqual(outcome);
  });

  test('is of the own store also when the login names that by a number', async () => {
    expect(await check('RACK_MANAGEMENT_ADD_LOCATION', '', labelOf(FREE_BIN), NUMBERED_STORE)).toEqual([
      '',
      '',
    ]);
  });
});

describe('a location that a loader scans for units in hand', () => {
  const check = async (locationId: string, storeId = '2207') => {
    const alerts: string[] = [];
    const found: unknown[] = [];
    await fetchLocationsWithQrCodeForRackMappingV2(
      tid,
      labelOf(locationId),
      storeId,
      MILK,
      store.dispatch,
      () => undefined,
      ({ errTitle, errMsg }) => alerts.push([errTitle, errMsg].filter(Boolean).join(': ')),
      (details, isMapped) => details && found.push([details.location.capacity, isMapped]),
      200,
      () => undefined,
      () => undefined,
    );
    expect(alerts.length + found.length).toBe(1);
    return alerts[0] ?? found[0];
  };
  const VALIDATION = '/api/v1/rack/validate-item-mapping';

  test('is kept with the capacity that the item has there, or else the store’s', async () => {
    expect(await check(STORAGE_BIN)).toEqual([50, true]);
    expect(await check(FREE_BIN, NUMBERED_STORE)).toEqual([200, false]);
    expect(racks().selectedSkuLocationByQRCode?.location.locationId).toBe(FREE_BIN);
  });

  test('is refused in the server’s words, and not called unknown when the check itself fails', async () => {
    expect(await check(WARM_BIN)).toBe('Cannot map to this location: Full Cream Milk must stay cold');
    pod.answers.push({ path: VALIDATION, status: 200, body: { statusCode: 1 } });
    expect(await check(FREE_BIN)).toBe('Unknown location scanned');
    pod.answers.push({ path: VALIDATION, drop: 'request' });
    expect(await check(FREE_BIN)).toBe('Failed to fetch rack locations for qr code');
  });
});

test('hidden inventory is masked; a read that gets no answer is sent again', async () => {
  pod.state.racks.hidesInventory = true;
  pod.answers.push({ path: '*skuLocationAndInventoryDetails*', drop: 'request', times: 2 });
  const shown: unknown[] = [];
  await fetchRackLocationsBySkuIdV2(
    store.dispatch,
    ({ data }) => {
      const { totalPhysicalInventory, locationMappings } = data?.locationDetails ?? {};
      shown.push(totalPhysicalInventory, locationMappings?.[0]?.physicalInventory, locationMappings?.length);
    },
    (message) => shown.push(message),
    tid,
    '2207',
    MILK,
    STORAGE_BIN,
  );
  expect(shown).toEqual(['XX', 'XX', 1]);
});

describe('a new mapping', () => {
  const { aisle, rack, bin, qrCode, rank } = binAt(FREE_BIN);
  const details: SkuLocationDetails = {
    skuId: MILK,
    storeId: '2207',
    location: { aisle, rack, bin, qrCode, rank, locationId: FREE_BIN, primaryFcOperationType: '' },
  };
  const add = () =>
    new Promise<void>((resolve) => {
      fetchAddRackMappingLocationsDataApi(
        tid,
        store.dispatch,
        MILK,
        '2207',
        details,
        30,
        1,
        () => undefined,
        resolve,
      );
    });
  const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
  beforeEach(() => store.dispatch(addSelectedSkuForRackManagement({ sku_id: MILK } as SkuInfo)));

  test('shows among the item’s locations, and as the last step', async () => {
    await add();
    await settle();
    const mapping = racks().scannedSkuLocations?.locationDetails?.locationMappings?.[1];
    expect([mapping?.locationId, mapping?.capacity]).toEqual([FREE_BIN, 30]);
    expect(racks().nextAction).toEqual({ type: 'RACK_MANAGEMENT_LOCATION_ADDED', meta1: FREE_BIN });
  });

  test('is refused as the item’s fifth; those it has stay valid', async () => {
    const map = async (locationId: string) => {
      const { aisle, rack, bin, qrCode } = binAt(locationId);
      const location = { ...details.location, aisle, rack, bin, qrCode, locationId, capacity: 30 };
      const answers = [
        await validateRackLocations(tid, { skuId: MILK, location: { aisle, rack, bin } }),
        await addRackMappingLocationsData(tid, generateAddRackLocationRequest({ ...details, location })),
      ];
      return answers.map((answer) =>
        answer?.data.statusCode === 0 ? 'accepted' : answer?.data.statusMessage,
      );
    };
    await map('A-04-01');
    expect(await map('A-04-02')).toEqual(['accepted', 'accepted']);
    expect(await map('A-04-03')).toEqual(Array(2).fill('An item can have at most 4 locations'));
    expect((await map('A-04-02'))[0]).toBe('accepted');
  });

  test('leaves nothing behind where the item was left before the answer', async () => {
    const release = holdNextAnswer();
    const added = add();
    store.dispatch(clearRackManagementState());
    const cleared = racks();
    release();
    await added;
    await settle();
    expect(racks()).toBe(cleared);
  });

  test('leaves nothing behind where the work was finished before it was read back', async () => {
    const release = holdNextAnswer();
    const read = store.dispatch(
      fetchLocationsWithSKUForRackMapping(tid, '2207', MILK, { type: 'RACK_MANAGEMENT_LOCATION_ADDED' }),
    );
    store.dispatch(clearRackManagementState());
    const cleared = racks();
    release();
    await read;
    expect(racks()).toBe(cleared);
  });
});

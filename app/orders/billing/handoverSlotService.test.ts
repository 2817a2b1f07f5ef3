import { navigationRef } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { HandoverSlotFlowSliceAction } from '@/features/order-completion/handoverSlotSlice';
import { store } from '@/startup/appStore';
import type { PackagingBag, PackagingLists } from '../packaging/types';
import { PickingFlowSliceAction } from '../pickingSlice';
import { handleHandoverSlotNavigation } from './handoverSlotService';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException() {} } }));

const { HANDOVER_SLOT_ONBOARDING_SCREEN, PIGEON_HOLE_SCANNING_SCREEN, PICKER_NAVIGATOR } = ScreenNames;
const bag = (skuId: string) => ({ skuId }) as PackagingBag;
const onError = jest.fn();
const navigate = jest.fn();

beforeAll(() => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(undefined as never);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(navigate);
  const blank = () => () => null;
  registerRoutes(
    { [PICKER_NAVIGATOR]: blank },
    {
      [PICKER_NAVIGATOR]: {
        [HANDOVER_SLOT_ONBOARDING_SCREEN]: blank,
        [PIGEON_HOLE_SCANNING_SCREEN]: blank,
      },
    },
  );
});

const openFor = (orderId: string, packaging?: string | PackagingLists) =>
  handleHandoverSlotNavigation(onError, store, orderId, true, true, false, packaging);

const own = { packagingRecommendations: [bag('own')], packagingInventory: [] };

test.each<[string, string | PackagingLists | undefined, string[]]>([
  ['without packaging', undefined, []],
  ['with its own packaging', own, ['own']],
  ['with the web picker’s packaging', '{"packagingRecommendations":[{"skuId":"web"}]}', ['web']],
  ['with a packaging that cannot be read', '<html>', ['own']],
])('an order %s', (orderId, packaging, skuIds) => {
  store.dispatch(PickingFlowSliceAction.addPackagingData({ orderId, packaging: own }));
  openFor(orderId, packaging);
  const { packagingRecommendations = [] } = store.getState().Picking.ongoingJobs[orderId]?.packaging ?? {};
  expect(packagingRecommendations.map(({ skuId }) => skuId)).toEqual(skuIds);
  expect(store.getState().HandoverSlot).toMatchObject({
    orderJobId: orderId,
    vendorVerificationRequired: true,
  });
});

test('the onboarding opens until its button was pressed six times', () => {
  const opened = Array.from({ length: 7 }, () => {
    navigate.mockClear();
    openFor('1');
    store.dispatch(HandoverSlotFlowSliceAction.incrementOnboardingCounter());
    const { screen, params } = navigate.mock.lastCall?.[0].payload.params ?? {};
    return [screen, params.orderId];
  });
  expect(opened).toEqual([
    ...Array(6).fill([HANDOVER_SLOT_ONBOARDING_SCREEN, '1']),
    [PIGEON_HOLE_SCANNING_SCREEN, '1'],
  ]);
  expect(onError).not.toHaveBeenCalled();
});

test('a flow that cannot open says so once', () => {
  navigate.mockImplementationOnce(() => {
    throw new Error('No such screen');
  });
  openFor('1');
  expect(onError).toHaveBeenCalledTimes(1);
});

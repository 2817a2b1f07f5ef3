import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { persistReducer, type WebStorage } from 'redux-persist';
import loaderSettings from '@/core/config/loaderSettingsReducer';
import remoteConfig from '@/core/config/remoteConfigSlice';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import auth from '@/core/session/authReducer';
import common from '@/core/store/commonSlice';
import { joinReducers } from '@/core/store/joinReducers';
import type { RootState } from '@/core/store/rootState';
import { REMOTE_CONFIG_RECORD, readPatiently } from '@/core/store/savedRecords';
import catalog from '@/features/catalogue/catalogSlice';
import cycleCount from '@/features/cycle-count/cycleCountSlice';
import handover from '@/features/handover/handoverReducer';
import inwarding from '@/features/inwarding/inwardingSlice';
import prUpload from '@/features/item-qc/purchase-return/prUploadReducer';
import handoverSlot from '@/features/order-completion/handoverSlotSlice';
import currentOrder from '@/features/order-completion/summary/currentOrderSlice';
import orderHistory from '@/features/order-history/orderHistorySlice';
import scanState from '@/features/order-picking/scanStateSlice';
import pickerHome from '@/features/picking-home/pickerHomeSlice';
import putAway from '@/features/putaway/putAwayReducer';
import replenishment from '@/features/replenishment/replenishmentSlice';
import rtv from '@/features/return-to-vendor/rtvSlice';
import itemReviews from '@/features/reviews/itemReviewsReducer';
import salesReturn from '@/features/sales-return/salesReturnSlice';
import flexHandler from '@/navigation/alerts/flexHandlerSlice';
import stressHandler from '@/navigation/alerts/stressHandlerSlice';
import mavloSdk from '@/navigation/training/mavloSdkSlice';
import packaging from '@/orders/packaging/packagingSlice';
import orders from '@/orders/pickingSlice';
import { keyValueStore } from '@/platform/keyValueStore';
import jobs from '@/task-service/jobs/jobsReducer';
import jobTasks from '@/task-service/jobTasksReducer';
import rackManagement from '@/task-service/racks/rackManagementReducer';

const storage: WebStorage = {
  // Tried several times: a record that can't be read starts anew, and the next change then overwrites it.
  getItem: (key) => readPatiently(() => keyValueStore.getItem(key)),
  setItem: keyValueStore.setItem,
  removeItem: keyValueStore.removeItem,
};

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Drops a saved field that isn't the list or record that its readers expect, so that it begins anew. */
const takeSaved = <State extends object>(saved: object, fresh: State): State => {
  const initial = new Map<string, unknown>(Object.entries(fresh));
  const fits = ([name, value]: [string, unknown]) => {
    const held = initial.get(name);
    return !isRecord(held) || (isRecord(value) && Array.isArray(value) === Array.isArray(held));
  };
  return { ...fresh, ...Object.fromEntries(Object.entries(saved).filter(fits)) };
};

/**
 * A part of the state of which the named `fields` are saved on the device, in a record of its own. Changed
 * fields are turned into text one by one, every `throttle` milliseconds. After the last one the whole record
 * is written.
 */
const saved = <State extends object>(
  key: string,
  reducer: Reducer<State, UnknownAction>,
  fields: (keyof State & string)[],
  throttle?: number,
) =>
  persistReducer<State, UnknownAction>(
    {
      key,
      storage,
      whitelist: fields,
      throttle,
      // No time limit: with one, a record that is read slowly would be given up, and then overwritten.
      timeout: 0,
      writeFailHandler: LoggerUtil.logErrorEvent,
      stateReconciler: (saved, _before, state) => takeSaved(saved, state),
    },
    reducer,
  ) as Reducer<State, UnknownAction>;

const parts: { [Part in keyof RootState]: Reducer<RootState[Part], UnknownAction> } = {
  Auth: auth,
  Loader: saved('root', joinReducers<RootState['Loader']>(jobTasks, putAway, loaderSettings), [
    'tasks',
    'ongoingTask',
    'ongoingPutAwayInitialPrimaryLocation',
    'scannedItems',
    'placedItems',
    'skippedItems',
    'safetyStockItems',
    'impressionsCount',
    'inwardingTasks',
    'ongoingInwardingTask',
    'completedInwardingTasks',
    'totalInwardingTaskUnits',
    'totalInwardingCompletedTaskUnits',
    'isInwardingDetailsEditable',
    'qcEditThresholdvalue',
    'allOngoingTasks',
    'acceptedInwardingTasks',
    'unassignTaskPopupGoToHomeCTADelay',
    'persistedStoreId',
    'disableReportItemInPutaway',
    'enabledForPutawayLocationOverride',
    'putAwayDefaultCapacity',
  ]),
  ItemReviewsFlow: saved('item_reviews_flow', itemReviews, [
    'items',
    'ongoingItem',
    'itemsCount',
    'imageUploadIssueCount',
  ]),
  RackManagementFlow: saved('rack_management_flow', rackManagement, ['scannedSku', 'scannedSkuLocations']),
  Jobs: saved('jobs', joinReducers<RootState['Jobs']>(jobs, prUpload), ['jobIds', 'jobHashMap']),
  HandoverFlow: saved('handover', handover, ['orders', 'isAssetScanningRequired']),
  Common: saved('common', common, ['globalComponents', 'appConfig']),
  FirebaseRemoteConfig: saved(REMOTE_CONFIG_RECORD, remoteConfig, [
    'currentAckThreshold',
    'webviewConfig',
    'firebaseConfig',
    'mavloSDKConfig',
    'handoverSlotNativeMigration',
    'postPickingFlowNativeMigration',
    'minAllowedMigrationAppVersion',
  ]),
  Packaging: packaging,
  HandoverSlot: saved('handover_slot', handoverSlot, ['pigeonHole', 'onboardingShownCount']),
  CycleCount: cycleCount,
  FlexHandler: saved('flex_handler', flexHandler, [
    'lastNotificationTime',
    'mfrOrderCount',
    'severity',
    'deCount',
  ]),
  StressHandler: saved('stress_handler', stressHandler, [
    'lastNotificationTime',
    'severity',
    'activePickers',
    'stress',
    'storeServiceable',
  ]),
  Inwarding: saved('inwarding', inwarding, []),
  Picking: saved(
    'picking',
    joinReducers<RootState['Picking']>(orders, pickerHome, scanState, currentOrder, orderHistory),
    [
      'updatedUserInfo',
      'acknowledgedOrderJobId',
      'loginHoursImpressionShown',
      'orderProgramUnlockedImpressionShown',
      'isStoreOpen',
      'storeStatus',
      'gigV3Enabled',
      'ongoingJobs',
      'ongoingPickingJobs',
    ],
    // A long order takes a while to write: the picker sees the changed line first.
    100,
  ),
  MavloSDK: mavloSdk,
  RTV: rtv,
  Replenishment: saved('replenishment', replenishment, ['acknowledgedTaskId']),
  SalesReturn: saved('sales_return', salesReturn, ['savedJob']),
  Catalog: saved('catalog', catalog, ['categories', 'menuStoreId']),
};

export default combineReducers(parts);

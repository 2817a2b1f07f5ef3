import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { PodConfig } from '@/core/config/podConfigTypes';
import type { LoggedInUser } from '@/core/session/authTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import { cloneDeepObject } from '@/core/utils/cloneDeepObject';
import { isSameData, keepUnchangedRecords, setIfChanged } from '@/core/utils/unchangedRecords';
import type { V1PackagingItem } from '@/features/order-completion/types';
import type { AssetIssueRequest, PackagingBag, PackagingLists, PackagingUIType } from './packaging/types';
import { initPickingFlowStore, type PerOrder, type PickingState } from './pickingState';
import {
  type OngoingJob,
  type OngoingJobExtras,
  type OngoingPickingJob,
  OrderDataState,
  type OrderJobGroup,
  type OrderReviewStatus,
  type PickerOrderJob,
  type PickerStoreStatus,
  type PickingItem,
  StoreStatusFlag,
} from './types';

/** Sets the state that an order has just reached, without waiting for the next answer of active jobs. */
const moveOrderTo =
  (reached: OrderDataState) =>
  (state: PickingState, { payload }: PayloadAction<string>) => {
    const order = state.activeJobs.find(({ orderJobId }) => orderJobId === payload);
    if (order) order.state = reached;
  };

const freshPickingJob = (): OngoingPickingJob => ({ items: [], pkgRecommAck: false });

/** This state is saved on the device. The session token must not be: it is kept in protected storage. */
function withoutToken({ tid, ...user }: LoggedInUser): LoggedInUser {
  return user;
}

function pickingJobOf(state: PickingState, orderJobId: string): OngoingPickingJob {
  state.ongoingPickingJobs[orderJobId] ??= freshPickingJob();
  return state.ongoingPickingJobs[orderJobId];
}

function setPickingItems(state: PickingState, orderJobId: string, items: PickingItem[]) {
  const held = original(state)?.ongoingPickingJobs[orderJobId]?.items ?? [];
  pickingJobOf(state, orderJobId).items = keepUnchangedRecords(held, items, (item) => item.itemId);
}

function ongoingJobOf(state: PickingState, orderId: string): OngoingJob {
  state.ongoingJobs[orderId] ??= {};
  return state.ongoingJobs[orderId];
}

function packagingOf(state: PickingState, orderId: string) {
  const job = ongoingJobOf(state, orderId);
  job.packaging ??= {};
  return job.packaging;
}

function setBags(state: PickingState, orderId: string, key: keyof PackagingLists, bags: PackagingBag[]) {
  const held = original(state)?.ongoingJobs[orderId]?.packaging?.[key];
  // The copy drops members whose value is undefined. With them the same bags would look changed.
  const copy = cloneDeepObject(bags);
  if (!isSameData(held, copy)) packagingOf(state, orderId)[key] = copy;
}

interface V1PackagingChange {
  orderId: string;
  item: V1PackagingItem;
}

/** Adds the item to the order's packaging material, or puts it in the place of the old one. */
export function updateV1PackagingInOngoingJobs(
  { orderId, item, oldItem }: V1PackagingChange & { oldItem?: V1PackagingItem },
  ongoingJobs: PerOrder<OngoingJob>,
): PerOrder<OngoingJob> {
  const job = ongoingJobs[orderId];
  const packagingV1 = oldItem
    ? job?.packagingV1?.map((entry) => (entry.barcode === oldItem.barcode ? item : entry))
    : [...(job?.packagingV1 ?? []), item];
  return { ...ongoingJobs, [orderId]: { ...job, packagingV1 } };
}

export function removeV1PackagingFromOngoingjobs(
  { orderId, item }: V1PackagingChange,
  ongoingJobs: PerOrder<OngoingJob>,
): PerOrder<OngoingJob> {
  const job = ongoingJobs[orderId];
  const packagingV1 = job?.packagingV1?.filter((entry) => entry.barcode !== item.barcode);
  return { ...ongoingJobs, [orderId]: { ...job, packagingV1 } };
}

/** Notes that the order may be packed without reusable bags. */
export const setSkipReusableFlowReducerHelper = (
  skipReusablePackaging: Readonly<Record<string, boolean>> | null | undefined,
  orderJobId: string,
): Record<string, boolean> => ({ ...skipReusablePackaging, [orderJobId]: true });

export const pickingFlowSlice = createSlice({
  name: 'Picking',
  initialState: initPickingFlowStore,
  reducers: {
    // The store's configuration and the active jobs
    addPickingConfig: (state, { payload }: PayloadAction<{ data?: PodConfig | null } | null | undefined>) => {
      const config = payload?.data;
      state.gigV3Enabled = config?.GIG_PAYOUT_V3_ENABLED ?? false;
      state.gigV4Enabled = config?.GIG_PAYOUT_V4_ENABLED ?? false;
      state.multiQtyConfirmEnabled = config?.MULTI_QTY_CONFIRMATION_ENABLED ?? false;
      state.ebmFlowDisabled = config?.EBM_FLOW_DISABLED ?? false;
      state.fefoNudgeCount = config?.FEFO_NUDGE_COUNT ?? 0;
    },
    addActiveJobs: (
      state,
      { payload }: PayloadAction<{ orders: PickerOrderJob[]; jobGroups: OrderJobGroup[] }>,
    ) => {
      const held = original(state)?.activeJobs ?? [];
      state.activeJobs = keepUnchangedRecords(held, payload.orders, (order) => order.orderJobId);
      setIfChanged(state, 'jobGroups', payload.jobGroups);
    },
    updateOnGoingJobs: (
      state,
      {
        payload,
      }: PayloadAction<{
        ongoingJobs: PerOrder<OngoingJob>;
        ongoingPickingJobs: PerOrder<OngoingPickingJob>;
        ongoingJobExtras: PerOrder<OngoingJobExtras>;
      }>,
    ) => {
      setIfChanged(state, 'ongoingJobs', payload.ongoingJobs);
      setIfChanged(state, 'ongoingPickingJobs', payload.ongoingPickingJobs);
      setIfChanged(state, 'extraOngoingJobData', payload.ongoingJobExtras);
    },
    updateOrderState: moveOrderTo(OrderDataState.PICKING),
    setOrderPicked: moveOrderTo(OrderDataState.PICKED),
    setOrderNotificationTime: (state, { payload }: PayloadAction<number>) => {
      state.newOrderNotificationTime = payload;
    },

    // User and store
    addUpdatedUserInfo: (state, { payload }: PayloadAction<LoggedInUser | null>) => {
      setIfChanged(state, 'updatedUserInfo', payload && withoutToken(payload));
      state.authorizedToPerformStoreActions = payload?.authorizedToPerformStoreActions ?? false;
    },
    addStoreDetails: (state, { payload }: PayloadAction<PickerStoreStatus | null>) => {
      setIfChanged(state, 'storeStatus', payload);
      state.isStoreOpen = payload?.store_status === StoreStatusFlag.ON;
    },
    addStoreStatus: (state, { payload }: PayloadAction<boolean>) => {
      state.isStoreOpen = payload;
    },

    // Picking progress of an order
    updatePkgRecomAcknowledgement: (
      state,
      { payload }: PayloadAction<{ orderId: string; isAck: boolean }>,
    ) => {
      pickingJobOf(state, payload.orderId).pkgRecommAck = payload.isAck;
    },
    updateOngoingPickingJobItems: (
      state,
      { payload }: PayloadAction<{ currentOrderJobId: string; items: PickingItem[] }>,
    ) => {
      setPickingItems(state, payload.currentOrderJobId, payload.items);
      pickingJobOf(state, payload.currentOrderJobId).pkgRecommAck = true;
    },
    updateEndTimer: (state, { payload }: PayloadAction<{ orderJobId: string; pickerEndTime: number }>) => {
      pickingJobOf(state, payload.orderJobId).pickerEndTime = payload.pickerEndTime;
    },
    updateExpiryNudgeCount: (
      state,
      { payload }: PayloadAction<{ orderId: string; expiredItems: PickingItem[] }>,
    ) => {
      for (const item of state.ongoingPickingJobs[payload.orderId]?.items ?? []) {
        const expired = payload.expiredItems.find(({ itemId }) => itemId === item.itemId);
        if (expired && !item.itemProccessed) {
          item.itemData.expiryNudgeCount = expired.itemData.expiryNudgeCount;
        }
      }
    },
    updateOngoingJobReviewItems: (
      state,
      { payload }: PayloadAction<{ currentOrderJobId: string; items: OrderReviewStatus | null }>,
    ) => {
      const held = original(state)?.extraOngoingJobData[payload.currentOrderJobId];
      if (held && isSameData(held.reviewItems, payload.items)) return;
      state.extraOngoingJobData[payload.currentOrderJobId] = { ...held, reviewItems: payload.items };
    },

    // Packaging and hand-off of an order
    addPackagingData: (
      state,
      {
        payload: { orderId, packaging },
      }: PayloadAction<{
        orderId: string;
        packaging: PackagingLists & { smartPackagingEnabled?: boolean | null };
      }>,
    ) => {
      const entry = packagingOf(state, orderId);
      if (packaging.smartPackagingEnabled) entry.smartPackagingEnabled = true;
      const { packagingRecommendations, packagingInventory } = packaging;
      if (packagingRecommendations)
        setBags(state, orderId, 'packagingRecommendations', packagingRecommendations);
      if (packagingInventory) setBags(state, orderId, 'packagingInventory', packagingInventory);
    },
    addPackagingRecommendations: (
      state,
      { payload }: PayloadAction<{ orderId: string; packaging: PackagingBag[] }>,
    ) => {
      setBags(state, payload.orderId, 'packagingRecommendations', payload.packaging);
    },
    addPackagingInventory: (
      state,
      { payload }: PayloadAction<{ orderId: string; packaging: PackagingBag[] }>,
    ) => {
      setBags(state, payload.orderId, 'packagingInventory', payload.packaging);
    },
    updateCurrentPackaging: (
      state,
      {
        payload,
      }: PayloadAction<{
        orderId: string;
        packagingUIType?: PackagingUIType;
        totalUnits?: number;
        isNoBillEnabled?: boolean;
        hasGiftBags?: boolean;
        isPharmacyOrder?: boolean;
        items?: PickingItem[];
      }>,
    ) => {
      const packaging = packagingOf(state, payload.orderId);
      if (payload.packagingUIType) packaging.packagingUIType = payload.packagingUIType;
      if (payload.totalUnits) packaging.totalUnits = payload.totalUnits;
      if (payload.isNoBillEnabled !== undefined) packaging.isNoBillEnabled = payload.isNoBillEnabled;
      if (payload.hasGiftBags !== undefined) packaging.hasGiftBags = payload.hasGiftBags;
      if (payload.isPharmacyOrder !== undefined) packaging.isPharmacyOrder = payload.isPharmacyOrder;
      setPickingItems(state, payload.orderId, payload.items ?? []);
    },
    setBagsInDoubt: (state, { payload }: PayloadAction<{ orderId: string; bags: AssetIssueRequest[] }>) => {
      packagingOf(state, payload.orderId).bagsInDoubt = payload.bags;
    },
    setSkipReusablePackagingWithOrderId: (state, { payload }: PayloadAction<{ orderId: string }>) => {
      const packaging = packagingOf(state, payload.orderId);
      packaging.skipReusablePackaging = setSkipReusableFlowReducerHelper(
        packaging.skipReusablePackaging,
        payload.orderId,
      );
    },
    setConfirmPackagingCTAPressed: (
      state,
      { payload }: PayloadAction<{ orderId: string; isPackagingCTAPressed: boolean }>,
    ) => {
      ongoingJobOf(state, payload.orderId).isConfirmPackagingCTAClicked = payload.isPackagingCTAPressed;
    },
    setSentForReview: (state, { payload }: PayloadAction<string>) => {
      ongoingJobOf(state, payload).sentForReview = true;
    },
    updatePackagingV1: (
      state,
      { payload }: PayloadAction<V1PackagingChange & { oldItem?: V1PackagingItem }>,
    ) => {
      state.ongoingJobs = updateV1PackagingInOngoingJobs(payload, state.ongoingJobs);
    },
    deleteV1Packaging: (state, { payload }: PayloadAction<V1PackagingChange>) => {
      state.ongoingJobs = removeV1PackagingFromOngoingjobs(payload, state.ongoingJobs);
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, initPickingFlowStore);
    });
  },
});

export const PickingFlowSliceAction = pickingFlowSlice.actions;
export default pickingFlowSlice.reducer;

import { createLiveValue } from '@/core/store/liveValue';
import { store } from '@/core/store/store';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { ActiveOrderItemState, type PickedBatch, type PickingItem } from '@/orders/types';
import { createOrderItemsOperations } from '../orderItemsService';
import type { EFEFONudgeType } from '../types';

export interface FEFONudge {
  nudgeType: EFEFONudgeType;
  /** The newest batch that the store lists, when the scanned one is newer. */
  data?: { maxExpDate: string; maxPkgDate: string };
}

/** What the picking screen alone needs while it is open. What others need as well is in `ScanState`. */
export interface ScanLoopState {
  /** The line whose units are being counted, with what was gathered while they were scanned. */
  item: PickingItem | null;
  showQuantityConfirmation: boolean;
  /** The units counted so far. The scan that chose the line is the first. */
  quantityForQtyConfirmation: number;
  /** The units counted one by one in an external pharmacy order. */
  pickedIsnBatches: PickedBatch[];
  showManualEnterModal: boolean;
  variantPopupData: { show: boolean; itemList: PickingItem[] };
  multiQtyInputData: { show: boolean };
  smartPhoneFlowData: { show: boolean };
  nudgeData: FEFONudge | null;
}

const NOTHING_CHOSEN = {
  item: null,
  showQuantityConfirmation: false,
  quantityForQtyConfirmation: 1,
  pickedIsnBatches: [],
  multiQtyInputData: { show: false },
  smartPhoneFlowData: { show: false },
} satisfies Partial<ScanLoopState>;

const NO_VARIANTS: ScanLoopState['variantPopupData'] = { show: false, itemList: [] };

/** The state of one order's picking screen, read as it is now and not as it was when last drawn. */
export function createScanContext(orderJobId: string) {
  const state = createLiveValue<ScanLoopState>({
    ...NOTHING_CHOSEN,
    showManualEnterModal: false,
    variantPopupData: NO_VARIANTS,
    nudgeData: null,
  });
  const order = createOrderItemsOperations(orderJobId);
  const { getItems } = order;

  const change = (part: Partial<ScanLoopState>) => state.set({ ...state.get(), ...part });

  return {
    orderJobId,
    order,
    getItems,
    change,
    getState: state.get,
    subscribe: state.subscribe,

    isExternalPharmaOrder: () =>
      orderByOrderIdSelector(store.getState(), orderJobId)?.metadata?.externalPharmaOrder === true,

    /** The chosen line. A manager's decision may have changed its quantities since, or closed it. */
    getSelectedItem(): PickingItem | null {
      const { item } = state.get();
      if (!item) return null;
      const line = getItems().find(({ itemId }) => itemId === item.itemId);
      if (line?.state !== ActiveOrderItemState.INIT) return null;
      const { quantity, availableQuantity, activeQuantity, orgQuantity } = line.itemData;
      return {
        ...item,
        itemData: { ...item.itemData, quantity, availableQuantity, activeQuantity, orgQuantity },
      };
    },

    deselect() {
      change(NOTHING_CHOSEN);
      order.setScanEnabled(true);
    },

    closeVariants() {
      change({ variantPopupData: NO_VARIANTS });
      order.setScanEnabled(true);
    },
  };
}

export type ScanContext = ReturnType<typeof createScanContext>;

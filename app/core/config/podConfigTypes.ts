import type { StoreFloorConfig } from '@/core/utils/floorUtils';
/**
 * Settings of the photos of signed purchase returns. If a store has some of them, the others stay absent. A
 * store without any gets `DEFAULT_PR_UPLOAD_CONFIG`.
 */
export interface PRUploadConfig {
  imageLimit?: number;
  /** Largest photo in KB. */
  imageSize?: number;
  enabledForPrUpload?: boolean;
}

/** The store's switches and limits, as the back end keeps them. `POD_CONFIG_<store id>` holds JSON text. */
export interface PodConfig {
  [podConfigOfStore: `POD_CONFIG_${string}`]: string | null | undefined;
  QC_EDIT_THRESHOLD?: number | string | null;
  TASK_UNASSIGN_CTA_DELAY?: number | string | null;
  DEFAULT_BIN_CAPACITY?: number | null;
  ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE?: boolean | null;
  DISABLE_REPORT_ITEM_IN_PUTAWAY?: boolean | null;
  STORE_FLOOR_CONFIG?: StoreFloorConfig | null;
  ASSET_SCANNING_ENABLED?: boolean | null;
  MAVLO_ANNOUNCEMENT_ENABLED?: boolean | null;
  ENABLED_FOR_CYCLE_COUNT_V0?: boolean | null;
  ENABLED_FOR_BATCH_CYCLE_COUNT?: boolean | null;
  /** JSON text of upload settings. */
  FILE_UPLOAD_CONFIG?: string | null;
  RTV_INVOICE_GENERATED_SCREEN_TIMER_MS?: number | null;
  GIG_PAYOUT_V3_ENABLED?: boolean | null;
  GIG_PAYOUT_V4_ENABLED?: boolean | null;
  FEFO_NUDGE_COUNT?: number | null;
  MULTI_QTY_CONFIRMATION_ENABLED?: boolean | null;
  EBM_FLOW_DISABLED?: boolean | null;
  GIFTING_CAMPAIGN_ENABLED?: boolean | null;
  PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED?: boolean | null;
  SIDEBAR_UX_V2_ENABLED?: boolean | null;
  EQUIPMENT_ID_CAPTURE_ENABLED?: boolean | null;
}

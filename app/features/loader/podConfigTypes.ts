export interface StoreFloor {
  level: number;
  name: string;
}

export interface StoreFloorConfig {
  multi_floor: boolean;
  floor_details?: { floors: StoreFloor[] };
}

/** Settings of the photos of signed purchase returns. Keys that the pod leaves out stay absent. */
export interface PRUploadConfig {
  imageLimit?: number;
  /** Largest photo in KB. */
  imageSize?: number;
  enabledForPrUpload?: boolean;
}

/** The pod's switches and limits, as the back end keeps them. `POD_CONFIG_<store id>` holds JSON text. */
export interface PodConfig {
  [podConfigOfStore: `POD_CONFIG_${string}`]: string | undefined;
  QC_EDIT_THRESHOLD?: number | string;
  TASK_UNASSIGN_CTA_DELAY?: number | string;
  DEFAULT_BIN_CAPACITY?: number;
  ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE?: boolean;
  DISABLE_REPORT_ITEM_IN_PUTAWAY?: boolean;
  STORE_FLOOR_CONFIG?: StoreFloorConfig;
  ASSET_SCANNING_ENABLED?: boolean;
  MAVLO_ANNOUNCEMENT_ENABLED?: boolean;
  ENABLED_FOR_CYCLE_COUNT_V0?: boolean;
  ENABLED_FOR_BATCH_CYCLE_COUNT?: boolean;
  /** JSON text of upload settings. */
  FILE_UPLOAD_CONFIG?: string;
  RTV_INVOICE_GENERATED_SCREEN_TIMER_MS?: number;
  GIG_PAYOUT_V3_ENABLED?: boolean;
  GIG_PAYOUT_V4_ENABLED?: boolean;
  FEFO_NUDGE_COUNT?: number;
  MULTI_QTY_CONFIRMATION_ENABLED?: boolean;
  EBM_FLOW_DISABLED?: boolean;
  GIFTING_CAMPAIGN_ENABLED?: boolean;
  PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED?: boolean;
  SIDEBAR_UX_V2_ENABLED?: boolean;
  EQUIPMENT_ID_CAPTURE_ENABLED?: boolean;
}

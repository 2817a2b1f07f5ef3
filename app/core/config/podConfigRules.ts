import { StoreCPConfig } from '@/core/config/constants';
import {
  DEAFULT_DISABLE_REPORT_PUTAWAY,
  DEFAULT_BIN_CAPACITY,
  DEFAULT_EDITABLE_FLAG_QC,
  DEFAULT_MRP_THRESHOLD_FLAG,
  DEFAULT_STORE_FLOOR_CONFIG,
  ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE,
} from '@/core/config/loaderSettingsReducer';
import { safeJsonParse, safeStringify } from '@/core/utils/jsonUtils';
import { type Received, withoutNulls } from '@/core/utils/received';
import { isString } from '@/core/utils/valueChecks';
import { DEFAULT_PR_UPLOAD_CONFIG } from '@/task-service/jobs/jobsReducer';
import type { PodConfig, PRUploadConfig } from './podConfigTypes';

/** One entry of the store's configuration. Some entries hold a record as JSON text: that is parsed. */
export function getConfigData<T = unknown>(
  key: string,
  body: { data?: object | null } | null | undefined,
): Received<T> | null {
  const entries: Record<string, unknown> = { ...body?.data };
  const entry = entries[key];
  return safeJsonParse<T>(isString(entry) ? entry : safeStringify(entry));
}

/** Photo upload settings of one kind of job. */
export interface FileUploadConfig {
  imageSize?: number;
  imageLimit?: number;
  enabledForPrUpload?: boolean;
  enabledForGatepass?: boolean;
}

export function getFileUploadConfig(kind: string, settings: Received<FileUploadConfig> | null | undefined) {
  const { imageSize, imageLimit, enabledForPrUpload, enabledForGatepass } = withoutNulls(settings);
  const config: FileUploadConfig = {};
  if (imageSize) config.imageSize = imageSize;
  if (imageLimit) config.imageLimit = imageLimit;
  if (kind === StoreCPConfig.GRN_JOB) config.enabledForPrUpload = enabledForPrUpload;
  if (kind === StoreCPConfig.HANDLER) config.enabledForGatepass = enabledForGatepass;
  return config;
}

interface StoreConfig {
  config?: { qc?: { detailsEditable?: boolean } };
}

/** The loaders' settings from the store's configuration, with defaults for the keys that it lacks. */
export function getLoaderConfig(data: PodConfig, storeId: string) {
  const qc = getConfigData<StoreConfig>(`POD_CONFIG_${storeId}`, { data })?.config?.qc;
  // In these three, `null` is a value that the store has set, not a gap: the default doesn't replace it.
  const {
    DEFAULT_BIN_CAPACITY: putAwayDefaultCapacity = DEFAULT_BIN_CAPACITY,
    ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE:
      enabledForPutawayLocationOverride = ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE,
    DISABLE_REPORT_ITEM_IN_PUTAWAY: disableReportItemInPutaway = DEAFULT_DISABLE_REPORT_PUTAWAY,
  } = data;
  return {
    isInwardingDetailsEditable: qc ? (qc.detailsEditable ?? undefined) : DEFAULT_EDITABLE_FLAG_QC,
    qcEditThresholdvalue: Number(data.QC_EDIT_THRESHOLD) || DEFAULT_MRP_THRESHOLD_FLAG,
    unassignTaskPopupGoToHomeCTADelay: Number(data.TASK_UNASSIGN_CTA_DELAY) || 0,
    persistedStoreId: storeId,
    enabledForPutawayLocationOverride: enabledForPutawayLocationOverride ?? false,
    putAwayDefaultCapacity,
    disableReportItemInPutaway: disableReportItemInPutaway ?? false,
    storeFloorConfig: data.STORE_FLOOR_CONFIG || DEFAULT_STORE_FLOOR_CONFIG,
  };
}

export function getPRUploadConfig(data: PodConfig): PRUploadConfig {
  const settings = getConfigData<FileUploadConfig>(StoreCPConfig.FILE_UPLOAD_CONFIG, { data });
  return settings ? getFileUploadConfig(StoreCPConfig.GRN_JOB, settings) : DEFAULT_PR_UPLOAD_CONFIG;
}

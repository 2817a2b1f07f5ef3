import { FontsWeight } from '@/components/theme/fonts';
import { getCdnImageURL } from '@/core/texts/resources';
import { buildConfig } from '@/platform/buildConfig';
import type { InventoryReportBatch, InventoryValues } from './types';

/** The alert about a batch past its cut-off; the fragment `locationId` stands for the location's id. */
export const CX_CUT_OFF_BREACHED_CUSTOM_DESC = [
  { text: 'Complete the audit and', weight: FontsWeight.Normal },
  { text: 'remove', weight: FontsWeight.Bold },
  { text: 'the items from the bin', weight: FontsWeight.Normal },
  { text: 'and', weight: FontsWeight.Normal },
  { text: 'locationId', weight: FontsWeight.Normal },
  { text: 'move', weight: FontsWeight.Bold },
  { text: 'them to the', weight: FontsWeight.Normal },
  { text: 'expired bin', weight: FontsWeight.Bold },
  { text: 'for RTV/Liquidation', weight: FontsWeight.Normal },
];

/** A path on the image CDN. */
export const SUCCESS_HAND_IMG = 'v1689757751/TolvariaAssets/B2B%20Assets/Hand_with_timer.png';

const getStackingPicture = (file: string) =>
  getCdnImageURL(`${buildConfig.IMAGE_CDN_OPERATIONS_FOLDER ?? ''}/${file}`);

/** Pictures of how to place a counted batch in the bin. */
export const BATCH_STACK_IMPRESSION = {
  NEWER_BATCH_IN_BACK_BATCH_1: getStackingPicture('CCB-New%20Batch%20Stack.png?updatedAt=1701783926778'),
  OLDER_BATCH_IN_FRONT_BATCH_2: getStackingPicture('CCB-Old%20Batch%20Stack.png?updatedAt=1701783921233'),
  NEWER_BATCH_IN_BACK_BATCH_2: getStackingPicture('CCB-New%20Batch%20Stack-2.png?updatedAt=1702366854599'),
  OLDER_BATCH_IN_FRONT_BATCH_3_OR_MORE: getStackingPicture(
    'CCB-Older%20Batch%20Stack.png?updatedAt=1701783916122',
  ),
  NONE: '',
};

// Milliseconds.
export const CC_JOBS_POLLING_INTERVAL = 15000;
export const SUCCESS_IMPRESSION_DURATION = 2000;
export const SNACKBAR_DURATION = 3000;
export const ADD_NEW_BATCH_ERROR_TOAST_DURATION = 2000;

export const BATCH_AUDIT_CONFIRM_ICON_HEIGHT = 24;
export const CHEVRON_RIGHT_ICON_HEIGHT = 14;

export const initialSelectedLocation = { jobId: '', locationId: '', jobVersion: -1 };

export const DEFAULT_INVENTORY_VALUES: InventoryValues = { acceptedUnits: '', damagedUnits: '' };

export const DEFAULT_SELECTED_BATCH: Partial<InventoryReportBatch> = {};

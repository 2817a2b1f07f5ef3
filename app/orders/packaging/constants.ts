import { buildConfig } from '@/platform/buildConfig';

export const NAVIGATION_THROTTLE_TIME_MS = 1000;

/** HTTP status of a bag that no handler scanned back in when it was last returned. */
export const WRONG_BAG_SCAN_STATUS = 409;

export const getMediaURL = (path: string) => `${buildConfig.MEDIA_HOST_URL ?? ''}/packaging/${path}`;

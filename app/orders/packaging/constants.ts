import { buildConfig } from '@/platform/buildConfig';

export const NAVIGATION_THROTTLE_TIME_MS = 1000;

/** HTTP status that refuses a bag which no handler has scanned back in since its last order. */
export const WRONG_BAG_SCAN_STATUS = 409;

export const getMediaURL = (path: string) => `${buildConfig.MEDIA_HOST_URL ?? ''}/packaging/${path}`;

import { buildConfig } from '@/platform/buildConfig';

export const NAVIGATION_THROTTLE_TIME_MS = 1000;

export const getMediaURL = (path: string) => `${buildConfig.MEDIA_HOST_URL ?? ''}/packaging/${path}`;

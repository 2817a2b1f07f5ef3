import { useEffect, useState } from 'react';
import { getDeviceDetails } from '@/core/config/constants';
import { attempt } from '@/core/logging/attempt';
import { buildConfig } from '@/platform/buildConfig';
import { scriptUpdates } from '@/platform/scriptUpdates';

/** The label of the script update that is running; null without one. */
export const getOTAVersion = async () => attempt(scriptUpdates.running)?.label || null;

/** The app's version, with the running script update's label behind it. */
export function useOTAVersion() {
  const [appVersion, setAppVersion] = useState(() => getDeviceDetails().appVersion);
  useEffect(() => {
    let isMounted = true;
    getOTAVersion().then((label) => {
      if (label && isMounted) setAppVersion(`${getDeviceDetails().appVersion}.${label.replace('v', '')}`);
    });
    return () => {
      isMounted = false;
    };
  }, []);
  return { appVersion };
}

const PRE_PRODUCTION = 'beta.';
const STAGES = ['d1.', 'kesrol.', 'apptest.'];

/** Tells testers which back end the build works against; production shows nothing. */
export function getBuildType(pickerServiceBaseUrl: string) {
  if (pickerServiceBaseUrl === buildConfig.PRODUCTION_BASE_URL) return '';
  if (pickerServiceBaseUrl.includes(PRE_PRODUCTION)) return '[PreProd Build]';
  if (STAGES.some((stage) => pickerServiceBaseUrl.includes(stage))) return '[Stage Build]';
  return '[Dev Build]';
}

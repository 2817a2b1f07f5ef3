import { useCallback, useState } from 'react';
import { getManufacturerName } from '@/core/config/constants';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { askFor } from '@/core/session/shiftNeeds';
import type { RootState } from '@/core/store/store';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { useRunOnce } from '@/core/utils/timerHooks';
import { finishDeferredCleanup, getDeferredCleanupScript } from '@/core/webview/webViewBridge';
import type { PageIdentity } from './pageIdentity';

const selectIdentity = ({ Auth, Picking, FirebaseRemoteConfig }: RootState): PageIdentity => ({
  tid: Auth.tid,
  isAuthorizedToPerformStoreActions: Auth.user?.authorizedToPerformStoreActions ?? null,
  userRole: Auth.userRole,
  storeId: Auth.storeId,
  userStoresInfo: Auth.storeInfo,
  user: Auth.user,
  storeStatus: Picking.storeStatus,
  handoverSlotNativeMigration: FirebaseRemoteConfig.handoverSlotNativeMigration,
  postPickingFlowNativeMigration: FirebaseRemoteConfig.postPickingFlowNativeMigration,
});

/** What must be known before the page can be asked for. */
interface Preparation {
  manufacturer: string;
  /** The script that deletes the previous worker's data from the page's storage; empty when there is none. */
  cleanup: string;
}

async function prepare(): Promise<Preparation> {
  const [manufacturer = '', cleanup = ''] = await Promise.all([
    getManufacturerName(),
    getDeferredCleanupScript().catch(LoggerUtil.logErrorEvent),
    // The page is told these settings when it opens, so they must be known by then.
    askFor('storeDetails'),
    askFor('remoteConfig'),
  ]);
  return { manufacturer, cleanup: cleanup ?? '' };
}

export function useWebViewPickerLoaderController() {
  const dispatch = useDispatchWrapper();
  const identity = useSelectorWrapper(selectIdentity, shallowEqualWrapper());
  const [preparation, setPreparation] = useState<Preparation>();
  const [errorMsg, setErrorMsg] = useState('');

  useRunOnce(() => {
    prepare().then(setPreparation);
  });

  const onCleaned = useCallback(() => {
    setPreparation((known) => known && { ...known, cleanup: '' });
    finishDeferredCleanup().catch(LoggerUtil.logErrorEvent);
  }, []);
  const retry = useCallback(() => setErrorMsg(''), []);

  return { dispatch, identity, preparation, errorMsg, setErrorMsg, onCleaned, retry };
}

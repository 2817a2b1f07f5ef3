import { useCallback } from 'react';
import { useDispatchWrapper, useSelectorWrapper } from '@/components/theme/storeHooks';
import { FirebaseRemoteConfigSliceAction } from '@/core/config/remoteConfigSlice';

export function useForceUpdateViewModel() {
  const dispatch = useDispatchWrapper();
  const forceUpdateConfig = useSelectorWrapper((state) => state.FirebaseRemoteConfig.forceUpdateConfig);
  const currentAckThreshold = useSelectorWrapper((state) => state.FirebaseRemoteConfig.currentAckThreshold);
  const firebaseConfig = useSelectorWrapper((state) => state.FirebaseRemoteConfig.firebaseConfig);
  const increaseCurrentAckThreshold = useCallback(
    () => dispatch(FirebaseRemoteConfigSliceAction.increaseCurrentAckThreshold()),
    [dispatch],
  );
  return { ...forceUpdateConfig, currentAckThreshold, firebaseConfig, increaseCurrentAckThreshold };
}

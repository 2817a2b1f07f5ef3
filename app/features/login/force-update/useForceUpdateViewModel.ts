import { useCallback } from 'react';
import { FirebaseRemoteConfigSliceAction } from '@/core/config/remoteConfigSlice';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';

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

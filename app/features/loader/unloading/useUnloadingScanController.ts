import { useState } from 'react';
import { toggleDrawer, useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { findFloor, type ScannedFloor } from './floorRules';

const POPUP_MS = 3000;

export function useUnloadingScanController() {
  const isFocused = useIsFocusedWrapper();
  const layout = useSelectorWrapper(({ Common }) => Common.appConfig?.STORE_FLOOR_CONFIG);
  const [floor, setFloor] = useState<ScannedFloor | null>(null);
  useTimeout(() => setFloor(null), floor && POPUP_MS);
  return {
    floor,
    isScanning: isFocused && !floor,
    onScanned: (text: string) => setFloor(findFloor(text, layout)),
    onMenu: toggleDrawer,
  };
}

import { useEffect, useState } from 'react';
import { appState } from '@/platform/appState';

const isInBackground = (state: string) => state !== 'active';

export function useIsAppInBackground() {
  const [isAppInBackground, setAppInBackground] = useState(() => isInBackground(appState.current()));
  useEffect(() => {
    const subscription = appState.addListener((state) => setAppInBackground(isInBackground(state)));
    return () => subscription.remove();
  }, []);
  return isAppInBackground;
}

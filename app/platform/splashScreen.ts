import * as SplashScreen from 'expo-splash-screen';
import { errorMonitor } from './errorMonitor';

export const keepSplashScreen = () =>
  void SplashScreen.preventAutoHideAsync().catch(errorMonitor.captureException);
export const hideSplashScreen = () => void SplashScreen.hideAsync().catch(errorMonitor.captureException);

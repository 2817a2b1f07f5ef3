import * as SplashScreen from 'expo-splash-screen';

const report = (error: unknown) => console.warn('Splash screen', error);

export const keepSplashScreen = () => void SplashScreen.preventAutoHideAsync().catch(report);
export const hideSplashScreen = () => void SplashScreen.hideAsync().catch(report);

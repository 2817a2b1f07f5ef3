import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { useFontsReady } from '@/components/theme/fonts';
import { StatusBarGround } from '@/components/theme/LightStatusBar';
import { useRunOnce } from '@/components/theme/timerHooks';
import { NavContainer } from '@/core/navigation/NavContainer';
import { onFirebaseMessage } from '@/navigation/notifications/pushMessages';
import { ErrorBoundary } from '@/navigation/shell/ErrorBoundary';
import { onForegroundMessage } from '@/platform/pushMessages';
import { persistor, store } from './appStore';

/** The root view of the working app. */
export function App() {
  const areFontsReady = useFontsReady();
  useRunOnce(() => onForegroundMessage(onFirebaseMessage));
  return (
    <GestureHandlerRootView style={styles.fill}>
      <ErrorBoundary>
        <Provider store={store}>
          <PersistGate persistor={persistor}>
            <StatusBar animated backgroundColor={Colors.DarkBlue} barStyle="light-content" />
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              {/* Android draws the app below its own bars, whose colour is then the app's. */}
              <SafeAreaView style={[styles.fill, styles.bars]}>
                <SafeAreaProvider>
                  <StatusBarGround />
                  {areFontsReady && <NavContainer />}
                  <BottomSnackBarHost />
                </SafeAreaProvider>
              </SafeAreaView>
            </SafeAreaProvider>
          </PersistGate>
        </Provider>
      </ErrorBoundary>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bars: { backgroundColor: Colors.DarkBlue },
});

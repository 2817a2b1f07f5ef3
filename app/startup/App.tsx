import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { StatusBarGround } from '@/components/theme/LightStatusBar';
import { ErrorBoundary } from '@/navigation/shell/ErrorBoundary';
import { PressGuard } from '@/platform/PressGuard';
import { SystemBars } from '@/platform/SystemBars';
import { WindowContent } from '@/platform/WindowContent';
import { persistor, store } from './appStore';
import { NavContainer } from './NavContainer';

/** The root view of the working app. */
export function App() {
  return (
    <GestureHandlerRootView style={styles.window}>
      <PressGuard>
        <SystemBars>
          <WindowContent>
            <ErrorBoundary>
              <Provider store={store}>
                <PersistGate persistor={persistor}>
                  <StatusBar animated backgroundColor={Colors.DarkBlue} barStyle="light-content" />
                  <StatusBarGround />
                  <NavContainer />
                  <BottomSnackBarHost />
                </PersistGate>
              </Provider>
            </ErrorBoundary>
          </WindowContent>
        </SystemBars>
      </PressGuard>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  // Android draws the app behind the system's bars, which show this colour unless a screen sets another.
  window: { backgroundColor: Colors.DarkBlue, flex: 1 },
});

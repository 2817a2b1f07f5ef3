import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { createLiveValue, useLiveValue } from '@/core/store/liveValue';

const ground = createLiveValue<string | undefined>(undefined);

/** The light colour that the screen in front has given the status bar, if any. */
export const useStatusBarGround = () => useLiveValue(ground);

/** Gives the status bar dark signs on a light colour while the calling screen is in front. */
export function LightStatusBar({ color }: { color: string }) {
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (!isFocused) return;
    ground.set(color);
    return () => ground.set(undefined);
  }, [isFocused, color]);
  return isFocused ? <StatusBar animated backgroundColor={color} barStyle="dark-content" /> : null;
}

/** What lies behind the device's status bar, above the screens. The app mounts it once. */
export function StatusBarGround() {
  const backgroundColor = useStatusBarGround();
  return backgroundColor ? <View style={[styles.ground, { backgroundColor }]} /> : null;
}

const SPACE = 100;

const styles = StyleSheet.create({
  ground: { height: SPACE, left: 0, position: 'absolute', right: 0, top: -SPACE },
});

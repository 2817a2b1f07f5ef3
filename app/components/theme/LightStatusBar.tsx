import { useEffect, useSyncExternalStore } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';

let ground: string | undefined;
const listeners = new Set<() => void>();

function changeGround(color?: string) {
  ground = color;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** The light colour that the screen in front has given the status bar, if any. */
export const useStatusBarGround = () => useSyncExternalStore(subscribe, () => ground);

/** Gives the status bar dark signs on a light colour while the calling screen is in front. */
export function LightStatusBar({ color }: { color: string }) {
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (!isFocused) return;
    changeGround(color);
    return () => changeGround();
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

import { type ReactNode, useContext, useState, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { NO_BARS, SystemBarsContext } from './systemBarsContext';

function onKeyboardChange(listener: () => void) {
  const shown = Keyboard.addListener('keyboardDidShow', listener);
  const hidden = Keyboard.addListener('keyboardDidHide', listener);
  return () => {
    shown.remove();
    hidden.remove();
  };
}

/** The keyboard's upper edge. Its reported height is of no use: what that includes depends on the Android version. */
const getKeyboardTop = () => Keyboard.metrics()?.screenY ?? Number.POSITIVE_INFINITY;

interface WindowContentProps {
  /** The content's ground. What lies behind the bars is left to shine through. */
  backgroundColor?: string;
  children: ReactNode;
}

/**
 * Keeps a window's content clear of the system's bars and of the keyboard. Android draws every window from edge
 * to edge and shrinks none, so each has this once and no screen makes room by itself. A scroll view that gets
 * shorter by it keeps its focused field in sight.
 */
export function WindowContent({ backgroundColor, children }: WindowContentProps) {
  const bars = useContext(SystemBarsContext);
  const keyboardTop = useSyncExternalStore(onKeyboardChange, getKeyboardTop);
  const [height, setHeight] = useState(0);
  const room = {
    marginTop: bars.top,
    marginRight: bars.right,
    // The keyboard covers the navigation bar, so only the higher of the two needs room.
    marginBottom: Math.max(bars.bottom, height - keyboardTop),
    marginLeft: bars.left,
  };
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.fill}>
      <View style={[styles.fill, room, { backgroundColor }]}>
        {/* Without this the navigators would make room for the bars a second time. */}
        <SafeAreaInsetsContext value={NO_BARS}>{children}</SafeAreaInsetsContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

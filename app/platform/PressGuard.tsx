import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { isOnePlace, isStray, onScrolled, onUntaken } from './strayPress';

/** The longest time between the two touches of a double press. */
const DOUBLE_PRESS_MS = 500;

let last = { timestamp: 0, pageX: 0, pageY: 0 };

function onTouch(event: GestureResponderEvent) {
  const { timestamp, pageX, pageY } = event.nativeEvent;
  const touch = { timestamp, pageX, pageY };
  const isRepeated = timestamp - last.timestamp < DOUBLE_PRESS_MS && isOnePlace(touch, last);
  last = touch;
  // No control hears of it then. The system still scrolls with it.
  if (isStray(event.target, touch, isRepeated)) event.stopPropagation();
  return false;
}

/** Lies around the app, and so hears of every touch before the controls do, also of those in a modal window. */
export const PressGuard = ({ children }: { children: ReactNode }) => (
  <View
    onStartShouldSetResponder={onUntaken}
    onStartShouldSetResponderCapture={onTouch}
    onTouchCancel={onScrolled}
    style={styles.fill}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });

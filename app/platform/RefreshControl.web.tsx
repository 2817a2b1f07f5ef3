import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';

/** How far the finger pulls before it counts. */
const PULL = 64;

const isAtTop = (target: unknown) => {
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
};

interface Props extends Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'testID'> {
  /** The scrolling view, which wraps itself in its control. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A browser has no pull to refresh of its own for a list inside a page. */
export function RefreshControl({ refreshing, onRefresh, testID, children, style }: Props) {
  const start = useRef<number | null>(null);
  const [isPulled, setIsPulled] = useState(false);
  const onTouchStart = ({ nativeEvent }: GestureResponderEvent) => {
    start.current = isAtTop(nativeEvent.target) ? nativeEvent.pageY : null;
  };
  const onTouchMove = ({ nativeEvent }: GestureResponderEvent) => {
    setIsPulled(start.current !== null && nativeEvent.pageY - start.current > PULL);
  };
  const onTouchEnd = () => {
    if (isPulled && !refreshing) onRefresh?.();
    setIsPulled(false);
  };
  return (
    <View
      onTouchCancel={() => setIsPulled(false)}
      onTouchEnd={onTouchEnd}
      onTouchMove={onTouchMove}
      onTouchStart={onTouchStart}
      style={[styles.frame, style]}
      testID={testID}
    >
      {children}
      {(refreshing || isPulled) && (
        <View style={styles.disc}>
          <ActivityIndicator color={Colors.Orange} size="small" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the scrolling view itself would be: a list draws what fits into it.
  frame: { flexGrow: 1, flexShrink: 1 },
  disc: {
    alignSelf: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 20,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.35)',
    padding: 10,
    pointerEvents: 'none',
    position: 'absolute',
    top: 12,
  },
});

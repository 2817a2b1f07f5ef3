import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

/** How many pixels the finger, or the mouse, must pull. */
const PULL = 64;

const heightOf = (event: MouseEvent | TouchEvent) =>
  ('touches' in event ? event.touches[0]?.pageY : event.pageY) ?? 0;

function isAtTop(target: EventTarget | null) {
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

/** Letting go of the mouse after a pull clicks on what lies under it, which nobody meant. */
const preventClick = () => {
  const stop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }));
};

function usePull(isEnabled: boolean, onPull?: () => void) {
  const frame = useRef<View>(null);
  const pull = useRef(onPull);
  pull.current = onPull;
  const [isPulled, setIsPulled] = useState(false);

  useEffect(() => {
    const element: unknown = frame.current;
    if (!isEnabled || !(element instanceof HTMLElement)) return;
    let start: number | null = null;
    let isFarEnough = false;
    const begin = (event: MouseEvent | TouchEvent) => {
      start = isAtTop(event.target) ? heightOf(event) : null;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      isFarEnough = start !== null && heightOf(event) - start > PULL;
      setIsPulled(isFarEnough);
    };
    const end = (event: MouseEvent | TouchEvent) => {
      if (isFarEnough) pull.current?.();
      if (isFarEnough && event.type === 'mouseup') preventClick();
      start = null;
      isFarEnough = false;
      setIsPulled(false);
    };
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    for (const name of ['mousedown', 'touchstart'] as const) element.addEventListener(name, begin, options);
    for (const name of ['mousemove', 'touchmove'] as const) element.addEventListener(name, move, options);
    for (const name of ['mouseup', 'touchend'] as const) element.addEventListener(name, end, options);
    return () => {
      listening.abort();
      setIsPulled(false);
    };
  }, [isEnabled]);

  return { frame, isPulled };
}

interface Props extends Pick<RefreshControlProps, 'enabled' | 'refreshing' | 'onRefresh' | 'testID'> {
  /** The scrolling view, which wraps itself in its control. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A browser has no pull to refresh of its own for a list inside a page. */
export function RefreshControl({ enabled = true, refreshing, onRefresh, testID, children, style }: Props) {
  const { frame, isPulled } = usePull(enabled, refreshing ? undefined : onRefresh);
  return (
    <View ref={frame} style={[styles.frame, style]} testID={testID}>
      {children}
      {(refreshing || isPulled) && (
        <View style={styles.disc}>
          <ActivityIndicator color="#f67d1b" size="small" />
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
    backgroundColor: '#fff',
    borderRadius: 20,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.35)',
    padding: 10,
    pointerEvents: 'none',
    position: 'absolute',
    top: 12,
  },
});

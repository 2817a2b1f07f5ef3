import { useEffect, useId, useRef } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { Features } from '@/core/config/constants';
import { createLiveValue, useLiveValue } from '@/core/store/liveValue';
import { Colors } from './colors';
import { Fonts } from './fonts';
import { useToastPlace } from './toastPlace';

const DEFAULT_DURATION_IN_MS = 10000;
const ENTRY_IN_MS = 200;

interface Toast {
  text: string;
  backgroundColor: string;
}

interface ToastState {
  toast: Toast | undefined;
  /** Ids of the mounted hosts. A modal window covers the app's, so it has its own. The last one draws. */
  hosts: readonly string[];
}

const state = createLiveValue<ToastState>({ toast: undefined, hosts: [] });
let hiding: ReturnType<typeof setTimeout> | undefined;

const change = (part: Partial<ToastState>) => state.set({ ...state.get(), ...part });

/** Shows a short message low on whatever screen is open, above its buttons. It replaces the one shown. */
export function BottomSnackBar(text?: string, duration?: number, backgroundColor?: string) {
  if (!text) return;
  clearTimeout(hiding);
  change({ toast: { text, backgroundColor: backgroundColor || Colors.DarkBlue } });
  hiding = setTimeout(hideBottomSnackBar, duration || DEFAULT_DURATION_IN_MS);
}

/** For a message that has stopped being true before its time is over. */
export function hideBottomSnackBar() {
  clearTimeout(hiding);
  change({ toast: undefined });
}

/** The message in sight, to be passed to `takeBack` later. */
export const getShownMessage = (): object | undefined => state.get().toast;

/** Hides this message, but none that has taken its place. */
export function takeBack(message?: object) {
  if (message && message === state.get().toast) hideBottomSnackBar();
}

export function BottomSnackBarHost() {
  const id = useId();
  const { toast, hosts } = useLiveValue(state);
  useEffect(() => {
    change({ hosts: [...state.get().hosts, id] });
    return () => change({ hosts: state.get().hosts.filter((host) => host !== id) });
  }, [id]);
  return toast && hosts.at(-1) === id ? <Bar {...toast} /> : null;
}

function Bar({ text, backgroundColor }: Toast) {
  const { area, bar, bottom } = useToastPlace();
  const entry = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(entry, {
      toValue: 1,
      duration: ENTRY_IN_MS,
      useNativeDriver: Features.isNativeDriverSupported(),
    }).start();
  }, [entry]);
  const translateY = entry.interpolate({ inputRange: [0, 1], outputRange: [8, 0] });
  return (
    <View ref={area} style={styles.area}>
      <Animated.View
        ref={bar}
        accessibilityLiveRegion="assertive"
        accessibilityRole="alert"
        style={[styles.bar, { backgroundColor, bottom, opacity: entry, transform: [{ translateY }] }]}
      >
        <Text numberOfLines={5} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The worker can press what the message covers.
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 100 },
  bar: {
    // Keeps the bar apart from screens as dark as itself.
    borderColor: Colors.OTP_BOX_BORDER,
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
    left: 8,
    paddingHorizontal: 16,
    paddingVertical: 14,
    position: 'absolute',
    right: 8,
  },
  text: { color: Colors.WHITE, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Normal, lineHeight: 20 },
});

import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { DoneIcon } from '@/components/theme/icons';
import { Features } from '@/core/config/constants';
import { useTimeout } from '@/core/utils/timerHooks';
import { DEFAULT_TOAST_DURATION } from '../constants';

export interface ToastConfig {
  msg: string;
  showIcon: boolean;
}

export const DEFAULT_TOAST_CONFIG: ToastConfig = { msg: '', showIcon: false };

interface ToastWithIconProps extends ToastConfig {
  Icon?: ReactNode;
  /** Milliseconds. */
  duration?: number;
  resetToast: (toast: ToastConfig) => void;
  customContainerStyles?: StyleProp<ViewStyle>;
}

/** A short message that takes itself away. */
export const ToastWithIcon = (props: ToastWithIconProps) => (props.msg ? <Bar {...props} /> : null);

const FADE_IN_MS = 250;

function Bar({
  msg,
  showIcon,
  Icon = <DoneIcon height={18} width={18} />,
  duration = DEFAULT_TOAST_DURATION,
  resetToast,
  customContainerStyles,
}: ToastWithIconProps) {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const useNativeDriver = Features.isNativeDriverSupported();
    Animated.timing(opacity, { toValue: 1, duration: FADE_IN_MS, useNativeDriver }).start();
  }, [opacity]);
  useTimeout(() => resetToast(DEFAULT_TOAST_CONFIG), duration);

  return (
    <Animated.View accessibilityLiveRegion="polite" style={[customContainerStyles, styles.bar, { opacity }]}>
      {showIcon && (
        <View style={styles.icon} testID="tstToastIcon">
          {Icon}
        </View>
      )}
      <Text style={styles.text} testID="tstToastTxt">
        {msg}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: Colors.GREY_78,
    borderRadius: 4,
    flexDirection: 'row',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  icon: { height: 18, marginRight: 8, width: 18 },
  text: { color: Colors.GREY_F5, flexShrink: 1, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Small },
});

import { useState } from 'react';
import { Animated, Easing, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { useProgress } from '@/components/reusable/animations';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { useTimeout } from '@/core/utils/timerHooks';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { TEST_IDS } from '../testIds';

const { CONFIRMING_SMALL, CONFIRM_SMALL } = PACKAGING_TEXTS.TEXTS;

interface ProgressButtonProps {
  /** How long the button fills up before it takes a press, in ms. */
  duration: number;
  onClick: () => void;
  isLoading?: boolean;
}

/** Gives the worker time to read before the press. */
export function ProgressButton({ duration, onClick, isLoading = false }: ProgressButtonProps) {
  const [isReady, setReady] = useState(false);
  useTimeout(() => setReady(true), duration);
  const progress = useProgress(true, { upInMs: duration, easing: Easing.linear });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={isLoading}
      disabled={!isReady || isLoading}
      onPress={onClick}
      style={styles.button}
      testID={TEST_IDS.GIFT_BAG_PROGRESS_BUTTON}
    >
      <Animated.View style={[styles.bar, { transform: [{ scaleX: progress }] }]} />
      <Text style={styles.title}>{isLoading ? CONFIRMING_SMALL : CONFIRM_SMALL}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.DarkBlue,
    borderRadius: 12,
    height: 52,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  bar: { ...StyleSheet.absoluteFill, backgroundColor: Colors.Orange, transformOrigin: 'left' },
  title: { ...typographyStyles.normalTextBold, color: Colors.WHITE },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { CloseIcon } from '@/components/theme/icons';
import { TEST_IDS } from '../testIds';

interface NudgePageProps {
  onClose: () => void;
  /** What lies behind the sheet. */
  background?: ReactNode;
  sheetStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Reminds the worker of something before the order goes on. */
export const NudgePage = ({ onClose, background, sheetStyle, children }: NudgePageProps) => (
  <View style={styles.page}>
    {background}
    <TouchableOpacity
      accessibilityLabel="Close"
      accessibilityRole="button"
      onPress={onClose}
      style={styles.close}
      testID={TEST_IDS.GIFT_BAG_CLOSE}
    >
      <CloseIcon color={Colors.WHITE} height={16} width={16} />
    </TouchableOpacity>
    <View style={[styles.sheet, sheetStyle]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, flex: 1, justifyContent: 'flex-end' },
  close: {
    alignItems: 'center',
    backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND,
    borderRadius: 24,
    height: 48,
    justifyContent: 'center',
    left: 8,
    position: 'absolute',
    top: 8,
    width: 48,
  },
  sheet: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    padding: 20,
  },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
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
    <CloseButton
      color={Colors.WHITE}
      onPress={onClose}
      size={16}
      style={styles.close}
      testID={TEST_IDS.GIFT_BAG_CLOSE}
    />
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

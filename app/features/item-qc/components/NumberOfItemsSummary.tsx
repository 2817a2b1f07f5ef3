import type { ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

interface NumberOfItemsSummaryProps {
  hide?: boolean;
  title: string;
  totalUnits: string;
  showRightActionBtn?: boolean;
  rightActionText?: string;
  /** Follows the action's text. */
  rightActionCustom?: ReactNode;
  onRightActionPress?: () => void;
}

/** How many of a job's items are in one state. */
export function NumberOfItemsSummary({
  hide = false,
  title,
  totalUnits,
  showRightActionBtn = false,
  rightActionText,
  rightActionCustom,
  onRightActionPress,
}: NumberOfItemsSummaryProps) {
  if (hide) return null;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.units}>{totalUnits}</Text>
      </View>
      {showRightActionBtn && (
        <TouchableOpacity
          accessibilityLabel={rightActionText && `${title}: ${rightActionText}`}
          accessibilityRole="button"
          onPress={onRightActionPress}
          style={styles.action}
          testID="numberOfItemsSummaryClickBtn"
        >
          {Boolean(rightActionText) && <Text style={styles.actionText}>{rightActionText}</Text>}
          {rightActionCustom}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    backgroundColor: Colors.OTP_BOX_BG,
    borderRadius: 8,
    flexDirection: 'row',
    marginBottom: 10,
    marginHorizontal: 16,
  },
  texts: { flex: 1, gap: 2, paddingHorizontal: 14, paddingVertical: 10 },
  title: typographyStyles.boldWhiteTitle,
  units: { ...typographyStyles.smallTextMedium, color: Colors.GREY_WHITE },
  action: { alignItems: 'center', flexDirection: 'row', gap: 4, paddingHorizontal: 12 },
  actionText: { ...typographyStyles.normalTextBold, color: Colors.Orange },
});

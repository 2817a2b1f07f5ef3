import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

interface BuzzerActionsProps {
  loginTitle: string;
  /** Absent for a manager who cannot work in the role that is needed. */
  onLogin?: () => void;
  loginTestId: string;
  assignTitle: string;
  onAssign: () => void;
  assignTestId: string;
}

/** The two answers to a buzzer: log in again to help, or have somebody else assigned. */
export const BuzzerActions = ({
  loginTitle,
  onLogin,
  loginTestId,
  assignTitle,
  onAssign,
  assignTestId,
}: BuzzerActionsProps) => (
  <View style={styles.actions}>
    {onLogin && (
      <Button defaultColor={Colors.RED_OVERUSED} onPress={onLogin} testId={loginTestId} title={loginTitle} />
    )}
    <TouchableOpacity accessibilityRole="button" onPress={onAssign} style={styles.link} testID={assignTestId}>
      <Text style={styles.linkText}>{assignTitle}</Text>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  actions: { alignSelf: 'stretch', marginTop: 24 },
  link: { alignItems: 'center', justifyContent: 'center', marginTop: 8, minHeight: 48 },
  linkText: { ...typographyStyles.normalTextBold, color: Colors.RED_OVERUSED },
});

import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

interface ActionCardWithCTAProps {
  msg?: string;
  onCTAClick?: () => void;
}

/** Says what went wrong and lets the manager try again. */
export const ActionCardWithCTA = ({ msg, onCTAClick }: ActionCardWithCTAProps) => (
  <View accessibilityLiveRegion="polite" style={styles.row}>
    <Text style={styles.message}>{msg}</Text>
    <Button defaultColor={Colors.Orange} onPress={onCTAClick} title="Retry" />
  </View>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 16,
  },
  message: { ...typographyStyles.normalTextSemiBold, color: Colors.DarkBlue, flexShrink: 1, marginRight: 12 },
});

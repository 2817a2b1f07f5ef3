import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';

/** A rule between the parts of a card. */
export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.rule, style]} />;

const styles = StyleSheet.create({
  rule: { borderColor: Colors.DIVIDER_GREY, borderWidth: 0.7, marginVertical: 5 },
});

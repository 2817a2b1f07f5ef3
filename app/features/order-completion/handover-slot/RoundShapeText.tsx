import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

interface RoundShapeTextProps {
  text: string;
  color: string;
}

export const RoundShapeText = ({ text, color }: RoundShapeTextProps) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const SIZE = 72;

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    borderRadius: SIZE / 2,
    height: SIZE,
    justifyContent: 'center',
    width: SIZE,
  },
  text: { ...typographyStyles.size32TextBold, color: Colors.WHITE },
});

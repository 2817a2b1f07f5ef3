import { StyleSheet, Text } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

/** A text that opens what a story is about. */
export const StoryLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Text accessibilityRole="button" onPress={onPress} style={styles.link}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  link: {
    ...typographyStyles.largeTextMedium,
    color: COLOR_TOKENS.PRIMARY.ORANGE_1,
    paddingHorizontal: 8,
    paddingVertical: 14,
  },
});

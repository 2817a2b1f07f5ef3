import { Platform, StyleSheet, Text } from 'react-native';
import { typographyStyles } from '@/components/theme/typography';

export const DigitCode = ({ codeToDisplay }: { codeToDisplay: string }) => (
  <Text style={styles.code}>{codeToDisplay}</Text>
);

const LETTER_SPACING = 20;

const styles = StyleSheet.create({
  code: {
    ...typographyStyles.whiteTitleExtraBig,
    letterSpacing: LETTER_SPACING,
    // Centres the code in the browser, which adds space only after each digit. Android adds as much before it.
    paddingLeft: Platform.OS === 'web' ? LETTER_SPACING : 0,
    textAlign: 'center',
  },
});

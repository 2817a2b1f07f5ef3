import { StyleSheet, Text } from 'react-native';
import { typographyStyles } from '@/components/theme/typography';

export const DigitCode = ({ codeToDisplay }: { codeToDisplay: string }) => (
  <Text style={styles.code}>{codeToDisplay}</Text>
);

const LETTER_SPACING = 20;

const styles = StyleSheet.create({
  code: {
    ...typographyStyles.whiteTitleExtraBig,
    letterSpacing: LETTER_SPACING,
    // Centres the code, since `letterSpacing` also adds space after the last digit.
    paddingLeft: LETTER_SPACING,
    textAlign: 'center',
  },
});

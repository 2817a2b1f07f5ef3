import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ErrorIllustration } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';

interface Props {
  message: string;
  onRetry: () => void;
}

export const ConnectionError = ({ message, onRetry }: Props) => (
  <View style={styles.screen}>
    <ErrorIllustration height={144} width={72} />
    <Text style={styles.title}>{ERROR_TEXTS.CONNECTION_ERROR}</Text>
    <Text accessibilityRole="alert" style={styles.message}>
      {message}
    </Text>
    <Button onPress={onRetry} style={styles.button} title={TEXTS.RETRY} />
  </View>
);

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: '#222', flex: 1, justifyContent: 'center', padding: 24 },
  title: { ...typographyStyles.largeTextSemiBold, color: Colors.WHITE, marginBottom: 8, marginTop: 24 },
  message: { ...typographyStyles.whiteTextNormal, marginBottom: 24, maxWidth: 264, textAlign: 'center' },
  button: { width: 100 },
});

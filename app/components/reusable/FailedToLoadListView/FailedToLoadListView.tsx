import { StyleSheet, Text, View } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { FailedToLoadIllustration } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';

export interface FailedToLoadListViewProps {
  title?: string;
  titleColor?: string;
  buttonTitle?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** Stands in the place of a list that could not be loaded, with the retry. */
export const FailedToLoadListView = ({
  title,
  titleColor = Colors.WHITE,
  buttonTitle,
  onPress,
  disabled = false,
}: FailedToLoadListViewProps) => (
  <View style={styles.view}>
    <FailedToLoadIllustration />
    <Text accessibilityRole="alert" style={[styles.title, { color: titleColor }]}>
      {title}
    </Text>
    <Button
      defaultColor={Colors.GRAY_20}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      testId={TEST_IDS.FAILED_TO_LOAD_VIEW}
      textStyle={!disabled && styles.buttonText}
      title={buttonTitle}
    />
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center', padding: 16 },
  title: { ...typographyStyles.boldWhiteTitle, marginVertical: 24, maxWidth: 264, textAlign: 'center' },
  button: { borderRadius: 0, height: 56, width: 200 },
  buttonText: { color: Colors.Orange },
});
